/*
 * Picks the product for the panel beside the shelves. An id in the params goes straight to the
 * detail page as the active one. Without it, FirstProduct relies on useFirstProduct, which reads
 * the first product of the place from the store and asks for a page of products where the list is
 * missing. Until one is found nothing is drawn, unless the load has failed.
 */
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { MainPanel } from '#/ui/panels/MainPanel';
import { useShownItem } from '#/ui/panels/useShownItem';
import { catalogThunks } from '../catalogCommands';
import { isProductListLoaded, selectActiveCategories } from '../catalogSelectors';
import { CatalogProductDetail } from './CatalogProductDetail';
import { ShopFailure } from './ShopFailure';
import { readShopPlace, type ShopParams, type ShopPlace } from './shopPlace';
import { selectFirstCatalogProduct, selectShopListing } from './shopSelectors';
import { useAsking } from './useAsking';

/** Shows beside the shelves the product that the address names, or else the first of those that stand there. */
export function FirstCatalogProductRedirect({ params = {} }: { readonly params?: ShopParams }) {
  const place = readShopPlace(params);
  // A missing or non-numeric id gives NaN, and 0 is falsy too, so these all count as no product
  // named.
  const named = Number(params.catalogID) || undefined;
  if (named) return <CatalogProductDetail key={named} productId={named} active />;
  return <FirstProduct key={`${place.categoryID} ${place.subcategoryID}`} place={place} />;
}

function FirstProduct({ place }: { readonly place: ShopPlace }) {
  const { askAgain, hasFailed, shown } = useFirstProduct(place);
  if (shown) return <CatalogProductDetail key={shown} productId={shown} />;
  return (
    hasFailed && (
      <MainPanel>
        <ShopFailure onRetry={askAgain} />
      </MainPanel>
    )
  );
}

/** Of a shelf that only shows the shelves below it, too: one page of products is enough for that. */
function useFirstProduct(place: ShopPlace) {
  const dispatch = useAppDispatch();
  const { hasProducts, path } = useAppSelector((state) => selectShopListing(state, place));
  const firstShelf = useAppSelector((state) => selectActiveCategories(state)[0]?.id);
  // A place that lists no products itself takes its own category, or else the first active shelf,
  // and subCategoryId stays undefined. With no category named and 7 as the first shelf, the list
  // checked is that of 7.
  const { categoryId, subCategoryId } = hasProducts
    ? path
    : { categoryId: place.categoryID ?? firstShelf };
  const isLoaded = useAppSelector((state) => isProductListLoaded(state, categoryId, subCategoryId));
  const first = useAppSelector((state) => selectFirstCatalogProduct(state, place)?.id);
  // The first product is held back until the list is loaded, or one known from elsewhere could
  // pass for it.
  const { isBeside, shown } = useShownItem(undefined, isLoaded ? first : undefined);

  const isMissing = isBeside && !hasProducts && !isLoaded && categoryId !== undefined;
  const asking = useAsking(isMissing ? `${categoryId}` : '', () =>
    dispatch(catalogThunks.loadCatalogProducts({ categoryId })),
  );
  return { shown, ...asking };
}
