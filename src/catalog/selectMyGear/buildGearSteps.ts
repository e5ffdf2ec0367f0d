/*
 * Turns a bundle into the ordered steps of a choice. The bundle is loaded first, then its
 * displayed items are resolved side by side into products, families or nested bundles, by commands
 * that load what they need. An item that resolves to undefined drops out on the way, while an
 * error rejects the whole build. Last, without further loading, runs of single products are merged
 * into one step.
 */
import type { Command } from '#/core/store/command';
import { fetchBundle } from '../bundles/bundleLoadCommands';
import { catalogThunks, fetchQuestions } from '../catalogCommands';
import { fetchVisibleProduct } from '../fetchVisibleProduct';
import { BUNDLE_SELECTION_MODES, type Bundle, type BundleItem } from '../records';
import type { GearBundle, GearFamily, GearItem, GearProduct, GearStep } from './records';

/** What somebody walks through to choose from their bundle. What they may not have is left out. */
export function buildGearSteps(bundleId: number): Command<Promise<readonly GearStep[]>> {
  return async (dispatch) => {
    const steps = await dispatch(
      resolveItems(await dispatch(fetchBundle(bundleId, 'told')), resolveStep),
    );
    return joinProducts(steps);
  };
}

function resolveItems<Item>(
  { items = [] }: Bundle,
  resolve: (item: BundleItem) => Command<Promise<Item | undefined>>,
): Command<Promise<readonly Item[]>> {
  return async (dispatch) => {
    const shown = items.filter(({ display }) => display);
    // Items load at the same time, yet Promise.all keeps the bundle's order, which joinProducts
    // needs to find neighbours.
    const resolved = await Promise.all(shown.map((item) => dispatch(resolve(item))));
    return resolved.filter((item) => item !== undefined);
  };
}

function resolveStep(item: BundleItem): Command<Promise<GearStep | undefined>> {
  return async (dispatch) => {
    // A product or family wins over a nested bundle on the same item. An item with none of the
    // three goes to resolveItem too, for its warning.
    if (item.product || item.product_family || !item.bundle) return dispatch(resolveItem(item));
    const bundle = await dispatch(fetchBundle(item.bundle, 'told'));
    // These items go through resolveItem and not resolveStep, so nesting ends at one level: a
    // bundle inside this one is warned about and left out.
    const items = await dispatch(resolveItems(bundle, resolveItem));
    if (items.length === 0) return undefined;
    return { type: 'PRODUCT_BUNDLE', selects: bundle.selects ?? '', items };
  };
}

function resolveItem(item: BundleItem): Command<Promise<GearItem | undefined>> {
  return async (dispatch) => {
    if (item.product) return dispatch(resolveProduct(item, item.product));
    if (item.product_family) return dispatch(resolveFamily(item.product_family));
    console.warn(`Item ${item.id} of a bundle is neither a product nor a family of products.`);
    return undefined;
  };
}

function resolveProduct(
  { id, type }: BundleItem,
  productId: number,
): Command<Promise<GearProduct | undefined>> {
  return async (dispatch) => {
    const product = await dispatch(fetchVisibleProduct(productId));
    if (!product) return undefined;
    if (product.product_family) {
      throw new Error(
        `Bundle item ${id} has type ${type} but belongs to a product family. ` +
          'Bundle item type should be PRODUCT_FAMILY. This is a data issue.',
      );
    }
    const hasFulfillmentQuestions = await dispatch(hasOpenQuestions(productId));
    return { type: 'PRODUCT', entity: product, hasFulfillmentQuestions };
  };
}

function resolveFamily(familyId: number): Command<Promise<GearFamily | undefined>> {
  return async (dispatch) => {
    const { products } = await dispatch(catalogThunks.loadProductFamily(familyId));
    const [first] = products;
    // The first variant decides for the family: if it cannot be loaded as visible, or there are no
    // variants, the whole family is left out.
    const representative = first && (await dispatch(fetchVisibleProduct(first.id)));
    if (!representative) return undefined;
    const items = await Promise.all(
      products.map(async (entity) => ({
        entity,
        hasFulfillmentQuestions: await dispatch(hasOpenQuestions(entity.id)),
      })),
    );
    return { type: 'PRODUCT_FAMILY', items, representativeEntity: representative };
  };
}

/** Its own questions only, less those that are answered for everybody. */
function hasOpenQuestions(productId: number): Command<Promise<boolean>> {
  return async (dispatch) => {
    if ((await dispatch(fetchQuestions(productId))).length === 0) return false;
    const open = await dispatch(catalogThunks.getFulfillmentQuestionsByProduct(productId));
    return open.length > 0;
  };
}

/** Products that follow each other, and leave no choice, are looked at together. */
function joinProducts(steps: readonly GearStep[]): readonly GearStep[] {
  const joined: GearStep[] = [];
  let group: GearProduct[] = [];
  const closeGroup = () => {
    const [first] = group;
    if (first) joined.push(group.length === 1 ? first : toBundle(group));
    // A new array, since toBundle has just handed the old one to a step; emptying it in place
    // would empty that step.
    group = [];
  };
  // With products A and B, a family F and a product C in this order, A and B become one bundle, F
  // stays alone, and C stays a plain product.
  for (const step of steps) {
    if (step.type === 'PRODUCT') {
      group.push(step);
    } else {
      closeGroup();
      joined.push(step);
    }
  }
  // A run at the very end has no later step to close it.
  closeGroup();
  return joined;
}

function toBundle(items: readonly GearProduct[]): GearBundle {
  return { type: 'PRODUCT_BUNDLE', selects: BUNDLE_SELECTION_MODES.SELECT_ALL, items };
}
