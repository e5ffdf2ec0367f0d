import { useLayoutEffect } from 'react';
import { sessionThunks } from '#/backend/session/sessionCommands';
import { appRoutes } from '#/core/routes/appRoutes';
import { usePageTitle } from '#/core/routes/pageTitles';
import type { RouteViewProps } from '#/core/routes/routeView';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { Loader } from '#/ui/kit/Loader';
import { SignInFrame } from '../SignInFrame';
import { useSignInTitle } from '../useSignInTitle';
import { SignOnFailure } from './SignOnFailure';

/** Where the company's identity provider sends people back to: finishes the sign-in, or says why it failed. */
export function AuthPage({ location }: Pick<RouteViewProps<'auth'>, 'location'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { pathname, search } = location;
  const isRunning = useAppSelector(({ session }) => session.tokenRetrievalStarted);
  const error = useAppSelector(({ session }) => session.auth_error_msg);
  const waitText = WAIT_TEXTS[pathname];
  usePageTitle(formatMessage({ id: 'ui.login.external_title' }));

  // Before the first painting, which would show the failure of an earlier try.
  useLayoutEffect(() => {
    dispatch(pickUpToken(pathname, search.slice(1)));
  }, [dispatch, pathname, search]);

  return (
    <SignInFrame title={useSignInTitle()}>
      {isRunning || (waitText && !error) ? (
        <Loader>{waitText && formatMessage({ id: waitText })}</Loader>
      ) : (
        <SignOnFailure error={error} />
      )}
    </SignInFrame>
  );
}

const OAUTH = appRoutes.genPath('auth.oauth');
const SAML = appRoutes.genPath('auth.saml');

const WAIT_TEXTS: Readonly<Record<string, MessageId>> = {
  [OAUTH]: 'ui.login.oauth_running',
  [SAML]: 'ui.login.saml_running',
};

/** One at a time: the page may come up again while a token is on its way. */
function pickUpToken(pathname: string, landingQuery: string): Command {
  return (dispatch, getState) => {
    if (getState().session.tokenRetrievalStarted) return;
    if (pathname === OAUTH) void dispatch(sessionThunks.authenticateWithOAuth(landingQuery));
    if (pathname === SAML) void dispatch(sessionThunks.authenticateWithSAML());
  };
}
