/*
 * Draws a product's short header from plain values, without reading the store. Parts that are
 * missing are left out: no picture, no price line or no stars. The title is the one thing that can
 * be clicked, and just for a list item.
 */
import type { MouseEvent, ReactNode } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { classNames } from '#/ui/kit/classNames';
import { Image } from '#/ui/kit/Image';
import type { Amount } from '../records';
import { writePrice } from '../writePrice';
import styles from './ProductHeader.module.css';
import { Stars } from './Stars';

export interface ProductHeaderProps {
  readonly title: ReactNode;
  readonly price?: Amount;
  /**
   * Null, undefined and 0 all draw no stars. The check is a ternary because a bare 0 before &&
   * would be written onto the page.
   */
  readonly rating?: number | null;
  /** A picture's address. */
  readonly productImage?: string;
  /**
   * Reaches the stars too, so that they shrink along with the header.
   */
  readonly small?: boolean;
  /** Makes the title a link to the product's page, for which the three ids are needed. */
  readonly listItem?: boolean;
  readonly productID?: number;
  readonly categoryID?: number;
  readonly subcategoryID?: number;
  /**
   * Runs when the title's link is clicked, so that a window around it can close. Without listItem
   * it has no effect.
   */
  readonly onClose?: (event: MouseEvent<HTMLElement>) => void;
}

/** What a product is, at a glance: picture, name, price and stars. */
export function ProductHeader({
  title,
  price,
  rating,
  productImage,
  small = false,
  listItem = false,
  productID: catalogID = 0,
  categoryID = 0,
  subcategoryID = 0,
  onClose,
}: ProductHeaderProps) {
  // Built in any case but used for a list item alone. Ids that were left out count as 0, so a list
  // item has to bring all three or its link is made from zeros.
  const path = appRoutes.genPath('app.catalog.detail', { catalogID, categoryID, subcategoryID });
  const priceText = writePrice({ price });
  return (
    <div className={classNames(styles.header, small && styles.small)}>
      {productImage && <Image src={productImage} alt="" className={styles.picture} />}
      <div className={styles.words}>
        <h3 className={styles.title}>
          {listItem ? (
            <Link to={path} onClick={onClose}>
              {title}
            </Link>
          ) : (
            title
          )}
        </h3>
        {priceText && <p className={styles.price}>{priceText}</p>}
        {rating ? <Stars rating={rating} small={small} /> : null}
      </div>
    </div>
  );
}
