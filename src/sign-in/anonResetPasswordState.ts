import { tableReducer } from '#/core/store/tableReducer';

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

export const anonResetPasswordReducer = tableReducer<AnonResetPasswordState>(INITIAL, {});
