import { tableReducer } from '#/core/store/tableReducer';
import type { anonResetPasswordActions } from './anonResetPasswordActions';

interface CodeStep {
  readonly done: boolean;
  readonly error: string | null;
  readonly isLoading: boolean;
}

/** The way back in for somebody who has forgotten the password. */
export interface AnonResetPasswordState {
  readonly changePassword: { readonly isLoading: boolean };
  /** Where the code was sent. */
  readonly email: string | null;
  readonly passwordChangeError: string;
  readonly passwordChanged: boolean;
  /** The signed-in application asks for a new password. */
  readonly promptResetPassword: boolean;
  readonly sendCode: CodeStep;
  readonly validateCode: CodeStep;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly anonResetPassword: AnonResetPasswordState;
  }
}

const IDLE: CodeStep = { done: false, error: null, isLoading: false };

const INITIAL: AnonResetPasswordState = {
  changePassword: { isLoading: false },
  email: null,
  passwordChangeError: '',
  passwordChanged: false,
  promptResetPassword: false,
  sendCode: IDLE,
  validateCode: IDLE,
};

export const anonResetPasswordReducer = tableReducer<
  AnonResetPasswordState,
  typeof anonResetPasswordActions
>(INITIAL, {
  ANON_RESET_PASSWORD_INIT: () => INITIAL,
  ANON_RESET_PASSWORD_SEND_CODE_START: (state) => {
    state.sendCode = { ...IDLE, isLoading: true };
  },
  ANON_RESET_PASSWORD_SEND_CODE_SUCCESS: (state, { email }) => {
    state.email = email;
    state.sendCode = { ...IDLE, done: true };
  },
  ANON_RESET_PASSWORD_SEND_CODE_FAIL: (state, { error }) => {
    state.sendCode = { ...IDLE, error };
  },
  ANON_RESET_PASSWORD_VALIDATE_CODE_START: (state) => {
    state.validateCode = { ...IDLE, isLoading: true };
  },
  ANON_RESET_PASSWORD_VALIDATE_CODE_SUCCESS: (state) => {
    state.validateCode = { ...IDLE, done: true };
  },
  ANON_RESET_PASSWORD_VALIDATE_CODE_FAIL: (state, { error }) => {
    state.validateCode = { ...IDLE, error };
  },
  PROMPT_RESET_PASSWORD: (state) => {
    state.promptResetPassword = true;
  },
  PROMPT_RESET_PASSWORD_DISMISS: (state) => {
    state.promptResetPassword = false;
  },
  ANON_RESET_PASSWORD_SEND_NEW_PASSWORD_START: (state) => {
    state.changePassword.isLoading = true;
  },
  ANON_CHANGE_PASSWORD_SUCCESS: (state) => {
    state.changePassword.isLoading = false;
    state.passwordChanged = true;
  },
  ANON_CHANGE_PASSWORD_FAIL: (state, { error }) => {
    state.changePassword.isLoading = false;
    state.passwordChangeError = error;
  },
});
