/*
 * Keeps the `appVersion` slice: each version action is turned into field changes by the rule of
 * the same name. Identities pass through `toStoredIdentity` on their way in, also for the initial
 * state, so `clientId` and `systemId` are strings from the start.
 */
import { tableReducer } from '#/core/store/tableReducer';
import { toStoredIdentity } from './buildIdentity';
import type { versionActions } from './versionActions';

/** The builds that the page and the server run, and the versions of the shells' applications. */
export interface AppVersionState {
  readonly clientId: string;
  readonly systemId: string;
  readonly error: string | null;
  readonly isLoading: boolean;
  readonly loaded: boolean;
  readonly nativeDesktopVersion: string | null;
  readonly nativeMobileVersion: string | null;
}

/**
 * Merges the slice into the store's type. This has no effect at run time.
 */
declare module '#/core/store/rootState' {
  interface RootState {
    readonly appVersion: AppVersionState;
  }
}

const INITIAL: AppVersionState = {
  clientId: toStoredIdentity(null),
  systemId: toStoredIdentity(null),
  error: null,
  isLoading: false,
  loaded: false,
  nativeDesktopVersion: null,
  nativeMobileVersion: null,
};

export const appVersionReducer = tableReducer<AppVersionState, typeof versionActions>(INITIAL, {
  // `systemId` keeps its last value while the server is asked again; only `loaded` tells that it
  // is being renewed.
  SYSTEM_VERSION_START: (state) => {
    state.isLoading = true;
    state.loaded = false;
  },
  SYSTEM_VERSION_SUCCESS: (state, { systemId, isEncodeForced, environment }) => {
    state.isLoading = false;
    state.loaded = true;
    state.systemId = toStoredIdentity(systemId, isEncodeForced, environment);
  },
  // The last known `systemId` stays after a failure.
  SYSTEM_VERSION_FAIL: (state, action) => {
    state.error = action.error;
    state.isLoading = false;
    state.loaded = false;
  },
  CLIENT_VERSION: (state, { clientId, isEncodeForced, environment }) => {
    state.clientId = toStoredIdentity(clientId, isEncodeForced, environment);
  },
  NATIVE_MOBILE_VERSION: (state, action) => {
    state.nativeMobileVersion = action.version;
  },
  NATIVE_DESKTOP_VERSION: (state, action) => {
    state.nativeDesktopVersion = action.version;
  },
});
