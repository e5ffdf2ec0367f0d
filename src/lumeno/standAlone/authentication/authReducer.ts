import { KIT_AUTH_TYPES, type KitMessage, type KitSession } from './records';

export interface AuthState {
  readonly status: 'UNAUTHENTICATED' | 'AUTHENTICATED' | 'AUTH_ERROR';
  readonly message: KitMessage;
  /** Who is signed in: empty until the record is there, null when nobody is. */
  readonly profile: object | null;
  readonly session: KitSession;
  /** What else the server says at the start. */
  readonly [field: string]: unknown;
}

/** The server's answer at the start of a session. */
export interface KitBootstrap {
  readonly current_user: object;
  readonly [field: string]: unknown;
}

type AuthAction =
  | {
      readonly type: 'LOGIN_SUCCESS';
      readonly payload: { readonly profile: KitBootstrap; readonly session: Partial<KitSession> };
    }
  | { readonly type: 'LOGIN_FAILURE'; readonly payload: KitMessage }
  | { readonly type: 'FETCH_PROFILE_SUCCESS'; readonly payload: KitBootstrap }
  | { readonly type: 'FETCH_PROFILE_FAILURE'; readonly payload: Error }
  | { readonly type: 'LOGOUT' };

export function createAuthState(
  { accessToken, authType, sessionIndex }: Partial<KitSession>,
  hasProvider: boolean,
): AuthState {
  const usualType = hasProvider ? KIT_AUTH_TYPES.OAUTH : KIT_AUTH_TYPES.BASIC;
  return {
    status: accessToken ? 'AUTHENTICATED' : 'UNAUTHENTICATED',
    message: null,
    profile: {},
    session: { accessToken: accessToken || null, authType: authType ?? usualType, sessionIndex },
  };
}

export function authReducer(state: AuthState, action: AuthAction): AuthState {
  const { session } = state;
  switch (action.type) {
    case 'LOGIN_SUCCESS': {
      const { profile, session: next } = action.payload;
      return {
        ...state,
        ...profile,
        message: null,
        profile: { ...state.profile, ...profile.current_user },
        session: { ...session, ...next },
        status: 'AUTHENTICATED',
      };
    }
    case 'FETCH_PROFILE_SUCCESS':
      return {
        ...state,
        ...action.payload,
        message: null,
        profile: { ...action.payload.current_user },
        session,
        status: state.status,
      };
    case 'FETCH_PROFILE_FAILURE':
      return { ...state, message: action.payload, profile: null };
    case 'LOGIN_FAILURE':
      return { ...signOut(state), message: action.payload, status: 'AUTH_ERROR' };
    default:
      return signOut(state);
  }
}

/** Nothing of what the server has said about this person may be there for the next one. */
function signOut({ session }: AuthState): AuthState {
  return {
    message: null,
    profile: null,
    session: { ...session, accessToken: null },
    status: 'UNAUTHENTICATED',
  };
}
