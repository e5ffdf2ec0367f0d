/*
 * Picks the listing for a place from the store and loads what it lacks. The place is first written
 * to the store, then the top shelves, those below the chosen one and the products are asked for,
 * each through its own useAsking. Whether products are needed follows from the listing, so that
 * request can only start once shelves are there. The three results are merged into one loading
 * flag, one failure flag and one retry.
 */
import { useLayoutEffect } from 'react';
import { isHttpFailure } from '#/backend/http/httpFailure';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { catalogActions } from '../catalogActions';
import { catalogThunks } from '../catalogCommands';
import { isProductListLoaded } from '../catalogSelectors';
import { PRODUCT_STATUSES } from '../records';
import type { ShopPlace } from './shopPlace';
import { selectShopListing } from './shopSelectors';
import { useAsking } from './useAsking';

/** Loads what the shop shows at a place: its shelves, and what stands on them. */
export function useShelves(place: ShopPlace) {
  const { categoryID, subcategoryID } = place;
  const dispatch = useAppDispatch();
  const listing = useAppSelector((state) => selectShopListing(state, place));

  // Before anything is painted: else the shelves of the former place would be seen for a moment.
  useLayoutEffect(() => {
    dispatch(catalogActions.setSelectedCatalogRoute(categoryID, subcategoryID));
  }, [categoryID, dispatch, subcategoryID]);

  const top = useTopShelves();
  const below = useShelvesBelow(categoryID);

  const { hasProducts, path, shelves } = listing;
  const { categoryId, subCategoryId } = path;
  const areGoodsLoaded = useAppSelector((state) =>
    isProductListLoaded(state, categoryId, subCategoryId),
  );
  // Shelves that are null or empty need no products, so nothing is requested for them.
  const areGoodsMissing = hasProducts && Boolean(shelves?.length) && !areGoodsLoaded;
  // In a small shop the path is empty and the key reads "undefined undefined". That is still a
  // key, so all products are asked for; only the empty string stops the request.
  const goods = useAsking(areGoodsMissing ? `${categoryId} ${subCategoryId}` : '', () =>
    dispatch(catalogThunks.loadProductsBy({ categoryPath: path, status: PRODUCT_STATUSES.ACTIVE })),
  );

  const hasFailed = top.hasFailed || below.hasFailed || goods.hasFailed;
  return {
    ...listing,
    hasFailed,
    isLoading: !hasFailed && (top.isLoading || below.isLoading || areGoodsMissing),
    retry: () => {
      // A part whose key is empty asks for nothing even now.
      for (const { askAgain } of [top, below, goods]) askAgain();
    },
  };
}

function useTopShelves() {
  const dispatch = useAppDispatch();
  const isEmpty = useAppSelector(({ catalog }) => catalog.categories.length === 0);
  const isAnswered = useAppSelector(
    ({ catalog }) => catalog.isLoadingDoneCategories && !catalog.isLoadingCategories,
  );
  const asking = useAsking('top', () => dispatch(loadTopShelves));
  // Shelves that are already held are shown while they are loaded anew.
  return { isLoading: isEmpty && !isAnswered, ...asking };
}

const loadTopShelves: Command<Promise<void>> = async (dispatch, getState) => {
  await dispatch(catalogThunks.loadCategories());
  const { categories, error } = getState().catalog;
  // useAsking learns of a failure only from a rejection, so an error left in the store is thrown
  // here, unless there are shelves to show.
  if (categories.length === 0 && error != null) throw error;
};

function useShelvesBelow(categoryID: number | undefined) {
  const dispatch = useAppDispatch();
  const isAnswered = useAppSelector(
    ({ catalog }) => catalog.isLoadingDoneSubCatsMap[categoryID ?? ''] === true,
  );
  const isLoaded = useAppSelector(
    ({ catalog }) => catalog.subCategories[categoryID ?? ''] !== undefined,
  );
  const asking = useAsking(categoryID ? `${categoryID}` : '', async () => {
    if (!categoryID || isLoaded) return;
    try {
      await dispatch(catalogThunks.loadSubCategories(categoryID));
    } catch (error) {
      // A shelf that doesn't exist is empty.
      if (!isHttpFailure(error) || error.status !== 404) throw error;
    }
  });
  return { isLoading: categoryID !== undefined && !isAnswered, ...asking };
}
