import { isEqual } from 'es-toolkit/predicate';
import { useEffect, useEffectEvent, useRef } from 'react';
import { selectTriedUserId } from '#/backend/session/sessionSelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { cardActions } from '../cardActions';
import { feedThunks } from '../feedCommands';
import { FEED_PAGE_SIZE } from '../records';

/** More than this many cards start over after a lost connection, as on a new visit. */
const MOST_RELOADED = 200;

/** Keeps the feed true while it is shown: after a new filter, a lost connection, and when nothing is left of it. */
export function useFeedLoads(cardCount: number): void {
  const dispatch = useAppDispatch();
  const homeFilter = useAppSelector((state) => state.homeFilter);
  const timesOpened = useAppSelector(({ ws }) => ws.times_opened);
  const hasEnded = useAppSelector(({ todo }) => todo.isLoaded || todo.errorMsg !== '');
  const keptCount = useAppSelector(({ entities }) => entities.cards.ids.length);
  const isTryingOut = useAppSelector((state) => selectTriedUserId(state) !== null);
  const hasLoadedOnce = useRef(false);
  const seen = useRef({ cardCount, homeFilter, timesOpened });

  useEffect(() => {
    void dispatch(feedThunks.loadCards(true));
    // Without an answer people go on with the filter that is there.
    dispatch(feedThunks.setInitialHomeFilters()).catch(passOver);
    return () => void dispatch(cardActions.resetCardsState());
  }, [dispatch]);

  const followChange = useEffectEvent(() => {
    const last = seen.current;
    seen.current = { cardCount, homeFilter, timesOpened };
    // The next connection is the person's own again.
    if (isTryingOut) return;
    const isNewFilter = !isEqual(last.homeFilter, homeFilter);
    const isReconnected = last.timesOpened !== timesOpened;
    const isEmptied = last.cardCount > 0 && cardCount === 0;
    if (isNewFilter || (hasLoadedOnce.current && isEmptied)) {
      void dispatch(feedThunks.loadCards(true));
    } else if (hasLoadedOnce.current && isReconnected) {
      console.log('Websocket connection recovered. Reloading all the todo feed');
      void dispatch(feedThunks.loadCards(true, countReloaded(keptCount)));
    }
    hasLoadedOnce.current ||= hasEnded;
  });
  useEffect(() => followChange(), [cardCount, hasEnded, homeFilter, timesOpened]);
}

/** As many as were there, in whole pages, so that nobody loses the place where they read. */
function countReloaded(count: number): number {
  const pages = Math.max(1, Math.ceil(count / FEED_PAGE_SIZE));
  return pages * FEED_PAGE_SIZE > MOST_RELOADED ? FEED_PAGE_SIZE : pages * FEED_PAGE_SIZE;
}
