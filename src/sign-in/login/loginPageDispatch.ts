import { genReturnPath } from '#/backend/session/genReturnPath';
import { sessionThunks } from '#/backend/session/sessionCommands';
import { completeEmbeddedSignIn } from '#/backend/session/signInCompletions';
import { externalAuthHandoff } from '#/backend/shells/externalAuthHandoff';
import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import { appHistory } from '#/core/routes/appHistory';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';
import { tenantThunks } from '#/tenant/tenantCommands';
import { getText } from '../getText';

/** What the login page and its form do. */
export const loginPageDispatch = {
  getAuthLogin: sessionThunks.getAuthLogin,

  formValidation: (values: FormValues): FormErrors =>
    Object.fromEntries(
      ['email', 'password']
        .filter((name) => !values[name])
        .map((name) => [name, formatMessage({ id: 'ui.login.value_missing' })]),
    ),

  /** Signs in with a password, and goes on to the page that was asked for first. Rejects when the sign-in is refused. */
  handleSubmit:
    (values: FormValues): Command<Promise<void>> =>
    async (dispatch, getState) => {
      // The sign-in forgets it.
      const previousURL = genReturnPath(getState());
      await dispatch(
        sessionThunks.userLogin({
          email: getText(values, 'email'),
          password: getText(values, 'password'),
        }),
      );
      if (completeEmbeddedSignIn()) return;
      appHistory.push(previousURL);
      // Their failures are told elsewhere: the person is signed in already.
      await Promise.allSettled([
        dispatch(tenantThunks.loadTenantLabelConfiguration()),
        dispatch(tenantThunks.getAllowedExtensions()),
      ]);
    },

  /** A hint in the page's address tells the identity provider who is coming. */
  loginExternally: (address: string): void => {
    const hint = new URLSearchParams(appHistory.location.search).get('login_hint');
    const target = hint ? `${address}&login_hint=${encodeURIComponent(hint)}` : address;
    externalAuthHandoff.loginExternally(target);
  },
};
