import { ACTION_TYPES } from '#/core/actionTypes';

export const anonResetPasswordActions = {
  resetPasswordInit: () => ({ type: ACTION_TYPES.ANON_RESET_PASSWORD_INIT }),
  sendCodeStart: () => ({ type: ACTION_TYPES.ANON_RESET_PASSWORD_SEND_CODE_START }),
  sendCodeSuccess: (email: string) => ({
    type: ACTION_TYPES.ANON_RESET_PASSWORD_SEND_CODE_SUCCESS,
    email,
  }),
  sendCodeFail: (error: string) => ({
    type: ACTION_TYPES.ANON_RESET_PASSWORD_SEND_CODE_FAIL,
    error,
  }),
  validateCodeStart: () => ({ type: ACTION_TYPES.ANON_RESET_PASSWORD_VALIDATE_CODE_START }),
  validateCodeSuccess: (accessToken: string) => ({
    type: ACTION_TYPES.ANON_RESET_PASSWORD_VALIDATE_CODE_SUCCESS,
    accessToken,
  }),
  validateCodeFail: (error: string) => ({
    type: ACTION_TYPES.ANON_RESET_PASSWORD_VALIDATE_CODE_FAIL,
    error,
  }),
  changePasswordStart: () => ({ type: ACTION_TYPES.ANON_RESET_PASSWORD_SEND_NEW_PASSWORD_START }),
  changePasswordSuccess: () => ({ type: ACTION_TYPES.ANON_CHANGE_PASSWORD_SUCCESS }),
  changePasswordFail: (error: string) => ({ type: ACTION_TYPES.ANON_CHANGE_PASSWORD_FAIL, error }),
  promptResetPassword: () => ({ type: ACTION_TYPES.PROMPT_RESET_PASSWORD }),
  dimissPromptResetPassword: () => ({ type: ACTION_TYPES.PROMPT_RESET_PASSWORD_DISMISS }),
};
