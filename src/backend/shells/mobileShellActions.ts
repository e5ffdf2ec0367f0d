/*
 * Builds the actions that `mobileShellStateReducer` answers; only the registration carries data,
 * the id needed later to de-register.
 */
import { ACTION_TYPES } from '#/core/actionTypes';

export const mobileShellActions = {
  keyBoardVisible: () => ({ type: ACTION_TYPES.MOBILE_SHELL_KEYBOARD_VISIBLE }),
  keyBoardHidden: () => ({ type: ACTION_TYPES.MOBILE_SHELL_KEYBOARD_HIDDEN }),
  registerNotificationsSuccess: (registrationId: string) => ({
    type: ACTION_TYPES.MOBILE_SHELL_REGISTER_NOTIFICATIONS_SUCCESS,
    registrationId,
  }),
};
