/*
 * Turns the drafts of BUNDLES into full bundle records when the shop is filled. Numbers come from
 * a draft's place in the table, which lets one bundle refer to another before either is built.
 * Each entry is first resolved to a product or a bundle number, then made into an item, and
 * listContents derives the products and child bundles from those items.
 */
import type { Bundle, BundleItem } from '#/catalog/records';
import { BUNDLES, type BundleDraft } from './bundleTable';
import type { StockItem } from './stock';

/**
 * Each field is required, so code that reads a stored bundle meets null or an empty value, but no
 * missing key.
 */
export type StockBundle = Omit<Required<Bundle>, 'items'> & {
  readonly items: readonly StockBundleItem[];
};

export type StockBundleItem = Required<BundleItem>;

/**
 * The first draft gets 901, the next 902, and so on. createBundles, listRolesByBundle and
 * findBundleId must count from the same start, or roles and "+" entries would point at the wrong
 * bundles. A draft put in the middle of the table shifts the numbers after it.
 */
const FIRST_BUNDLE = 901;

export function createBundles(
  products: readonly StockItem[],
  created: string,
): readonly StockBundle[] {
  return BUNDLES.map((draft, index) =>
    createBundle(draft, FIRST_BUNDLE + index, products, created),
  );
}

/** The job roles that may choose each bundle. */
export function listRolesByBundle(): ReadonlyMap<number, readonly string[]> {
  // Bundles without offeredTo are in the map too, with an empty list.
  return new Map(BUNDLES.map(({ offeredTo = [] }, index) => [FIRST_BUNDLE + index, offeredTo]));
}

/** What follows from the items of a bundle: who takes it as a whole gets these products. */
export function listContents(
  { items, selects, tags }: Pick<StockBundle, 'items' | 'selects' | 'tags'>,
  products: readonly StockItem[],
): Pick<StockBundle, 'child_bundles' | 'products'> {
  // They pick the laptop, and get one of everything else.
  const isHardware = tags === 'hardware';
  // When one thing is to be chosen, the first stands for the choice: "Something to sit on" counts
  // the Fen chair alone. Child bundles are still taken from the full list of items.
  const taken = selects === 'SELECT_ONE' && !isHardware ? items.slice(0, 1) : items;
  return {
    child_bundles: items.flatMap(({ bundle }) => bundle ?? []),
    products: taken.flatMap(({ product, product_family: family }) => {
      // Without the test for null, an item that has no family would match each product that has
      // none either. An item that holds a bundle has neither product nor family, so it adds no
      // products here.
      const held = products.filter(
        (one) => one.id === product || (family !== null && one.product_family === family),
      );
      // A family has several products. Hardware lists them all, other bundles only the first that
      // was found.
      return (isHardware ? held : held.slice(0, 1)).map(({ id }) => id);
    }),
  };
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
  // Each item fills one of bundle, product_family and product, and leaves the other two null. A
  // product that belongs to a family is held through the family. The third entry of bundle 907
  // gets the number 907 * 100 + 2 = 90702.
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
  const selects = draft.selects ?? 'SELECT_ALL';
  const tags = draft.tags ?? (draft.offeredTo ? 'parent' : '');
  // Nested bundles have no product and are passed over, but goods that aren't shown still lend
  // their picture. Fewer than three goods give fewer pictures.
  const pictures = held.flatMap(({ product }) => (product ? [product] : [])).slice(0, 3);
  return {
    id,
    name: draft.name,
    description: draft.description ?? '',
    status: draft.status ?? 'ACTIVE',
    role_bundle: draft.offeredTo !== undefined,
    selects,
    tags,
    items,
    ...listContents({ items, selects, tags }, products),
    images: pictures.map(({ images: [image], name, short_description: line }, position) => ({
      id: id * 10 + position,
      image_960: image?.image_960 ?? null,
      thumbnail: image?.thumbnail ?? null,
      caption: position === 0 ? draft.name : name,
      description: line,
      ordering: position,
    })),
    cost: null,
    price: null,
    recurring_price: null,
    recurring_price_time_period: null,
    sys_date_created: created,
  };
}

/**
 * Throws on a misspelled name, so a mistake in the table stops the bundles from being built.
 */
function findByName(products: readonly StockItem[], name: string): StockItem {
  const product = products.find((candidate) => candidate.name === name);
  if (!product) throw new Error(`There is no "${name}" in the shop.`);
  return product;
}

function findBundleId(name: string): number {
  return FIRST_BUNDLE + BUNDLES.findIndex((bundle) => bundle.name === name);
}
