import type { Bundle } from '#/catalog/records';
import { BUNDLES, type BundleDraft } from './bundleTable';
import type { StockItem } from './stock';

export type StockBundle = Required<Bundle> & { readonly sys_date_created: string };

const FIRST_BUNDLE = 901;

export function createBundles(
  products: readonly StockItem[],
  created: string,
): readonly StockBundle[] {
  return BUNDLES.map((draft, index) =>
    createBundle(draft, FIRST_BUNDLE + index, products, created),
  );
}

/** Ids of the bundles that each job role may choose. */
export function listBundlesByRole(): Readonly<Record<string, readonly number[]>> {
  const byRole: Record<string, number[]> = {};
  for (const [index, { offeredTo = [] }] of BUNDLES.entries()) {
    for (const role of offeredTo) (byRole[role] ??= []).push(FIRST_BUNDLE + index);
  }
  return byRole;
}

function createBundle(
  draft: BundleDraft,
  id: number,
  products: readonly StockItem[],
  created: string,
): StockBundle {
  const held = draft.holds.map((entry) => {
    const name = entry.replace(/^[-+]/, '');
    return {
      isShown: !entry.startsWith('-'),
      product: entry.startsWith('+') ? undefined : findByName(products, name),
      bundle: entry.startsWith('+') ? findBundleId(name) : null,
    };
  });
  const items = held.map(({ bundle, isShown, product }, position) => {
    const family = product?.product_family ?? null;
    return {
      id: id * 100 + position,
      parent: id,
      type: bundle ? 'BUNDLE' : family ? 'PRODUCT_FAMILY' : 'PRODUCT',
      product: family ? null : (product?.id ?? null),
      product_family: family,
      bundle,
      weight: position,
      display: isShown,
      status: 'ACTIVE',
    };
  });
  // Who orders a whole bundle picks the laptop, and gets one of everything else.
  const isHardware = draft.tags === 'hardware';
  const taken = draft.selects === 'SELECT_ONE' && !isHardware ? held.slice(0, 1) : held;
  const pictures = held.flatMap(({ product }) => (product ? [product] : [])).slice(0, 3);
  return {
    id,
    name: draft.name,
    description: draft.description ?? '',
    status: draft.status ?? 'ACTIVE',
    role_bundle: draft.offeredTo !== undefined,
    selects: draft.selects ?? 'SELECT_ALL',
    tags: draft.tags ?? (draft.offeredTo ? 'parent' : ''),
    items,
    child_bundles: items.flatMap(({ bundle }) => bundle ?? []),
    products: taken.flatMap(({ product }) =>
      products
        .filter((one) => one === product || (isHardware && isVariantOf(one, product)))
        .map((variant) => variant.id),
    ),
    images: pictures.map(({ images: [image], name, short_description: line }, position) => ({
      id: id * 10 + position,
      image_960: image?.image_960 ?? null,
      thumbnail: image?.thumbnail ?? null,
      caption: position === 0 ? draft.name : name,
      description: line,
      ordering: position,
    })),
    sys_date_created: created,
  };
}

function isVariantOf({ product_family: family }: StockItem, product: StockItem | undefined) {
  return family !== null && family === product?.product_family;
}

function findByName(products: readonly StockItem[], name: string): StockItem {
  const product = products.find((candidate) => candidate.name === name);
  if (!product) throw new Error(`There is no "${name}" in the shop.`);
  return product;
}

function findBundleId(name: string): number {
  return FIRST_BUNDLE + BUNDLES.findIndex((bundle) => bundle.name === name);
}
