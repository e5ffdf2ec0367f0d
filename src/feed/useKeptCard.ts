import { useEffect, useState } from 'react';
import { selectEntity } from '#/core/entities/entitySelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { feedThunks } from './feedCommands';
import { CARD_STATES, type Card } from './records';

/** The card that a page is about: kept, and asked for, while the feed beside the page doesn't hold it. */
export function useKeptCard(cardId: number | null): Card | undefined {
  const dispatch = useAppDispatch();
  const stored = useAppSelector((state) => selectEntity(state, 'cards', cardId));
  const isBusy = useAppSelector(({ todo }) => Boolean(todo.cardsState[cardId ?? 0]?.isDoingAction));
  const [last, setLast] = useState(stored);
  if (stored && stored !== last) setLast(stored);

  const isLost = cardId !== null && !stored && !isBusy;
  useEffect(() => {
    if (!isLost) return;
    dispatch(feedThunks.loadCardById(cardId, true)).then(
      (card) => card !== 'dropped' && card.state === CARD_STATES.DELETED && setLast(undefined),
      () => setLast(undefined),
    );
  }, [dispatch, isLost, cardId]);

  return stored ?? (last?.id === cardId ? last : undefined);
}
