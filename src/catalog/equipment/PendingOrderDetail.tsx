/*
 * Shows the lines of one pending order with product, quantity and status. `PendingOrderDetail`
 * asks for the lines through `selectPendingOrder` and reads them back from
 * `asset.selectedPendingOrder`, while the order's own number comes from the entity store. Until
 * the lines are there it draws placeholders, and after a failure a retry. `OrderedItem` draws a
 * single line.
 */
import { selectEntity } from '#/core/entities/entitySelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { toMessageId } from '#/i18n/toMessageId';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { List } from '#/ui/kit/List';
import { ListItem } from '#/ui/lists/ListItem';
import { LOADING_PLACEHOLDERS } from '#/ui/lists/loadingPlaceholders';
import type { PendingOrderItem } from '../records';
import { ProductPicture } from '../shop/ProductPicture';
import { ShopFailure } from '../shop/ShopFailure';
import { useAsking } from '../shop/useAsking';
import { assetThunks } from './assetCommands';
import styles from './equipment.module.css';
import { EquipmentFrame } from './EquipmentFrame';

interface PendingOrderDetailProps {
  readonly orderID: number;
  readonly active: boolean;
}

/** What somebody has ordered, and how far each thing is. Give it a key of the order. */
export function PendingOrderDetail({ orderID, active }: PendingOrderDetailProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const order = useAppSelector((state) => selectEntity(state, 'orders', orderID));
  // The store holds the lines of one chosen order at a time. If it still holds order 7 while this
  // shows order 8, the result is null and placeholders appear, instead of the lines of 7 under the
  // title of 8.
  const items = useAppSelector(({ asset }) =>
    asset.selectedPendingOrder.id === orderID ? asset.selectedPendingOrder.items : null,
  );
  const { hasFailed, askAgain } = useAsking(`${orderID}`, () =>
    dispatch(assetThunks.selectPendingOrder(orderID)),
  );
  // The order may not be in the entity store, and its number may be empty; both cases fall back to
  // a title made from the id.
  const title =
    order?.ref_num || formatMessage({ id: 'message.order_number' }, { number: orderID });
  return (
    <EquipmentFrame active={active} title={title}>
      {hasFailed ? (
        <ShopFailure onRetry={askAgain} />
      ) : (
        <List divided aria-label={title} aria-busy={!items}>
          {items
            ? items.map((item) => <OrderedItem key={item.id} item={item} />)
            : LOADING_PLACEHOLDERS.PLACEHOLDER_ORDER_ITEMS.map(({ id, product }) => (
                <ListItem
                  key={id}
                  isLoading
                  className={styles.item}
                  image={product.images[0]?.image_480}
                  header={product.name}
                  description={product.short_description}
                />
              ))}
        </List>
      )}
    </EquipmentFrame>
  );
}

function OrderedItem({ item }: { readonly item: PendingOrderItem }) {
  const { formatMessage } = useIntl();
  const { product, quantity = 1, ref_num: number } = item;
  // Without a status the text is empty, and the whole status line is left out further down.
  const status = item.item_status ?? '';
  // The status is turned into a message id. If the text that comes back equals that id, there is
  // no translation for it, and the status is shown as the server wrote it.
  const statusId = toMessageId('label', status.toLowerCase());
  const text = formatMessage({ id: statusId });
  return (
    <ListItem
      className={styles.item}
      image={<ProductPicture product={{ images: product?.images }} />}
      header={`${product?.name ?? ''}${quantity > 1 ? ` (${quantity})` : ''}`}
      description={product?.short_description}
      content={
        status && (
          <span className={styles.status}>
            {withLabel(
              formatMessage({ id: 'label.status' }),
              `${text === statusId ? status : text} ${number ?? ''}`,
            )}
          </span>
        )
      }
    />
  );
}
