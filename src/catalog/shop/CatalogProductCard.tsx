import type { MouseEvent, ReactNode } from 'react';
import { Link } from '#/core/routes/Link';
import { shorten } from '#/core/utilities/shorten';
import { classNames } from '#/ui/kit/classNames';
import { ListItem } from '#/ui/lists/ListItem';
import { IMAGE_ASSETS } from '#/ui/pictures/imageAssets';
import { getProductPath } from '../getProductPath';
import type { Product } from '../records';
import { writePrice } from '../writePrice';
import styles from './CatalogProductCard.module.css';
import { ProductPicture } from './ProductPicture';

export interface CatalogProductCardProps {
  readonly product: Partial<Product>;
  /** Whether it leads to the product's page. */
  readonly isLink?: boolean;
  /** In a dialog only the picture leads there, so that nobody leaves by mistake. */
  readonly isModal?: boolean;
  /** It stands in a cart. */
  readonly cartItem?: boolean;
  readonly isLoading?: boolean;
  /** Its page stands beside the list. */
  readonly active?: boolean;
  readonly activeEmpty?: boolean;
  readonly action?: ReactNode;
  readonly headerAction?: ReactNode;
  /** Called when somebody follows its link. */
  readonly handleClose?: (event: MouseEvent<HTMLElement>) => void;
}

const LONGEST = 80;

/** A product in a list: `<CatalogProductCard product={lamp} action={<AddButton product={lamp} />} />`. */
export function CatalogProductCard({
  product,
  isLink = true,
  isModal = false,
  cartItem = false,
  isLoading = false,
  handleClose,
  ...rest
}: CatalogProductCardProps) {
  const { id, name, quantity } = product;
  const to =
    isLink && !isLoading && id !== undefined ? getProductPath({ ...product, id }) : undefined;
  // The address alone lets the entry keep the picture's place.
  const picture = isLoading ? IMAGE_ASSETS.PRODUCT_IMAGE : <ProductPicture product={product} />;
  return (
    <ListItem
      {...rest}
      className={classNames(styles.card, cartItem && styles.inCart)}
      to={isModal ? undefined : to}
      onClick={to && !isModal ? handleClose : undefined}
      isLoading={isLoading}
      isCartItem={cartItem}
      image={
        to && isModal ? (
          <Link to={to} aria-label={name} onClick={handleClose}>
            {picture}
          </Link>
        ) : (
          picture
        )
      }
      header={name}
      description={describe(product)}
      quantity={quantity}
      price={writePriceLine(product)}
    />
  );
}

function describe({ description, short_description: short }: Partial<Product>): string {
  return short || shorten(description ?? '', LONGEST);
}

/** "$290.00 (made here)". */
function writePriceLine({ notification, price }: Partial<Product>): string {
  const text = writePrice({ price });
  return text && notification ? `${text} (${notification})` : text || notification || '';
}
