/*
 * Decides what fills the list for an open place: products, a failure, tiles of shelves,
 * placeholders or a notice that nothing was found. The state comes ready-made from useShelves
 * through the props, and the order of the checks settles which one wins. Waiting then picks
 * placeholders that resemble what is to come.
 */
import { useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Loader } from '#/ui/kit/Loader';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { countProducts, selectActiveCategories } from '../catalogSelectors';
import { NextProducts } from './NextProducts';
import { LoadingProducts, ProductSections } from './ProductSections';
import { LoadingCategories, ShopCategoryList } from './ShopCategoryList';
import { ShopFailure } from './ShopFailure';
import type { ShopPlace } from './shopPlace';
import { isSmall } from './shopSelectors';
import type { useShelves } from './useShelves';

interface ShelvesProps extends ReturnType<typeof useShelves> {
  readonly place: ShopPlace;
  readonly isProductNamed: boolean;
}

/** Tiles of shelves, or where there are few products those themselves. */
export function Shelves(props: ShelvesProps) {
  const { hasFailed, hasProducts, isLoading, products, retry, shelves } = props;
  const { formatMessage } = useIntl();
  const { categoryID } = props.place;

  // Some may be known from elsewhere. The others would move them when they come.
  const isWhole = products.length >= (countProducts(shelves) ?? 0);
  // With 12 of 40 products known, nothing is listed while loading goes on; once it stops, the 12
  // appear with NextProducts below to fetch more. A missing count is taken as 0, so the list
  // passes for whole and isn't continued.
  if (hasProducts && shelves && products.length > 0 && (isWhole || !isLoading)) {
    return (
      <>
        <ProductSections {...props} shelves={shelves} />
        {!isWhole && categoryID && <NextProducts key={shelves[0]?.id} categoryId={categoryID} />}
      </>
    );
  }
  // Comes after the products, so those already at hand stay in sight when a load has failed, but
  // before the tiles, which a failure does replace.
  if (hasFailed) return <ShopFailure onRetry={retry} />;
  if (!hasProducts && shelves?.length) return <ShopCategoryList categories={shelves} />;
  if (isLoading) return <Waiting {...props.place} hasProducts={hasProducts} />;
  return (
    <NoticeMessage picture="search" content={formatMessage({ id: 'message.no_items_matching' })} />
  );
}

/** What will come can be told by how much stands on the shelf. */
function Waiting({ categoryID, hasProducts }: ShopPlace & { readonly hasProducts: boolean }) {
  const shelves = useAppSelector(selectActiveCategories);
  if (!categoryID) return hasProducts ? <LoadingProducts /> : <LoadingCategories />;
  // Without the categories the size of the shelf can't be told, so neither kind of placeholder
  // would be a fair guess.
  if (shelves.length === 0) return <Loader />;
  // The filter leaves a list of one shelf, or an empty one if the id isn't among the active
  // categories.
  const isSmallShelf = isSmall(shelves.filter(({ id }) => id === categoryID));
  return hasProducts || isSmallShelf ? <LoadingProducts /> : <LoadingCategories />;
}
