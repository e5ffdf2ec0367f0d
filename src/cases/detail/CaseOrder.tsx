/*
 * Loads the cart behind a purchase request into the store, then draws its items, status and total
 * from there. The cart is found under the task's id, so the component shows whatever the store
 * holds and the loading only has to fill it. For a resolved request a second load follows, to
 * bring the cart's status up to date.
 */
import { cartActions } from '#/catalog/cart/cartActions';
import { taskCartThunks } from '#/catalog/cart/taskCartCommands';
import { CatalogProductCard } from '#/catalog/shop/CatalogProductCard';
import { ShopFailure } from '#/catalog/shop/ShopFailure';
import { useAsking } from '#/catalog/shop/useAsking';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { Header } from '#/ui/kit/Header';
import { List } from '#/ui/kit/List';
import { Loader } from '#/ui/kit/Loader';
import { TASK_STATUSES, type Task } from '../records';
import { writeTaskStatus } from '../taskTexts';
import styles from './CaseOrder.module.css';

/** What was ordered with a purchase request, and what it costs. */
export function CaseOrder({ task: { cart, eid, id, status } }: { readonly task: Task }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const order = useAppSelector((state) => state.cart.tasksCarts[id]);
  // The status is part of the key, so that a request that gets resolved is told apart from the
  // same one before.
  const { hasFailed, askAgain } = useAsking(`${id} ${status}`, async () => {
    // Awaited first, so the status set below comes after what this load has stored.
    await dispatch(taskCartThunks.loadTaskCartItems(id, cart ?? {}));
    // Together with the request, its cart has come to an end.
    if (status !== TASK_STATUSES.RESOLVED || !eid) return;
    // This asks by eid, while the store entry is addressed by id. Without an eid the second load
    // is left out.
    const ended = await dispatch(taskCartThunks.loadTaskCart(eid));
    // Without an answer, the status from the first load stays.
    if (ended) dispatch(cartActions.updateTaskCartStatus(id, ended.status));
  });
  // A failure is shown only while there is no order. One that is already in the store stays
  // visible even if a later load fails.
  if (!order) {
    return hasFailed ? <ShopFailure onRetry={askAgain} /> : <Loader />;
  }
  // An item without a name gets a placeholder description instead. A total of 0 is written as
  // "$0"; only a missing one becomes "NA".
  return (
    <section className={styles.order}>
      <Header as="h3" size="small">
        {formatMessage({ id: 'label.on_order' })}
      </Header>
      <List divided>
        {order.items.map((item, index) => (
          <CatalogProductCard
            // oxlint-disable-next-line react/no-array-index-key -- the same product may be there twice
            key={index}
            cartItem
            isLink={false}
            product={
              item.name ? item : { short_description: formatMessage({ id: 'ui.shop.gone' }) }
            }
          />
        ))}
      </List>
      <p className={styles.sum}>
        {withLabel(
          formatMessage({ id: 'label.status' }),
          writeTaskStatus(order.status?.toLowerCase()),
        )}
        <strong>{order.total === undefined ? 'NA' : `$${order.total}`}</strong>
      </p>
    </section>
  );
}
