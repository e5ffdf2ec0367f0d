import { useEffect, useEffectEvent } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { usePageTitle } from '#/core/routes/pageTitles';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { anonResetPasswordActions } from '../anonResetPasswordActions';
import { SignInFrame } from '../SignInFrame';
import { ResetPasswordSendCode } from './ResetPasswordSendCode';
import { ResetPasswordValidateCode } from './ResetPasswordValidateCode';

/** The way back in for somebody who has forgotten the password: ask for a code, then sign in with it. */
export function ResetPasswordPage({
  location: { query },
  history,
}: Pick<RouteViewProps<'resetPassword'>, 'location' | 'history'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isCodeSent = useAppSelector(({ anonResetPassword }) => anonResetPassword.sendCode.done);
  const sentTo = useAppSelector(({ anonResetPassword }) => anonResetPassword.email);
  const address = typeof query['email'] === 'string' ? query['email'] : '';
  // The company has sent a link with the code, or beside it.
  const isFromLink = Boolean(query['fromlink']);
  const title = formatMessage({ id: 'ui.reset_password.title' });
  usePageTitle(title);

  useEffect(() => void dispatch(anonResetPasswordActions.resetPasswordInit()), [dispatch]);

  const showAddress = (query: Record<string, string>) =>
    history.replace(`${appRoutes.genPath('resetPassword')}?${new URLSearchParams(query)}`);
  // A phone may load the page again when its owner comes back from the e-mail with the code.
  const keepStep = useEffectEvent(() => {
    // By now the store has forgotten what was sent on an earlier visit.
    const email = dispatch((_dispatch, getState) => getState().anonResetPassword.email);
    if (email) showAddress({ email, fromlink: '1' });
  });
  useEffect(() => {
    if (isCodeSent) keepStep();
  }, [isCodeSent]);

  const startAgain = () => {
    showAddress({ email: (isFromLink && address) || (sentTo ?? '') });
    dispatch(anonResetPasswordActions.resetPasswordInit());
  };

  return (
    <SignInFrame className="reset-password-page" title={title}>
      {isCodeSent || isFromLink ? (
        <ResetPasswordValidateCode
          isFromLink={isFromLink && !isCodeSent}
          email={isFromLink && address ? address : undefined}
          onStartAgain={startAgain}
        />
      ) : (
        <ResetPasswordSendCode email={address} />
      )}
    </SignInFrame>
  );
}
