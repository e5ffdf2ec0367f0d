import { ACTION_TYPES } from '#/core/actionTypes';

export const favoriteUserActions = {
  favoriteUserStart: () => ({ type: ACTION_TYPES.FAVORITE_USER_START }),
  favoriteUserSuccess: (userID: number) => ({ type: ACTION_TYPES.FAVORITE_USER_SUCCESS, userID }),
  favoriteUserFail: (error: unknown) => ({ type: ACTION_TYPES.FAVORITE_USER_FAIL, error }),
  unfavoriteUserStart: () => ({ type: ACTION_TYPES.UNFAVORITE_USER_START }),
  unfavoriteUserSuccess: (userID: number) => ({
    type: ACTION_TYPES.UNFAVORITE_USER_SUCCESS,
    userID,
  }),
  unfavoriteUserFail: (error: unknown) => ({ type: ACTION_TYPES.UNFAVORITE_USER_FAIL, error }),
};
