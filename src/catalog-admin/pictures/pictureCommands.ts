import { bundleActions } from '#/catalog/bundles/bundleActions';
import { catalogActions } from '#/catalog/catalogActions';
import { createTemporaryId } from '#/catalog/createTemporaryId';
import type { TemporaryImage } from '#/catalog/records';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { imageHelpers } from '#/core/utilities/imageHelpers';
import { readAsDataAddress } from '#/core/utilities/readAsDataAddress';
import type { GalleryImage } from '#/ui/movement/getImageSource';
import { bundleThunks } from '../bundleCommands';
import { productImageThunks } from '../productImageCommands';
import { scalePicture } from '../scalePicture';
import { tellNoPicture } from '../tellNoPicture';

/** Whose pictures they are. Those of something new wait in the store until it is created. */
export type PictureOwner =
  | { readonly productID: number }
  | { readonly bundleID: number }
  | 'new product'
  | 'new bundle';

const LONGEST_SIDES = { product: 960, bundle: 480 };

/** What administrators do about the pictures of products and bundles. People are told of what fails. */
export const pictureThunks = {
  /** Puts a file behind the pictures that are there. */
  addPicture:
    (owner: PictureOwner, file: File, ordering: number): Command<Promise<void>> =>
    async (dispatch) => {
      if (typeof owner === 'string') {
        const picture = { id: createTemporaryId(), image_480: await readAsDataAddress(file) };
        const actions = owner === 'new product' ? catalogActions : bundleActions;
        dispatch(actions.saveTmpImage(picture));
        return;
      }
      const side = 'productID' in owner ? LONGEST_SIDES.product : LONGEST_SIDES.bundle;
      const picture_960 = await drawFile(file, side).catch(passOver);
      if (!picture_960) {
        dispatch(tellNoPicture());
      } else if ('productID' in owner) {
        const form = imageHelpers.convertFormData({ id: owner.productID, ordering, picture_960 });
        await dispatch(productImageThunks.addProductImage(form));
      } else {
        const form = imageHelpers.convertFormDataBundle({ id: owner.bundleID, picture_960 });
        await dispatch(bundleThunks.addBundleImage(form));
        await dispatch(bundleThunks.reloadBundle(owner.bundleID));
      }
    },

  deletePicture:
    (owner: PictureOwner, imageID: number): Command<Promise<void>> =>
    async (dispatch) => {
      if (owner === 'new product') dispatch(catalogActions.deleteTmpImage(imageID));
      else if (owner === 'new bundle') dispatch(bundleActions.deleteTmpImage(imageID));
      else if ('productID' in owner) {
        await dispatch(productImageThunks.deleteProductImage(imageID, owner.productID));
      } else {
        await dispatch(bundleThunks.deleteBundleImage(imageID));
        await dispatch(bundleThunks.reloadBundle(owner.bundleID));
      }
    },

  /** Nothing keeps an order for the pictures of a bundle. */
  orderPictures:
    (owner: PictureOwner, images: readonly GalleryImage[]): Command<Promise<void>> =>
    async (dispatch) => {
      if (owner === 'new product') {
        dispatch(catalogActions.replaceTmpImage(images as readonly TemporaryImage[]));
      } else if (typeof owner === 'object' && 'productID' in owner) {
        await dispatch(productImageThunks.orderImages(owner.productID, images));
      }
    },
};

/** Whether the pictures have an order that people can change. */
export function hasOrder(owner: PictureOwner): boolean {
  return owner === 'new product' || (typeof owner === 'object' && 'productID' in owner);
}

async function drawFile(file: File, longestSide: number): Promise<Blob> {
  const address = URL.createObjectURL(file);
  try {
    return await scalePicture(address, longestSide);
  } finally {
    URL.revokeObjectURL(address);
  }
}
