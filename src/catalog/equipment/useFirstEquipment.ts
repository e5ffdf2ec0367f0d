import { useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import { useIsBeside } from '#/ui/panels/useShownItem';
import { selectAssetsByCategory, selectPendingOrders } from './assetSelectors';

export interface EquipmentParams {
  readonly equipmentID?: string | number;
  readonly orderID?: string | number;
}

/** What stands beside the list while the address names nothing: an order, else a thing. A phone shows only the list. */
export function useFirstEquipment({ equipmentID, orderID }: EquipmentParams) {
  const isBeside = useIsBeside();
  const isNamed = equipmentID !== undefined || orderID !== undefined;
  const isShown = isBeside && !isNamed;
  const order = useAppSelector((state) => selectPendingOrders(state)?.[0]?.id);
  const asset = useAppSelector((state) => findFirstAsset(state)?.id);
  const isLoading = useAppSelector(isEquipmentLoading);
  return {
    isLoading,
    order: isShown && !isLoading ? order : undefined,
    asset: isShown && !isLoading && order === undefined ? asset : undefined,
  };
}

/** Until all of it is there, or has failed, nobody can say what comes first. */
export function isEquipmentLoading({ asset, catalog }: RootState): boolean {
  const { values, error } = asset.pendingOrders;
  return (
    asset.isLoading ||
    (!asset.loaded && !asset.error) ||
    (values === null && !error) ||
    catalog.isLoadingCategories ||
    (!catalog.isLoadingDoneCategories && catalog.categories.length === 0)
  );
}

function findFirstAsset(state: RootState) {
  const { categories, uncategorized } = selectAssetsByCategory(state);
  return categories[0]?.assets[0] ?? uncategorized[0];
}
