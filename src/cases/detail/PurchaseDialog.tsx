import { toastActions } from '#/backend/toasts/toastActions';
import { orderThunks } from '#/catalog/cart/orderCommands';
import { ShopModal } from '#/catalog/shopModal/ShopModal';
import { useRouter } from '#/core/routes/routerContext';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUserId } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { caseFeedThunks } from '../caseFeedCommands';
import type { Task } from '../records';
import { genCasePath } from '../taskPath';

interface PurchaseDialogProps {
  readonly task: Task;
  readonly onClose: () => void;
}

/** Orders something for a case. The order becomes a subtask, which is then shown. */
export function PurchaseDialog({ task, onClose }: PurchaseDialogProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { history, location } = useRouter();
  const userId = useAppSelector(getCurrentUserId);
  const order = async () => {
    const owner = userId ?? task.owner ?? task.author;
    const answer = await dispatch(orderThunks.orderCart(task.id, owner));
    if (!answer) throw new Error('Nothing lies in the cart.');
    const title = formatMessage({ id: 'message.success_order' });
    const message = formatMessage({ id: 'message.order_submitted' });
    dispatch(toastActions.success({ title, message }));
    // It has been ordered, whether the new subtask can be found or not.
    const find = answer.task && dispatch(caseFeedThunks.loadCatalogSubtask(answer.task));
    const subtask = find && (await find.catch(() => undefined));
    if (subtask) history.push(genCasePath(subtask.id, location.query));
  };
  return <ShopModal open onCloseModal={onClose} onSubmit={order} />;
}
