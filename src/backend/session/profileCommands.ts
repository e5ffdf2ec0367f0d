import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { describeFailure } from '#/backend/http/describeFailure';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import { isHttpFailure } from '#/backend/http/httpFailure';
import type { ApiClient } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import type { Command } from '#/core/store/command';
import { watchSession } from '#/core/store/sessionEnd';
import { getCurrentUser } from '#/core/users/currentUser';
import { readUser } from '#/core/users/readUser';
import type { User, UserImage } from '#/core/users/records';
import { getUserLocale } from '#/i18n/getLocale';
import { sessionActions } from './sessionActions';
import { signInThunks } from './signInCommands';

interface ImageChange {
  /** Absent for a new image. */
  readonly id?: number;
  readonly data: FormData | object;
}

export const profileThunks = {
  /** Saves fields of the signed-in user's record. Another language draws the page anew. */
  updateUserProfile:
    (fields: Partial<User>): Command<Promise<User>> =>
    async (dispatch, getState) => {
      dispatch(sessionActions.userLoginStart());
      const user = await dispatch(patchCurrentUser(fields)).catch((error: unknown) => {
        dispatch(sessionActions.userLoginFailure(describeFailure(error, 'own')));
        throw error;
      });
      dispatch(profileThunks.updateLocalCurrentUser(user));
      const { isTenantMultiLanguageSupported, locale } = getState().intl;
      if (isTenantMultiLanguageSupported && getUserLocale(user.preferred_language_id) !== locale) {
        window.location.reload();
        return new Promise(() => undefined);
      }
      return user;
    },

  updateLocalCurrentUser:
    (user: User): Command =>
    (dispatch) => {
      dispatch(sessionActions.whoami(user));
      dispatch(sessionActions.updateUserSuccess());
    },

  updteUserImages:
    ({ id, data }: ImageChange): Command<Promise<User>> =>
    async (dispatch, getState, { APIcall }) => {
      const hasSessionEnded = watchSession();
      dispatch(sessionActions.userImgUploadStart());
      let image: Partial<UserImage> | null;
      try {
        const { patch, post } = forChanges(APIcall);
        const url = id ? genImagePath(id) : apiEndpoints.genPath('qvrImage.profileImages');
        image = (await (id ? patch : post)<typeof image>({ url, data, token: true })).body;
      } catch (error) {
        dispatch(sessionActions.userImgUploadFail(describeFailure(error, 'own')));
        throw error;
      }
      dispatch(sessionActions.userImgUploadSuccess());
      return dispatch(signInThunks.whoami(askQuietly)).catch((error: unknown) => {
        const user = getCurrentUser(getState());
        if (!user || hasSessionEnded() || !isHttpFailure(error)) throw error;
        // The picture is saved all the same, and has to be seen: another try would add a second one.
        const others = user.images?.filter((known) => known.id !== image?.id) ?? [];
        const changed = image?.picture
          ? { ...user, images: [...others, image as UserImage] }
          : user;
        dispatch(profileThunks.updateLocalCurrentUser(changed));
        return changed;
      });
    },

  deleteUserImage:
    (imageId: number): Command<Promise<User | undefined>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(sessionActions.userLoginStart());
      try {
        await forChanges(APIcall).del({ url: genImagePath(imageId), token: true });
      } catch (error) {
        dispatch(sessionActions.userLoginFailure(describeFailure(error, 'own')));
        throw error;
      }
      const user = getCurrentUser(getState());
      if (!user) return undefined;
      const images = user.images?.filter(({ id }) => id !== imageId) ?? [];
      dispatch(profileThunks.updateLocalCurrentUser({ ...user, images }));
      return { ...user, images };
    },

  /** Lets another person act for the signed-in one. Without an id nobody does. */
  assignDelegate:
    (userId?: number | null): Command<Promise<User>> =>
    async (dispatch) => {
      dispatch(sessionActions.assignDelegateStart());
      try {
        const user = await dispatch(patchCurrentUser({ delegates: userId ? [userId] : [] }));
        dispatch(sessionActions.assignDelegateSuccess());
        dispatch(profileThunks.updateLocalCurrentUser(user));
        return user;
      } catch (error) {
        dispatch(sessionActions.assignDelegateFail());
        throw error;
      }
    },
};

function patchCurrentUser(data: Partial<User>): Command<Promise<User>> {
  return async (_dispatch, getState, { APIcall }) => {
    const user = getCurrentUser(getState());
    if (!user?.url) throw new Error('Nobody is signed in.');
    const answer = await forChanges(APIcall).patch<User>({ url: user.url, data, token: true });
    return readUser(await readChanged(APIcall, answer, { known: () => user }));
  };
}

const askQuietly = ({ get }: ApiClient) =>
  forExtras({ get: (options) => get({ ...options, preventShowError: true }) });

function genImagePath(profileImageID: number): string {
  return apiEndpoints.genPath('qvrImage.profileImages.instance', { profileImageID });
}
