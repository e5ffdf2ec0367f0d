import { useMemo } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { List } from '#/ui/kit/List';
import { BlockFrame } from '#/workflow/blocks/BlockFrame';
import { bundleSelectThunks } from '../bundles/bundleSelectCommands';
import { getBundleFromFrontendScratch } from '../bundles/bundleSelectors';
import { CatalogProductCard } from '../shop/CatalogProductCard';
import { BundlePartFrame } from './BundlePartFrame';

/** Shows the programs of the bundle that was chosen. */
export function SoftwareSelectBlock() {
  const dispatch = useAppDispatch();
  const bundle = useAppSelector(getBundleFromFrontendScratch);
  const bundles = useAppSelector(({ entities }) => entities.bundles.entities);
  const known = useAppSelector(({ entities }) => entities.products.entities);
  const products = useMemo(() => {
    const children = bundle?.child_bundles?.map((id) => bundles[id]);
    const ids = children?.find((child) => child?.tags === 'software')?.products ?? [];
    return ids.flatMap((id) => known[id] ?? []);
  }, [bundle, bundles, known]);
  return (
    <BundlePartFrame
      isEmpty={products.length === 0}
      load={() => dispatch(bundleSelectThunks.getChildBundleProducts('software'))}
    >
      <BlockFrame>
        <List divided>
          {products.map((product) => (
            <CatalogProductCard key={product.id} product={product} isLink={false} />
          ))}
        </List>
      </BlockFrame>
    </BundlePartFrame>
  );
}
