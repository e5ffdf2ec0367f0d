import { useEffect, useLayoutEffect, useState } from 'react';
import { selectEntity } from '#/core/entities/entitySelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { feedThunks } from '../feedCommands';
import { CARD_STATES, type Card } from '../records';

/** The card that an address names, kept on the screen while the feed beside it starts over without it. */
export function useShownCard(type: string, objectId: string): Card | undefined {
  const dispatch = useAppDispatch();
  const cardId = useAppSelector(({ todo }) => todo.cardId);
  const stored = useAppSelector((state) => selectEntity(state, 'cards', cardId));
  const isBusy = useAppSelector(({ todo }) => Boolean(todo.cardsState[cardId ?? 0]?.isDoingAction));
  const [last, setLast] = useState(stored);
  if (stored && stored !== last) setLast(stored);

  // Before the first drawing, which would else show the card of the address before.
  useLayoutEffect(() => {
    // How it ended stands in the store.
    dispatch(feedThunks.loadCardByTypeAndAnnouncementId(type, objectId, true)).catch(
      () => undefined,
    );
  }, [dispatch, type, objectId]);

  const isLost = cardId !== null && !stored && !isBusy;
  useEffect(() => {
    if (!isLost) return;
    dispatch(feedThunks.loadCardById(cardId, true)).then(
      ({ state }) => state === CARD_STATES.DELETED && setLast(undefined),
      () => setLast(undefined),
    );
  }, [dispatch, isLost, cardId]);

  return stored ?? (last?.id === cardId ? last : undefined);
}
