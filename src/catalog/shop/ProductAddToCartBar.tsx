import type { ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { Button } from '#/ui/kit/Button';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import styles from './ProductAddToCartBar.module.css';

interface ProductAddToCartBarProps {
  readonly price: string;
  readonly qty: number;
  readonly onSelectQty: (qty: number) => void;
  /** How many lie in the cart already. */
  readonly cartQty: number | null;
  /** Opens the cart. */
  readonly onClickQty?: () => void;
  /** It is asked for through the agent, one at a time. */
  readonly isTellwynChatItem?: boolean;
  readonly isLoading?: boolean;
  readonly onClick: () => void;
  /** Stands before the add button, as a way back does. */
  readonly back?: ReactNode;
}

const AMOUNTS = Array.from({ length: 50 }, (_, index) => ({
  value: index + 1,
  text: String(index + 1),
}));

/** What a product costs, how many of it somebody wants, and the button that puts them into the cart. It stays in sight. */
export function ProductAddToCartBar({
  price,
  qty,
  onSelectQty,
  cartQty,
  onClickQty,
  isTellwynChatItem = false,
  isLoading = false,
  onClick,
  back,
}: ProductAddToCartBarProps) {
  const { formatMessage } = useIntl();
  const inCart = cartQty ? formatMessage({ id: 'ui.shop.in_cart' }, { count: cartQty }) : null;
  return (
    <div className={styles.bar}>
      <div className={styles.words}>
        {price && (
          <p className={styles.price}>
            <span className="only-heard">{withLabel(formatMessage({ id: 'label.price' }))}</span>
            {price}
          </p>
        )}
        {inCart &&
          (onClickQty ? (
            <Button text onClick={onClickQty}>
              {inCart}
            </Button>
          ) : (
            <span className={styles.inCart}>{inCart}</span>
          ))}
      </div>
      {!isTellwynChatItem && (
        <Field inline label={formatMessage({ id: 'label.quantity' })} className={styles.amount}>
          <Dropdown upward options={AMOUNTS} value={qty} onChange={onSelectQty} />
        </Field>
      )}
      <div className={styles.buttons}>
        {back}
        <Button primary loading={isLoading} onClick={onClick}>
          {formatMessage({ id: isTellwynChatItem ? 'label.request_item' : 'label.add' })}
        </Button>
      </div>
    </div>
  );
}
