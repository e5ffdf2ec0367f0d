/*
 * Looks up one picture per bundle item and links it to that item in the store. `loadBundleImages`
 * starts the lookups together, and each goes through `getBundleItemImage`, which leaves the
 * request to `findImage`. If one lookup rejects, the whole load rejects, but pictures already
 * linked stay.
 */
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { errorReporter } from '#/backend/errorReporter';
import { fetchList } from '#/backend/http/fetchList';
import { forExtras } from '#/backend/http/forExtras';
import type { Command } from '#/core/store/command';
import type { BundleItem, ProductImage } from '../records';
import { bundleActions } from './bundleActions';
import { fetchBundle } from './bundleLoadCommands';

/** Finds a picture for each thing in a bundle; `getBundleItemImages` gives the first ones. */
export const bundleImageThunks = {
  loadBundleImages:
    (items: readonly BundleItem[] = []): Command<Promise<readonly ProductImage[]>> =>
    async (dispatch) => {
      // The results keep the order of the items, whichever answer comes first.
      const images = await Promise.all(
        items.map((item) => dispatch(bundleImageThunks.getBundleItemImage(item))),
      );
      return images.filter((image) => image !== null);
    },

  getBundleItemImage:
    (item: BundleItem): Command<Promise<ProductImage | null>> =>
    async (dispatch) => {
      const image = await dispatch(findImage(item));
      // Filed under the outer item's id, even when the picture belongs to something inside a
      // nested bundle.
      if (image) dispatch(bundleActions.addProductImage(item.id, image));
      return image;
    },
};

/** A bundle inside the bundle shows the picture of its first thing. */
function findImage(item: BundleItem): Command<Promise<ProductImage | null>> {
  return async (dispatch, _getState, { APIcall }) => {
    if (item.type === 'PRODUCT_FAMILY' && !item.product_family) {
      errorReporter.report('This product is a family but product family ID is not set', {
        ...item,
      });
    }
    let shown: BundleItem | undefined = item;
    if (item.type !== 'PRODUCT' && item.type !== 'PRODUCT_FAMILY') {
      shown = (await dispatch(fetchBundle(item.bundle ?? 0, 'extra'))).items?.[0];
    }
    // A nested bundle without items has no picture to lend.
    if (!shown) return null;
    // Product 12 gives `qvr_catalog__EQ=12`; family 7 gives `qvr_catalog.product_family__EQ=7`, so
    // a picture of any product in the family will do.
    const filter =
      shown.type === 'PRODUCT'
        ? `qvr_catalog__EQ=${shown.product}`
        : `qvr_catalog.product_family__EQ=${shown.product_family}`;
    const answer = await fetchList<ProductImage>(forExtras(APIcall), {
      url: apiEndpoints.genPath('qvrCatalog.productsImages'),
      query: { qvr_filters: encodeURI(filter), limit: 1 },
      token: true,
    });
    return answer.results[0] ?? null;
  };
}
