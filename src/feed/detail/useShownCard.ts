import { useCallback, useLayoutEffect, useState } from 'react';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { feedThunks } from '../feedCommands';
import type { Card } from '../records';
import { useKeptCard } from '../useKeptCard';

interface ShownCardState {
  readonly card?: Card;
  /** Nobody knows whether there is such a card: the server has not answered as it should. */
  readonly canRetry: boolean;
  readonly load: () => void;
}

/** The card that an address names by what stands behind it. */
export function useShownCard(type: string, objectId: string): ShownCardState {
  const dispatch = useAppDispatch();
  const card = useKeptCard(useAppSelector(({ todo }) => todo.cardId));
  const [canRetry, setCanRetry] = useState(false);

  const load = useCallback(() => {
    // How it ended stands in the store.
    dispatch(feedThunks.loadCardByTypeAndAnnouncementId(type, objectId, true)).catch(
      (error: unknown) => setCanRetry(isHttpFailure(error) && error.status !== 404),
    );
  }, [dispatch, type, objectId]);
  // Before the first drawing, which would else show the card of the address before.
  useLayoutEffect(load, [load]);
  return { card, canRetry, load };
}
