import { useCallback, useEffect } from 'react';
import { catalogThunks } from '#/catalog/catalogCommands';
import type { Product } from '#/catalog/records';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { productPermissionActions } from './productPermissionActions';
import { productPermissionThunks } from './productPermissionCommands';
import { ProductPermissionGroupList } from './ProductPermissionGroupList';

interface ProductPermissionGroupsProps {
  readonly product: Product;
}

/** Who may see a product, and which of its variants. It brings forms of its own, so it can't stand inside another. */
export function ProductPermissionGroups({ product }: ProductPermissionGroupsProps) {
  // Whoever goes on to another product leaves behind what wasn't saved.
  return <LoadedGroups key={product.id} product={product} />;
}

function LoadedGroups({ product: { id, product_family: familyId } }: ProductPermissionGroupsProps) {
  const dispatch = useAppDispatch();
  const load = useCallback(async () => {
    const family = familyId ? await dispatch(catalogThunks.loadProductFamily(familyId)) : undefined;
    const products = family?.products.map((variant) => variant.id) ?? [id];
    const ended = await dispatch(productPermissionThunks.getProductPermissionGroups(products));
    return ended ?? { family };
  }, [dispatch, familyId, id]);
  const { state, answer, reload } = useLoad(load);
  useEffect(
    () => () => {
      dispatch(productPermissionActions.resetGroups());
    },
    [dispatch],
  );
  return (
    <LoadFrame state={state} isEmpty={!answer} onRetry={reload}>
      {answer && <ProductPermissionGroupList productId={id} family={answer.family} />}
    </LoadFrame>
  );
}
