/*
 * Shows the feed once somebody is signed in. `Feed` selects the ids of the visible cards and gives
 * their count to `useFeedLoads`, which dispatches the loads; the results come back through the
 * store. Without a visible card, `NoCards` decides between a search notice, nothing, placeholders
 * and the empty notice, and the order of its checks matters.
 */
import { shallowEqual } from 'react-redux';
import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { ScrollArea } from '#/ui/movement/ScrollArea';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { CardSurroundingsProvider } from '../CardSurroundings';
import { selectIsSearching, selectVisibleTodoCardIds } from '../feedSelectors';
import { Cards } from './Cards';
import { FeedEnd } from './FeedEnd';
import { FeedFailure } from './FeedFailure';
import { FeedFilter } from './FeedFilter';
import { LoadingCards } from './LoadingCards';
import { NextCards } from './NextCards';
import styles from './TodoFeed.module.css';
import { useFeedLoads } from './useFeedLoads';

/** What waits for the signed-in person. */
export function TodoFeed() {
  // Selects a boolean instead of the user, so that changes within the user's record do not redraw
  // the feed. Without a user `Feed` is not mounted, and so its loads do not start.
  const hasUser = useAppSelector((state) => getCurrentUser(state) !== undefined);
  return (
    hasUser && (
      <CardSurroundingsProvider>
        <Feed />
      </CardSurroundingsProvider>
    )
  );
}

function Feed() {
  // Compares id by id: a new array [2, 5] after an old [2, 5] causes no redraw.
  const cardIds = useAppSelector(selectVisibleTodoCardIds, shallowEqual);
  useFeedLoads(cardIds.length);
  return (
    <div id="qvr-cards" className={styles.feed}>
      <FeedFilter />
      <div className={styles.cards}>
        <ScrollArea>
          <FeedFailure />
          {cardIds.length > 0 ? <Cards cardIds={cardIds} /> : <NoCards />}
          {cardIds.length > 0 && <FeedEnd />}
        </ScrollArea>
      </div>
    </div>
  );
}

/** Why the list is empty. */
function NoCards() {
  const { formatMessage } = useIntl();
  const isSearching = useAppSelector(selectIsSearching);
  const isLoaded = useAppSelector(({ todo }) => todo.isLoaded);
  // An old error does not count while another attempt is running.
  const hasFailed = useAppSelector(({ todo }) => todo.errorMsg !== '' && !todo.isLoading);
  const hasNext = useAppSelector(({ todo }) => Boolean(todo.pagination.next));
  if (isSearching) {
    const content = formatMessage({ id: 'message.no_matching_results' });
    return <NoticeMessage picture="search" content={content} />;
  }
  // `Feed` already renders `FeedFailure` above, and after a failure nobody can say that the feed
  // is empty.
  if (hasFailed) return null;
  // Pages may hold only cards that the feed hides.
  if (!isLoaded || hasNext) {
    // `NextCards` has to be here too, since `FeedEnd` is drawn only below visible cards. If a page
    // brings hidden cards alone, its marker can ask for the following one. Without a next page it
    // draws nothing, and the placeholders stand alone.
    return (
      <>
        <NextCards />
        <LoadingCards />
      </>
    );
  }
  // Reached only when the feed is loaded, no page is left and no search or failure explains the
  // gap.
  return (
    <NoticeMessage
      picture="feed"
      header={formatMessage({ id: 'message.no_announcements_title' })}
      content={formatMessage({ id: 'message.no_announcements_message' })}
    />
  );
}
