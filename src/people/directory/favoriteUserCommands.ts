import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { readFailure } from '#/backend/http/describeFailure';
import { forChanges } from '#/backend/http/forChanges';
import { readChanged } from '#/backend/http/readChanged';
import { profileThunks } from '#/backend/session/profileCommands';
import type { Command } from '#/core/store/command';
import { getCurrentUser, getCurrentUserId } from '#/core/users/currentUser';
import type { User } from '#/core/users/records';
import { favoriteUserActions } from './favoriteUserActions';

const {
  favoriteUserStart,
  favoriteUserSuccess,
  favoriteUserFail,
  unfavoriteUserStart,
  unfavoriteUserSuccess,
  unfavoriteUserFail,
} = favoriteUserActions;

/** Reject with what the server said. */
export const favoriteUserThunks = {
  favoriteUser: (userID: number) =>
    changeFavorites(userID, {
      endpoint: 'qvrUser.users.instance.addFavorite',
      start: favoriteUserStart,
      succeed: favoriteUserSuccess,
      fail: favoriteUserFail,
    }),

  unfavoriteUser: (userID: number) =>
    changeFavorites(userID, {
      endpoint: 'qvrUser.users.instance.removeFavorite',
      start: unfavoriteUserStart,
      succeed: unfavoriteUserSuccess,
      fail: unfavoriteUserFail,
    }),
};

interface FavoritesChange {
  readonly endpoint: 'qvrUser.users.instance.addFavorite' | 'qvrUser.users.instance.removeFavorite';
  readonly start: () => { type: string };
  readonly succeed: (userID: number) => { type: string };
  readonly fail: (error: unknown) => { type: string };
}

function changeFavorites(
  id: number,
  { endpoint, start, succeed, fail }: FavoritesChange,
): Command<Promise<void>> {
  return async (dispatch, getState, { APIcall }) => {
    const viewerId = getCurrentUserId(getState());
    // Pressed twice, it is still one change.
    if (!viewerId || getState().directory.favoriteUserButton.isLoading) return;
    dispatch(start());
    try {
      const url = apiEndpoints.genPath(endpoint, { userID: viewerId });
      const answer = await forChanges(APIcall).post<User>({ url, data: { id }, token: true });
      const others = getCurrentUser(getState())?.favorites?.filter((one) => one !== id) ?? [];
      const isAdded = endpoint === 'qvrUser.users.instance.addFavorite';
      const viewer = await readChanged(APIcall, answer, {
        url: apiEndpoints.genPath('qvrUser.users.instance', { userID: viewerId }),
        known: () => getCurrentUser(getState()),
        changes: { favorites: isAdded ? [...others, id] : others },
      });
      if (getCurrentUserId(getState()) !== viewerId) return;
      dispatch(succeed(id));
      dispatch(profileThunks.updateLocalCurrentUser(viewer));
    } catch (failure) {
      const reason = readFailure(failure);
      dispatch(fail(reason));
      throw reason;
    }
  };
}
