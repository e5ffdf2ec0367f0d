import { useRef, type MouseEvent } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { List } from '#/ui/kit/List';
import { FocusKeeper } from '#/ui/lists/FocusKeeper';
import { LOADING_PLACEHOLDERS } from '#/ui/lists/loadingPlaceholders';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { formatAmount } from '../amounts';
import { CatalogProductCard } from '../shop/CatalogProductCard';
import { ShopFailure } from '../shop/ShopFailure';
import { useAsking } from '../shop/useAsking';
import { cartThunks } from './cartCommands';
import { CartItemCard } from './CartItemCard';
import styles from './CartList.module.css';
import { getCartItems, getCartTotal } from './cartSelectors';

interface CartListProps {
  /** Whether it loads the person's cart where none is held. */
  readonly autoCartLoad?: boolean;
  /** Stands in an empty cart in place of how one is filled. */
  readonly emptyCartMessage?: string;
  /** Lines lead to their products, and can be changed; below them stands the total. */
  readonly isLink?: boolean;
  readonly isModal?: boolean;
  /** The owner is busy with the cart. */
  readonly isLoading?: boolean;
  /** Called when somebody follows a line to its product. */
  readonly handleClose?: (event: MouseEvent<HTMLElement>) => void;
}

/** What lies in the cart: `<CartList isLink handleClose={close} />`. */
export function CartList({
  autoCartLoad = true,
  emptyCartMessage,
  isLink = false,
  isModal = false,
  isLoading: isOwnerBusy = false,
  handleClose,
}: CartListProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const lines = useAppSelector(getCartItems);
  const isCartLoading = useAppSelector(({ cart }) => cart.isLoading);
  const isLoading = isOwnerBusy || isCartLoading;
  const list = useRef<HTMLUListElement>(null);

  const { hasFailed, askAgain } = useAsking(autoCartLoad ? 'cart' : '', async () => {
    if (lines.length === 0) await dispatch(cartThunks.loadUserCart());
  });
  // Also when it was read again later: then it isn't empty, but unknown.
  const isUnknown = useAppSelector(
    ({ cart }) => cart.id !== null && !cart.loaded && cart.error != null,
  );

  if (lines.length === 0) {
    if (!isLoading && autoCartLoad && (hasFailed || isUnknown)) {
      return <ShopFailure onRetry={askAgain} />;
    }
    return isLoading ? (
      <LoadingCart />
    ) : (
      <NoticeMessage
        picture="cart"
        header={formatMessage({ id: 'message.empty_cart_title' })}
        content={emptyCartMessage ?? formatMessage({ id: 'message.empty_cart' })}
      />
    );
  }
  return (
    <>
      <List divided ref={list}>
        {lines.map((line, index) => (
          <CartItemCard
            key={line.citemId}
            line={line}
            isLink={isLink}
            isModal={isModal}
            isUpdating={isLoading}
            upwardDropdown={index >= 3}
            handleClose={handleClose}
          />
        ))}
      </List>
      <FocusKeeper list={list} isDialogOpen={false} />
      {isLink && <Total />}
    </>
  );
}

function Total() {
  const { formatMessage } = useIntl();
  const total = useAppSelector(getCartTotal);
  return (
    <p className={styles.total}>
      {formatMessage({ id: 'message.total' })} <strong>${formatAmount(total)}</strong>
    </p>
  );
}

function LoadingCart() {
  const [, ...lines] = LOADING_PLACEHOLDERS.PLACEHOLDER_CART_ITEMS;
  return (
    <List divided>
      {lines.map(({ id, name, description }) => (
        <CatalogProductCard key={id} cartItem isLoading product={{ name, description }} />
      ))}
    </List>
  );
}
