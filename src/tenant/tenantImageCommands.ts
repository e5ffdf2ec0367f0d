import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { readFailure } from '#/backend/http/describeFailure';
import { fetchList } from '#/backend/http/fetchList';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { isTimestampExpired } from '#/core/utilities/isTimestampExpired';
import { addTenantImage, deleteTenantImage, fetchTenantImages } from './images/imageRequests';
import type { TenantImageRecord, TenantImageType } from './records';
import { tenantActions } from './tenantActions';

export const tenantImageThunks = {
  /** Loads all images of the company. The old ones go at once unless they are to stay until the answer comes. */
  getTenantImages,

  /** Loads one image's record again when its signed links may have expired. Says so when there is no list yet. */
  getOneTenantImage,

  /** Sees to it that the images are there, and the links of one type fresh: for everything that draws one. */
  loadTenantImages:
    (type: TenantImageType, force = false): Command<Promise<void>> =>
    async (dispatch, getState) => {
      const isListNeeded = await dispatch(getOneTenantImage(type, force)).then(
        (outcome) => outcome?.noTenantImagesLoaded,
        () => true,
      );
      // Several pictures of one screen ask in the same moment; the first has begun the load by now.
      if (isListNeeded && !getState().tenant.images.isLoading) {
        await dispatch(getTenantImages(true)).catch(passOver);
      }
    },

  /** Tries once more to load the list where there is none and no load is running. */
  loadMissingImages: (): Command<Promise<void>> => async (dispatch, getState) => {
    const { values, isLoading } = getState().tenant.images;
    if (values.length === 0 && !isLoading) await dispatch(getTenantImages(true)).catch(passOver);
  },

  /** The virtual agent's icon alone, for pages that show no other image. */
  loadChatbotImage:
    (): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(tenantActions.getTenantOneImageStart('bot'));
      try {
        const answer = await fetchList<TenantImageRecord>(APIcall, {
          url: apiEndpoints.genPath('qvrImage.tenantImages'),
          query: { qvr_filters: 'type__EQ=bot' },
          token: false,
          preventShowError: true,
          preventKickOut: true,
        });
        dispatch(tenantActions.getTenantOneImageSuccess(answer.results[0], 'bot'));
      } catch (error) {
        dispatch(tenantActions.getTenantOneImageFail(error, 'bot'));
        throw error;
      }
    },

  /** Replaces the image of one type. Tells whether it worked; the slice holds the reason why not. */
  uploadTenantImage:
    (type: TenantImageType, file: File): Command<Promise<boolean>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(tenantActions.uploadTenantImageStart());
      const removed: number[] = [];
      try {
        const old = (await fetchTenantImages(APIcall, { token: false })).filter(
          (image) => image.type === type,
        );
        await Promise.all(
          old.map(async ({ id }) => {
            await deleteTenantImage(APIcall, id);
            removed.push(id);
          }),
        );
        const uploaded = await addTenantImage(APIcall, type, file);
        const kept = getState().tenant.images.values.filter(
          (image) => !old.some(({ id }) => id === image.id),
        );
        dispatch(tenantActions.uploadTenantImageSuccess([...kept, uploaded]));
        return true;
      } catch (error) {
        // The server has them no more.
        for (const id of removed) dispatch(tenantActions.removeTenantImagesSuccess(id));
        dispatch(tenantActions.uploadTenantImageFail(readFailure(error)));
        return false;
      }
    },

  removeTenantImage:
    (imageID: number): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      if (!imageID) throw new Error('Error - No image ID has been passed');
      dispatch(tenantActions.removeTenantImagesStart(imageID));
      try {
        await deleteTenantImage(APIcall, imageID);
        dispatch(tenantActions.removeTenantImagesSuccess(imageID));
      } catch (error) {
        dispatch(tenantActions.removeTenantImagesFail());
        throw error;
      }
    },
};

function getTenantImages(keepCurrentImages = false): Command<Promise<void>> {
  return async (dispatch, _getState, { APIcall }) => {
    dispatch(tenantActions.getTenantImagesStart(keepCurrentImages));
    try {
      dispatch(
        tenantActions.getTenantImagesSuccess(await fetchTenantImages(APIcall, { token: false })),
      );
    } catch (error) {
      dispatch(tenantActions.getTenantImagesFail(readFailure(error)));
      throw error;
    }
  };
}

function getOneTenantImage(
  type: TenantImageType,
  force = false,
): Command<Promise<{ readonly noTenantImagesLoaded: boolean } | undefined>> {
  return async (dispatch, getState, { APIcall }) => {
    const state = getState();
    const { images } = state.tenant;
    const status = state.containersStatus.tenantImages[type];
    if (status?.loading) return undefined;
    if (!images.loaded) return { noTenantImagesLoaded: !images.isLoading };

    const image = images.values.find((candidate) => candidate.type === type);
    const isFresh =
      status?.timestamp && !status.error && !isTimestampExpired(status.timestamp, state);
    if (!image || (isFresh && !force)) return undefined;

    dispatch(tenantActions.getTenantOneImageStart(type));
    try {
      const { body } = await APIcall.get<TenantImageRecord>({
        url: image.url,
        token: false,
        preventShowError: true,
        preventKickOut: true,
      });
      dispatch(tenantActions.getTenantOneImageSuccess(body, type));
      return undefined;
    } catch (error) {
      dispatch(tenantActions.getTenantOneImageFail(error, type));
      throw error;
    }
  };
}
