import { useAppSelector } from '#/core/store/hooks';
import { ScrollArea } from '#/ui/movement/ScrollArea';
import { selectActiveCategories, selectActiveSubCategories } from '../catalogSelectors';
import { Shelves } from './Shelves';
import styles from './ShopCategoriesPanel.module.css';
import { ShopCategoryNav } from './ShopCategoryNav';
import { readShopPlace, type ShopParams } from './shopPlace';
import { isSmall } from './shopSelectors';
import { useClearedCart } from './useClearedCart';
import { useShelves } from './useShelves';

/** The shelves of the shop, and what stands on them. */
export function ShopCategoriesPanel({ params = {} }: { readonly params?: ShopParams }) {
  const place = readShopPlace(params);
  const categories = useAppSelector(selectActiveCategories);
  const subCategories = useAppSelector(selectActiveSubCategories);
  const shelves = useShelves(place);
  useClearedCart();

  // A product of a small shelf has an address below that shelf, but all of it stays in sight.
  const listed = { ...place, subcategoryID: Number(shelves.path.subCategoryId) || undefined };
  return (
    <div className={styles.page}>
      {!isSmall(categories) && (
        <ShopCategoryNav categories={categories} subCategories={subCategories} params={listed} />
      )}
      <div className={styles.shelves}>
        <ScrollArea key={`${listed.categoryID} ${listed.subcategoryID}`}>
          <Shelves {...shelves} place={place} isProductNamed={params.catalogID !== undefined} />
        </ScrollArea>
      </div>
    </div>
  );
}
