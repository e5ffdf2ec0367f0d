import { useEffect } from 'react';
import { platformDetect } from '#/backend/shells/platformDetect';
import { HANDOVER_KEYS } from '#/backend/storage/storageKeys';
import { webStorage } from '#/backend/storage/webStorage';
import { appRoutes } from '#/core/routes/appRoutes';
import { usePageTitle } from '#/core/routes/pageTitles';
import { preloadPages } from '#/core/routes/preloadPages';
import type { RouteQuery } from '#/core/routes/routeLocation';
import type { RouteViewProps } from '#/core/routes/routeView';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { selectIsUnreachable } from '#/tenant/selectIsUnreachable';
import { Loader } from '#/ui/kit/Loader';
import { fetchAllVersions } from '../fetchAllVersions';
import { SignInFrame } from '../SignInFrame';
import { useSignInTitle } from '../useSignInTitle';
import { VersionInfoPopup } from '../VersionInfoPopup';
import { ExternalLoginPanel } from './ExternalLoginPanel';
import { LOGIN_FORM, LoginForm } from './LoginForm';
import styles from './LoginPage.module.css';
import { loginPageDispatch } from './loginPageDispatch';

/** Where people sign in: with a password, or at the company's identity provider where it has one. */
export function LoginPage({ location: { query } }: Pick<RouteViewProps<'login'>, 'location'>) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isChecked = useAppSelector(({ session }) => session.externalLoginChecked);
  const address = useAppSelector(({ session }) => session.externalLoginRedirectUri);
  usePageTitle(formatMessage({ id: 'label.Login' }));

  useEffect(() => rememberWidget(query), [query]);
  const isUnreachable = useAppSelector(selectIsUnreachable);
  useEffect(() => {
    // And again when a lost server is back: only it knows how this company signs in.
    void dispatch(loginPageDispatch.getAuthLogin());
    dispatch(fetchAllVersions());
  }, [dispatch, isUnreachable]);

  useEffect(() => {
    // It loads while people type.
    void preloadPages(appRoutes.genPath('app.toDo'));
  }, []);

  return (
    <SignInFrame title={useSignInTitle()} logoHeight={useLogoHeight()} foot={<VersionInfoPopup />}>
      <div className={styles.way}>{isChecked ? <SignInWay address={address} /> : <Loader />}</div>
    </SignInFrame>
  );
}

function SignInWay({ address }: { readonly address?: string }) {
  return address ? (
    <ExternalLoginPanel
      externalLoginUri={address}
      loginExternally={loginPageDispatch.loginExternally}
    />
  ) : (
    <LoginForm />
  );
}

/** A chat widget on another page has opened this one, and wants the person back. */
function rememberWidget({ client, redirect }: RouteQuery): void {
  if (client === 'widget') webStorage.setItem(HANDOVER_KEYS.widgetFrame, 'true');
  if (typeof redirect === 'string') webStorage.setItem(HANDOVER_KEYS.widgetRedirect, redirect);
}

/** An Android keyboard leaves little room: the logo makes some for the fields as soon as somebody types. */
function useLogoHeight(): string | undefined {
  const isTyping = useAppSelector(({ form: { [LOGIN_FORM]: record } }) =>
    Boolean(record && (record.activeField || Object.keys(record.fields).length > 0)),
  );
  const isAndroid = platformDetect.isAndroidWeb() || platformDetect.isAndroidApp();
  if (!isAndroid || !isTyping) return undefined;
  return platformDetect.isNexus6() ? '150px' : '50px';
}
