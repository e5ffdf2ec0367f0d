import { useLayoutEffect } from 'react';
import { sessionThunks } from '#/backend/session/sessionCommands';
import { appRoutes } from '#/core/routes/appRoutes';
import { usePageTitle } from '#/core/routes/pageTitles';
import type { RouteViewProps } from '#/core/routes/routeView';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Loader } from '#/ui/kit/Loader';
import { SignInFrame } from '../SignInFrame';
import { useSignInTitle } from '../useSignInTitle';
import { SignOnFailure } from './SignOnFailure';

/** Where the company's identity provider sends people back to: finishes the sign-in, or says why it failed. */
export function AuthPage({ location }: Pick<RouteViewProps<'auth'>, 'location'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { search } = location;
  const landing = LANDINGS.find((key) => appRoutes.isPartialMatch(key, location.pathname));
  const isRunning = useAppSelector(({ session }) => session.tokenRetrievalStarted);
  const error = useAppSelector(({ session }) => session.auth_error_msg);
  const waitText = landing && WAIT_TEXTS[landing];
  usePageTitle(formatMessage({ id: 'ui.login.external_title' }));

  // Before the first painting, which would show the failure of an earlier try.
  useLayoutEffect(() => {
    if (landing) dispatch(pickUpToken(landing, search.slice(1)));
  }, [dispatch, landing, search]);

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

const WAIT_TEXTS = {
  'auth.oauth': 'ui.login.oauth_running',
  'auth.saml': 'ui.login.saml_running',
} as const;

type Landing = keyof typeof WAIT_TEXTS;

const LANDINGS: readonly Landing[] = ['auth.oauth', 'auth.saml'];

/** One at a time: the page may come up again while a token is on its way. */
function pickUpToken(landing: Landing, landingQuery: string): Command {
  return (dispatch, getState) => {
    if (getState().session.tokenRetrievalStarted) return;
    void dispatch(
      landing === 'auth.oauth'
        ? sessionThunks.authenticateWithOAuth(landingQuery)
        : sessionThunks.authenticateWithSAML(),
    );
  };
}
