/*
 * Connects a picker of people with the store. `appUI.cardDelegate` says whether it is open, which
 * card it is about and who owns it; a choice is sent as `delegateTask` through `guardCard`, and
 * closing is an action as well.
 */
import { useMemo } from 'react';
import { appUIActions } from '#/core/appUI/appUIActions';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUserId } from '#/core/users/currentUser';
import { DelegateSelector } from '#/people/pickers/DelegateSelector';
import { cardThunks } from '../cardCommands';
import { guardCard } from '../guardCard';

/** Hands the card that `appUI.cardDelegate` names to somebody else: neither to its owner nor to oneself. */
export function CardDelegateSelector() {
  const dispatch = useAppDispatch();
  const { open, cardId, businessObjOwner } = useAppSelector(({ appUI }) => appUI.cardDelegate);
  const currentUserId = useAppSelector(getCurrentUserId);
  const isBusy = useAppSelector(({ todo }) =>
    Boolean(cardId && todo.cardsState[cardId]?.isDoingAction),
  );
  // Drops null and undefined ids, and keeps the same array until one of the two changes.
  const excludeIds = useMemo(
    () => [businessObjOwner, currentUserId].filter((id) => id != null),
    [businessObjOwner, currentUserId],
  );
  const close = () => void dispatch(appUIActions.closeDelegateCardSelector());
  // Waits before it closes, so that the picker can show `isBusy` meanwhile. Without a card id it
  // just closes.
  const assign = async (userId: number) => {
    if (cardId) await dispatch(guardCard(cardId, cardThunks.delegateTask(cardId, userId)));
    close();
  };
  return (
    <DelegateSelector
      open={open}
      excludeIds={excludeIds}
      isBusy={isBusy}
      onAssign={(userId) => void assign(userId)}
      onClose={close}
    />
  );
}
