/*
 * Groups a flat list of products under their shelves and marks the card of the product that stands
 * beside the list. The shelves and products come from the caller, while the selected product is
 * read from the store. The same card component also draws the placeholders, which carry no product
 * id and no add button.
 */
import { useAppSelector } from '#/core/store/hooks';
import { getShopCategoryTranslation } from '#/i18n/getShopCategoryTranslation';
import { useIntl } from '#/i18n/useIntl';
import { List } from '#/ui/kit/List';
import { LOADING_PLACEHOLDERS } from '#/ui/lists/loadingPlaceholders';
import { getSelectedProduct } from '../catalogSelectors';
import { getVariantKey } from '../productListSelectors';
import type { CatalogCategory, Product } from '../records';
import { AddButton } from './AddButton';
import { CatalogProductCard } from './CatalogProductCard';
import styles from './ProductSections.module.css';
import { isOnShelf } from './shopSelectors';

interface ProductSectionsProps {
  readonly shelves: readonly CatalogCategory[];
  readonly products: readonly Product[];
  /** Whether the address names the product that stands beside the list. */
  readonly isProductNamed: boolean;
}

/** Products, under the names of their shelves. */
export function ProductSections({ shelves, products, isProductNamed }: ProductSectionsProps) {
  const intl = useIntl();
  const shown = useAppSelector(getSelectedProduct);
  // Cards are matched by this key and not by id, so a selected product with another id but the
  // same key still marks its card.
  const shownKey = shown && getVariantKey(shown);
  return shelves.map((shelf) => {
    // Both orders are kept, that of the shelves and that of the products. A product that fits two
    // shelves is listed under both, one that fits none is left out, and a shelf without goods
    // loses its heading too.
    const goods = products.filter((product) => isOnShelf(product, shelf));
    return (
      goods.length > 0 && (
        <section key={shelf.id}>
          {/* A single one has its name above the list already. */}
          <h2 className={shelves.length > 1 ? styles.heading : 'only-heard'}>
            {getShopCategoryTranslation(intl, shelf.name)}
          </h2>
          <List divided className={styles.list}>
            {goods.map((product) => {
              // At most one of the two marks below is set: with the product named in the address
              // the card is active, and when it merely stands beside the list it is activeEmpty.
              const isShown = getVariantKey(product) === shownKey;
              return (
                <CatalogProductCard
                  key={product.id}
                  product={product}
                  active={isShown && isProductNamed}
                  activeEmpty={isShown && !isProductNamed}
                  action={<AddButton product={product} />}
                />
              );
            })}
          </List>
        </section>
      )
    );
  });
}

/** Keeps the place of products that are on their way. */
export function LoadingProducts() {
  return (
    <List divided>
      {LOADING_PLACEHOLDERS.PLACEHOLDER_PRODUCTS.map(({ id, name, description }) => (
        <CatalogProductCard key={id} isLoading product={{ name, description }} />
      ))}
    </List>
  );
}
