import type { MouseEvent } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { Button } from '#/ui/kit/Button';
import { Dropdown } from '#/ui/kit/Dropdown';
import { CatalogProductCard } from '../shop/CatalogProductCard';
import { cartThunks } from './cartCommands';
import { isForSale, type CartLine } from './cartSelectors';
import { reviewCart } from './reviewCart';

interface CartItemCardProps {
  readonly line: CartLine;
  /** It leads to the product, and can be changed. */
  readonly isLink: boolean;
  readonly isModal: boolean;
  /** The cart is being changed. */
  readonly isUpdating: boolean;
  readonly upwardDropdown: boolean;
  readonly handleClose?: (event: MouseEvent<HTMLElement>) => void;
}

const MOST = 10;

/** A line of the cart. One whose product was taken off the shelves can only be deleted. */
export function CartItemCard({
  line,
  isLink,
  isModal,
  isUpdating,
  upwardDropdown,
  handleClose,
}: CartItemCardProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isRemoving = useAppSelector(({ cart }) => cart.removeCatalogItemID === line.citemId);
  const { citemId, id, images, name, qty } = line;
  const isOrderable = isForSale(line);
  const gone = { images, name, short_description: formatMessage({ id: 'ui.shop.gone' }) };
  const amounts = Array.from({ length: Math.max(qty, MOST) }, (_, index) => ({
    value: index + 1,
    text: String(index + 1),
  }));
  const review = () => dispatch(reviewCart());
  const change = (quantity: number) => {
    if (id === undefined || quantity === qty) return;
    dispatch(cartThunks.updateProduct(id, citemId, quantity)).catch(review);
  };
  return (
    <CatalogProductCard
      cartItem
      product={isOrderable ? { ...line, quantity: isLink ? undefined : qty } : gone}
      isLink={isLink && isOrderable}
      isModal={isModal}
      handleClose={handleClose}
      headerAction={
        isLink && isOrderable ? (
          <Dropdown
            size="small"
            aria-label={withLabel(formatMessage({ id: 'label.quantity' }), name)}
            options={amounts}
            value={qty}
            upward={upwardDropdown}
            disabled={isUpdating}
            onChange={change}
          />
        ) : undefined
      }
      action={
        isLink ? (
          <Button
            text
            aria-label={withLabel(formatMessage({ id: 'label.delete' }), name)}
            loading={isUpdating && isRemoving}
            disabled={isUpdating && !isRemoving}
            onClick={() => void dispatch(cartThunks.removeProduct(citemId)).catch(review)}
          >
            {formatMessage({ id: 'label.delete' })}
          </Button>
        ) : undefined
      }
    />
  );
}
