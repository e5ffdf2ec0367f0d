import { useEffect } from 'react';
import { registerFrameHandler } from '#/backend/socket/frameHandlers';
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { UserAvatar } from '#/people/avatars/UserAvatar';
import { Button } from '#/ui/kit/Button';
import { List } from '#/ui/kit/List';
import { Loader } from '#/ui/kit/Loader';
import { ListCard } from '#/ui/lists/ListCard';
import { LOADING_PLACEHOLDERS } from '#/ui/lists/loadingPlaceholders';
import { NextPageMarker } from '#/ui/movement/NextPageMarker';
import { ScrollArea } from '#/ui/movement/ScrollArea';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { Fact, Facts } from '../frame/Facts';
import { followConversation } from './followConversation';
import { TaskCards, type TaskCardsProps } from './TaskCards';
import styles from './TaskList.module.css';

interface TaskListProps extends TaskCardsProps {
  /** Names what was asked for. Another question begins at the top. */
  readonly question: string | undefined;
  /** The first tasks are on their way. */
  readonly isWaiting: boolean;
  /** Stands above the reason when the tasks could not be loaded. */
  readonly failureHeader: string;
  /** Why the list can't even be asked for. */
  readonly failure?: string;
  /** Why there is nothing. */
  readonly emptyHeader: string;
  readonly emptyText: string;
  readonly onNextPage: () => void;
  readonly onTryAgain: () => void;
}

/** Cases or approvals with all that may stand in their place, and what loads the next ones. */
export function TaskList({
  question,
  isWaiting,
  failureHeader,
  failure: hindrance,
  emptyHeader,
  emptyText,
  onNextPage,
  onTryAgain,
  ...cards
}: TaskListProps) {
  const { formatMessage } = useIntl();
  const isLoading = useAppSelector(({ cases }) => cases.isListLoading) || isWaiting;
  const failure = useAppSelector(({ cases }) => cases.errorMsg) || hindrance;
  const isLoaded = useAppSelector(({ cases }) => cases.loaded);
  const next = useAppSelector(({ cases }) => cases.pagination.next);
  const isEmpty = cards.taskIds.length === 0;
  // The server may send pages of which nothing is for this list. Only after the last one there is nothing.
  const isGoingOn = question !== undefined && isLoaded && !failure && Boolean(next);
  const marker = next && <NextPageMarker key={next} isReady={!isLoading} onReach={onNextPage} />;
  useEffect(
    () => registerFrameHandler(['chat.Channel', 'chat.ChannelReadCount'], followConversation),
    [],
  );
  return (
    <>
      {failure && (
        // Stays in sight wherever the list stands, until a load succeeds.
        <LoadFailure
          header={(!isLoaded && failureHeader) || formatMessage({ id: 'label.error' })}
          reason={failure}
          className={styles.failure}
          // What was refused is an action on a list that stands there: loading it wouldn't do that again.
          onTry={isLoaded && !hindrance ? undefined : onTryAgain}
        />
      )}
      <div className={styles.list}>
        <ScrollArea key={question}>
          {isEmpty && isGoingOn && marker}
          {isEmpty && (isLoading || isGoingOn) && <LoadingTasks />}
          {isEmpty && !isLoading && !isGoingOn && !failure && (
            <NoticeMessage picture="cases" header={emptyHeader} content={emptyText} />
          )}
          {!isEmpty && <TaskCards {...cards} />}
          {!isEmpty && (isLoading || next) && (
            <div className={styles.end}>
              {isLoading && <Loader />}
              {marker}
            </div>
          )}
        </ScrollArea>
      </div>
    </>
  );
}

const FACTS = [
  'label.requested_by',
  'label.assign_to',
  'label.category',
  'label.location',
] as const;

/** Cards without words, where the first ones will stand. */
function LoadingTasks() {
  const { formatMessage } = useIntl();
  return (
    <List aria-busy aria-label={formatMessage({ id: 'ui.page.loading' })}>
      {LOADING_PLACEHOLDERS.PLACEHOLDER_OPEN_TASKS.map(({ id, title, description }) => (
        <ListCard
          key={id}
          isLoading
          header={`${title} ${title} ${title}`}
          image={<UserAvatar userId={0} isLoading />}
          content={
            <Facts isDense>
              {FACTS.map((label) => (
                <Fact key={label} label={formatMessage({ id: label })}>
                  {description} {description}
                </Fact>
              ))}
            </Facts>
          }
          action={
            <Button basic disabled size="small">
              {formatMessage({ id: 'label.view' })}
            </Button>
          }
        />
      ))}
    </List>
  );
}
