import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { deleteRecord } from '#/backend/toasts/deleteRecord';
import { catalogActions } from '#/catalog/catalogActions';
import { catalogThunks } from '#/catalog/catalogCommands';
import type { Product, ProductImage, TemporaryImage } from '#/catalog/records';
import { selectEntity, selectEntityList } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { imageHelpers } from '#/core/utilities/imageHelpers';
import { scalePicture } from './scalePicture';
import { tellNoPicture } from './tellNoPicture';

const LONGEST_SIDE = 480;

/** What administrators do about the pictures of a product. Everything rejects when the server refuses. */
export const productImageThunks = {
  /** Takes a form that `imageHelpers.convertFormData` has made. */
  addProductImage:
    (picture: FormData): Command<Promise<void>> =>
    (dispatch, getState, { APIcall }) =>
      dispatch(
        changeImages(async () => {
          const productID = Number(picture.get('qvr_catalog'));
          const reload = () =>
            dispatch(catalogThunks.loadOneProduct(productID, true)).catch(passOver);
          const url = apiEndpoints.genPath('qvrCatalog.productsImages');
          const { body } = await forChanges(APIcall)
            .post<ProductImage | null>({ url, data: picture, token: true })
            .catch(async (error: unknown) => {
              // It may have arrived all the same.
              await reload();
              throw error;
            });
          const isShown = body?.id !== undefined;
          if (!isShown) await reload();
          return selectEntityList(getState(), 'products').map((product) =>
            isShown && product.id === productID
              ? { ...product, images: [...(product.images ?? []), body] }
              : product,
          );
        }),
      ),

  deleteProductImage:
    (imageID: number, productId: number): Command<Promise<void>> =>
    async (dispatch, getState) => {
      const url = apiEndpoints.genPath('qvrCatalog.productsImages.instance', { imageID });
      await dispatch(deleteRecord(url));
      const product = selectEntity(getState(), 'products', productId);
      if (!product) return;
      const images = product.images?.filter(({ id }) => id !== imageID) ?? [];
      dispatch(catalogActions.loadOneProductSuccess(productId, { ...product, images }));
    },

  /** Stores the order in which the pictures are given. */
  orderImages:
    (productId: number, images: readonly ProductImage[]): Command<Promise<void>> =>
    (dispatch, getState, { APIcall }) =>
      dispatch(
        changeImages(async () => {
          const find = () => {
            const product = selectEntity(getState(), 'products', productId);
            if (!product) throw new Error('product not loaded');
            return product;
          };
          find();
          const answers = await Promise.all(
            images.map(({ id: imageID }, ordering) =>
              forChanges(APIcall).patch<ProductImage>({
                url: apiEndpoints.genPath('qvrCatalog.productsImages.instance', { imageID }),
                data: { ordering },
                token: true,
              }),
            ),
          );
          const ordered = images.map((image, ordering) => ({
            ...image,
            ordering,
            // Nothing, from servers that confirm without a word.
            ...answers[ordering]?.body,
          }));
          return [{ ...find(), images: ordered }];
        }),
      ),
};

/**
 * One after the other, so that the server keeps their order. One that can't be drawn or is refused is left out, and people
 * are told of it.
 */
export function uploadPictures(
  productId: number,
  pictures: readonly TemporaryImage[],
): Command<Promise<void>> {
  return async (dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrCatalog.productsImages');
    let hasFailed = false;
    for (const [ordering, { image_480: address }] of pictures.entries()) {
      const picture = await scalePicture(address, LONGEST_SIDE).catch(passOver);
      if (picture) {
        const data = imageHelpers.convertFormData({
          id: productId,
          ordering,
          picture_480: picture,
        });
        // The client tells of a refusal.
        await forChanges(APIcall).post({ url, data, token: true }).catch(passOver);
      } else {
        hasFailed = true;
      }
    }
    if (hasFailed) dispatch(tellNoPicture());
  };
}

function changeImages(change: () => Promise<readonly Product[]>): Command<Promise<void>> {
  return async (dispatch) => {
    dispatch(catalogActions.updateProductImagesStart());
    try {
      dispatch(catalogActions.updateProductImagesSuccess(await change()));
    } catch (error) {
      dispatch(catalogActions.updateProductImagesError(error));
      throw error;
    }
  };
}
