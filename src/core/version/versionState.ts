import type { ActionOf } from '#/core/store/tableReducer';
import { tableReducer } from '#/core/store/tableReducer';
import type { versionActions } from './versionActions';

export interface AppVersionState {
  readonly systemId: string;
  readonly error: unknown;
  readonly isLoading: boolean;
  readonly loaded: boolean;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly appVersion: AppVersionState;
  }
}

const INITIAL: AppVersionState = {
  systemId: btoa('local'),
  error: null,
  isLoading: false,
  loaded: false,
};

export const appVersionReducer = tableReducer<AppVersionState>(INITIAL, {
  SYSTEM_VERSION_START: (state) => {
    state.isLoading = true;
    state.loaded = false;
  },
  SYSTEM_VERSION_SUCCESS: (state, action: ActionOf<typeof versionActions.systemVersionSuccess>) => {
    state.isLoading = false;
    state.loaded = true;
    state.systemId = btoa(action.systemId || 'local');
  },
  SYSTEM_VERSION_FAIL: (state, action: ActionOf<typeof versionActions.systemVersionFail>) => {
    state.error = action.error;
    state.isLoading = false;
    state.loaded = false;
  },
});
