import { useEffect, useRef } from 'react';
import { catalogThunks } from '#/catalog/catalogCommands';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { getSnowMappingProducts } from '../snowSelectors';
import { findSnowCategories } from './findSnowCategories';

/** Looks up what was chosen once and isn't among the loaded categories and products. What is gone is asked for only once. */
export function useMissingChoices(): void {
  const dispatch = useAppDispatch();
  const products = useAppSelector(getSnowMappingProducts);
  const {
    snWorkflowMap: maps,
    snCategories: categories,
    isLoadingSnCategories: isSearching,
  } = useAppSelector(({ integration }) => integration);
  const asked = useRef(new Set<string | number>());
  useEffect(() => {
    const findMissing = <Id extends string | number>(
      chosen: readonly Id[],
      known: readonly Id[],
    ): readonly Id[] => {
      const found = new Set<string | number>(known);
      const missing = chosen.filter((id) => id && !found.has(id) && !asked.current.has(id));
      for (const id of missing) asked.current.add(id);
      return missing;
    };
    if (categories.length > 0 && !isSearching) {
      const missing = findMissing(
        maps.map((map) => map.snow_category_id),
        categories.map((category) => category.sys_id),
      );
      for (const id of missing) void dispatch(findSnowCategories('', id));
    }
    if (products.length > 0) {
      const missing = findMissing(
        maps.map((map) => map.default_product),
        products.map((product) => product.id),
      );
      for (const id of missing) dispatch(catalogThunks.loadOneProduct(id)).catch(passOver);
    }
  }, [dispatch, maps, categories, isSearching, products]);
}
