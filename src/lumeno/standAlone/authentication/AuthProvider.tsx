import { useContext, useEffect, useMemo, useReducer, useState, type ReactNode } from 'react';
import type { SignOnResult } from '#/backend/shells/PlatformDetector';
import { passOver } from '#/core/store/passOver';
import { AuthContext } from './AuthContext';
import { authReducer, createAuthState, type KitBootstrap } from './authReducer';
import { createRequestInstance, type RequestInstance } from './createRequestInstance';
import { KitLoginForm } from './KitLoginForm';
import { BOOTSTRAP_PATH, LOGIN_PATH, LOGOUT_PATH, OAUTH_PATH } from './kitPaths';
import { KitSsoPanel } from './KitSsoPanel';
import { queryClient } from './queryClient';
import { KIT_AUTH_TYPES, type KitAuthType, type KitSession } from './records';
import { storedSession } from './storedSession';
import { TenantContext } from './TenantContext';
import { useKitMessage } from './useKitMessage';

/** Draws its children for people who are signed in, and lets all others sign in. */
export function AuthProvider({ children }: { readonly children?: ReactNode }) {
  const { baseURL = null, tenant } = useContext(TenantContext) ?? {};
  const hasProvider = Boolean(tenant?.authorizationEndpoint);
  const [stored] = useState(storedSession.read);
  const [state, dispatch] = useReducer(authReducer, undefined, () =>
    createAuthState(stored, hasProvider),
  );
  const { session, ...shown } = state;
  const { profile, status } = shown;
  const { accessToken } = session;
  const message = useKitMessage(shown.message);
  const requestInstance = useMemo(
    () => createRequestInstance({ accessToken, baseURL }),
    [accessToken, baseURL],
  );

  const isProfileMissing = accessToken !== null && profile && Object.keys(profile).length === 0;
  useEffect(() => {
    if (!isProfileMissing) return undefined;
    let isWanted = true;
    bootstrap(requestInstance).then(
      (payload) => {
        if (isWanted) dispatch({ type: 'FETCH_PROFILE_SUCCESS', payload });
      },
      (error: unknown) => {
        const payload = error instanceof Error ? error : new Error(String(error));
        if (isWanted) dispatch({ type: 'FETCH_PROFILE_FAILURE', payload });
      },
    );
    return () => {
      isWanted = false;
    };
  }, [isProfileMissing, requestInstance]);

  useEffect(() => {
    storedSession.keep(session);
    // Who signs out in one window may not be read in another.
    return storedSession.watchEnd(session.accessToken, () => dispatch({ type: 'LOGOUT' }));
  }, [session]);

  const signIn = async (getSession: () => Promise<KitSession>) => {
    try {
      const next = await getSession();
      if (!next.accessToken) throw new Error('The answer has no token.');
      const instance = createRequestInstance({ accessToken: next.accessToken, baseURL });
      const answer = await bootstrap(instance);
      // What somebody else has read on this page isn't for this person.
      queryClient.clear();
      dispatch({ type: 'LOGIN_SUCCESS', payload: { profile: answer, session: next } });
    } catch (error) {
      passOver(error);
      dispatch({ type: 'LOGIN_FAILURE', payload: 'console.kit.refused' });
    }
  };
  const login = (username: string, password: string) =>
    signIn(async () => {
      const data = new FormData();
      data.set('username', username);
      data.set('password', password);
      const request = { method: 'POST', url: LOGIN_PATH, data } as const;
      const accessToken = await readKey(requestInstance(request));
      return { accessToken, authType: KIT_AUTH_TYPES.BASIC, sessionIndex: undefined };
    });
  const onSuccessfulSSO = (result: SignOnResult) =>
    signIn(async () => {
      const { accessToken = null, isSAML, queryParams = '', sessionIndex } = result;
      const exchange = { url: `${OAUTH_PATH}?${queryParams}` };
      const key = isSAML ? null : await readKey(requestInstance(exchange));
      return { accessToken: key ?? accessToken, authType: findAuthType(result), sessionIndex };
    });
  const onFailedSSO = (error: unknown) => {
    console.error(error);
    dispatch({ type: 'LOGIN_FAILURE', payload: 'console.kit.refused' });
  };
  const logout = async () => {
    const farewell = requestInstance({ method: 'POST', url: LOGOUT_PATH });
    // Whoever leaves doesn't wait for the server: the next person could read on meanwhile.
    storedSession.remove();
    dispatch({ type: 'LOGOUT' });
    await farewell.catch(console.error);
  };

  const common = { ...shown, message, requestInstance, UNSAFE_accessToken: accessToken };
  if (status !== 'AUTHENTICATED') {
    return (
      <AuthContext value={{ ...common, login, onSuccessfulSSO, onFailedSSO }}>
        {hasProvider ? <KitSsoPanel /> : <KitLoginForm message={message} onSubmit={login} />}
      </AuthContext>
    );
  }
  // Without knowing who somebody is, nothing here can work.
  if (shown.message instanceof Error) throw shown.message;
  return <AuthContext value={{ ...common, logout }}>{children}</AuthContext>;
}

async function bootstrap(request: RequestInstance): Promise<KitBootstrap> {
  const { data } = await request<Partial<KitBootstrap> | null>({ url: BOOTSTRAP_PATH });
  if (data?.current_user) return data as KitBootstrap;
  throw new Error('The answer names nobody.');
}

async function readKey(answer: ReturnType<RequestInstance>): Promise<string | null> {
  const { data } = await answer;
  return (data as { readonly key?: string } | null)?.key ?? null;
}

function findAuthType({ isOAuth, isSAML }: SignOnResult): KitAuthType {
  if (isSAML) return KIT_AUTH_TYPES.SAML;
  return isOAuth ? KIT_AUTH_TYPES.OAUTH : KIT_AUTH_TYPES.BASIC;
}
