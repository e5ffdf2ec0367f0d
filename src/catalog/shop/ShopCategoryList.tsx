/*
 * Draws shelves as a grid of linked tiles, and blank tiles in the same grid while they load. Both
 * lists share their styles, so the page shifts little when the real shelves replace the blanks.
 */
import { Link } from '#/core/routes/Link';
import { getShopCategoryTranslation } from '#/i18n/getShopCategoryTranslation';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import { LOADING_PLACEHOLDERS } from '#/ui/lists/loadingPlaceholders';
import type { CatalogCategory } from '../records';
import { getShelfPath } from './getShelfPath';
import { ShelfPicture } from './ShelfPicture';
import styles from './ShopCategoryList.module.css';

/**
 * The count has to exceed this: 4 shelves keep the plain grid, 5 get the style for many.
 */
const MANY = 4;

/** Shelves as tiles, each leading to what stands on it. */
export function ShopCategoryList({
  categories,
}: {
  readonly categories: readonly CatalogCategory[];
}) {
  const intl = useIntl();
  return (
    <ul className={classNames(styles.tiles, categories.length > MANY && styles.many)}>
      {categories.map((shelf) => (
        <li key={shelf.id}>
          <Link to={getShelfPath(shelf)} className={styles.tile}>
            <ShelfPicture shelf={shelf} />
            <span>{getShopCategoryTranslation(intl, shelf.name)}</span>
          </Link>
        </li>
      ))}
    </ul>
  );
}

/** Keeps the place of shelves that are on their way. */
export function LoadingCategories() {
  // Takes the style for many without counting, as the real number isn't known yet. The blank tiles
  // hold no text, so aria-busy is what tells a screen reader that something is coming.
  return (
    <ul className={classNames(styles.tiles, styles.many)} aria-busy>
      {LOADING_PLACEHOLDERS.PLACEHOLDER_CATEGORIES.map(({ id }) => (
        <li key={id} className={classNames(styles.tile, styles.blank)} />
      ))}
    </ul>
  );
}
