import { useLayoutEffect } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { feedThunks } from '../feedCommands';
import type { Card } from '../records';
import { useKeptCard } from '../useKeptCard';

/** The card that an address names by what stands behind it. */
export function useShownCard(type: string, objectId: string): Card | undefined {
  const dispatch = useAppDispatch();
  const card = useKeptCard(useAppSelector(({ todo }) => todo.cardId));

  // Before the first drawing, which would else show the card of the address before.
  useLayoutEffect(() => {
    // How it ended stands in the store.
    dispatch(feedThunks.loadCardByTypeAndAnnouncementId(type, objectId, true)).catch(
      () => undefined,
    );
  }, [dispatch, type, objectId]);
  return card;
}
