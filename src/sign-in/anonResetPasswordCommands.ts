import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { sessionActions } from '#/backend/session/sessionActions';
import { sessionThunks } from '#/backend/session/sessionCommands';
import { appHistory } from '#/core/routes/appHistory';
import { appRoutes } from '#/core/routes/appRoutes';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';
import { anonResetPasswordActions } from './anonResetPasswordActions';
import type { RecoveryMethod } from './records';

/** The way back in for somebody who has forgotten the password. How a step went stands in the slice. */
export const anonResetPasswordThunks = {
  sendCode:
    (email: string, method: RecoveryMethod): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(anonResetPasswordActions.sendCodeStart());
      try {
        await APIcall.post({
          url: apiEndpoints.genPath('qvrUser.users.sendOtp'),
          query: { email },
          data: { method },
          token: false,
          preventKickOut: true,
        });
        dispatch(anonResetPasswordActions.sendCodeSuccess(email));
      } catch {
        const error = formatMessage({ id: 'ui.reset_password.code_not_sent' });
        dispatch(anonResetPasswordActions.sendCodeFail(error));
      }
    },

  /**
   * Signs in with a code, and has the application ask for a new password. The code was sent to the slice's address
   * unless another is given.
   */
  validateCode:
    (code: string, email?: string): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(anonResetPasswordActions.validateCodeStart());
      try {
        const { body } = await APIcall.post<{ key: string }>({
          url: apiEndpoints.genPath('qvrUser.users.verifyOtp'),
          query: { email: email ?? getState().anonResetPassword.email },
          data: { code },
          token: false,
          preventKickOut: true,
        });
        dispatch(anonResetPasswordActions.validateCodeSuccess(body.key));
        dispatch(sessionActions.setToken(body.key));
        dispatch(sessionThunks.setSessionUser(await dispatch(sessionThunks.whoami())));
      } catch (error) {
        dispatch(anonResetPasswordActions.validateCodeFail(describeFailure(error)));
        return;
      }
      appHistory.replace(appRoutes.genPath('app.toDo'));
      dispatch(anonResetPasswordActions.promptResetPassword());
    },

  changePassword:
    ({ password1 }: { readonly password1?: unknown }): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      const userID = getState().session.currentUser;
      if (userID === null) return;
      dispatch(anonResetPasswordActions.changePasswordStart());
      try {
        await forChanges(APIcall).post({
          url: apiEndpoints.genPath('qvrUser.users.instance.resetPassword', { userID }),
          data: { new_password: password1 },
          token: true,
        });
        dispatch(anonResetPasswordActions.changePasswordSuccess());
      } catch {
        const error = formatMessage({ id: 'ui.reset_password.not_changed' });
        dispatch(anonResetPasswordActions.changePasswordFail(error));
      }
    },
};

/** Only a refusal says something about the code; a server in trouble doesn't. */
function describeFailure(error: unknown): string {
  const isRefused = isHttpFailure(error) && (error.status ?? 500) < 500;
  return formatMessage({
    id: isRefused ? 'ui.reset_password.code_refused' : 'ui.reset_password.code_not_checked',
  });
}
