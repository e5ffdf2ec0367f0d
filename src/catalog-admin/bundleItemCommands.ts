import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { deleteRecord } from '#/backend/toasts/deleteRecord';
import { bundleActions } from '#/catalog/bundles/bundleActions';
import type { BundleItem } from '#/catalog/records';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';

/** Something to be put into a bundle: another bundle, or a product, which stands for all its variants. */
export interface BundleContent {
  readonly bundle?: number | null;
  readonly product?: number | null;
}

interface NewBundleItem extends BundleContent {
  /** The bundle that gets it. */
  readonly parent: number;
  /** Its place there, from 0. */
  readonly weight: number;
}

/** What administrators do about the items of a saved bundle. The client tells of what fails; load the bundle again after each change. */
export const bundleItemThunks = {
  addBundleItem:
    (item: NewBundleItem): Command<Promise<void>> =>
    async (dispatch) => {
      await dispatch(postBundleItem(item)).catch(passOver);
      dispatch(bundleActions.setAddNewProductState(false));
      dispatch(bundleActions.setAddNewBundleState(false));
    },

  /** Puts something else in an item's place. When that fails, the old item is put back, under a new id. */
  replaceBundleItem:
    (old: BundleItem, item: NewBundleItem): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      await forChanges(APIcall).del({ url: genItemPath(old.id), token: true });
      try {
        await dispatch(postBundleItem(item));
      } catch (error) {
        const { bundle, display, product, product_family, type } = old;
        const content = { bundle, display: display ?? true, product, product_family, type };
        await dispatch(postItem({ ...content, parent: item.parent, weight: item.weight }));
        throw error;
      }
    },

  deleteBundleItem:
    (bundleItemID: number): Command<Promise<void>> =>
    async (dispatch) => {
      await dispatch(deleteRecord(genItemPath(bundleItemID))).catch(passOver);
    },

  /** Gives the items their places, all at once. What fails is tried again in turn, up to the first refusal, which is told. */
  reOrderBundleItems:
    (items: readonly Pick<Required<BundleItem>, 'id' | 'weight'>[]): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const place = ({ id, weight }: (typeof items)[number], preventShowError: boolean) =>
        forChanges(APIcall).patch({
          url: genItemPath(id),
          data: { weight },
          token: true,
          preventShowError,
        });
      const endings = await Promise.allSettled(items.map((item) => place(item, true)));
      const failed = items.filter((_item, index) => endings[index]?.status === 'rejected');
      for (const item of failed) await place(item, false);
    },
};

export function postBundleItem({
  bundle = null,
  product = null,
  ...place
}: NewBundleItem): Command<Promise<void>> {
  return async (dispatch, getState) => {
    const family = selectEntity(getState(), 'products', product)?.product_family ?? null;
    await dispatch(
      postItem({
        ...place,
        type: bundle ? 'BUNDLE' : family ? 'PRODUCT_FAMILY' : 'PRODUCT',
        bundle,
        product: family ? null : product,
        product_family: family,
        display: true,
      }),
    );
  };
}

function postItem(data: Omit<BundleItem, 'id'>): Command<Promise<void>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrCatalog.bundleItem');
    await forChanges(APIcall).post({ url, data, token: true });
  };
}

function genItemPath(bitemID: number): string {
  return apiEndpoints.genPath('qvrCatalog.bundleItem.instance', { bitemID });
}
