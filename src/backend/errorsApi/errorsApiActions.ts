import { ACTION_TYPES } from '#/core/actionTypes';
import type { ApiFieldError } from './records';

export const errorsApiActions = {
  setErrors: (errors: readonly ApiFieldError[]) => ({ type: ACTION_TYPES.SET_ERRORS, errors }),
  resetErrors: (errorId: string) => ({ type: ACTION_TYPES.RESET_ERRORS, errorId }),
  forceResetErrors: () => ({ type: ACTION_TYPES.FORCE_RESET_ERRORS }),
};
