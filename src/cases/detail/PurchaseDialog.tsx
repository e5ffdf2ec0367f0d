import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { orderThunks } from '#/catalog/cart/orderCommands';
import { ShopModal } from '#/catalog/shopModal/ShopModal';
import { useRouter } from '#/core/routes/routerContext';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { getCurrentUserId } from '#/core/users/currentUser';
import { caseFeedThunks } from '../caseFeedCommands';
import type { Task } from '../records';
import { genCasePath } from '../taskPath';

interface PurchaseDialogProps {
  readonly task: Task;
  readonly onClose: () => void;
}

/** Orders something for a case. The order becomes a subtask, which is then shown. */
export function PurchaseDialog({ task, onClose }: PurchaseDialogProps) {
  const dispatch = useAppDispatch();
  const { history, location } = useRouter();
  const userId = useAppSelector(getCurrentUserId);
  const order = async () => {
    const { location: start } = history;
    const owner = userId ?? task.owner ?? task.author;
    const answer = await dispatch(orderThunks.orderCart(task.id, owner));
    if (!answer) throw new Error('Nothing lies in the cart.');
    dispatch(tellSuccess('message.order_submitted', { title: 'message.success_order' }));
    // It has been ordered, whether the new subtask can be found or not.
    const find = answer.task && dispatch(caseFeedThunks.loadCatalogSubtask(answer.task));
    const subtask = find && (await find.catch(passOver));
    // Whoever has gone on to something else meanwhile stays there.
    if (subtask && history.location === start)
      history.push(genCasePath(subtask.id, location.query));
  };
  return <ShopModal open onCloseModal={onClose} onSubmit={order} />;
}
