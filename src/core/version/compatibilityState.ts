import { tableReducer } from '#/core/store/tableReducer';
import type { compatibilityActions, CompatibilityVerdict } from './compatibilityActions';

/** Whether the server still works with this client, and whether the desktop shell knows a newer one. */
export interface CompatibilityCheckState extends CompatibilityVerdict {
  readonly desktopUpdateNotAvailable: boolean;
  readonly error: unknown;
  readonly isLoading: boolean;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly compatibilityCheck: CompatibilityCheckState;
  }
}

const INITIAL: CompatibilityCheckState = {
  backend: {},
  clients: {},
  compatible: '',
  desktopUpdateNotAvailable: false,
  error: null,
  isLoading: false,
};

export const compatibilityCheckReducer = tableReducer<
  CompatibilityCheckState,
  typeof compatibilityActions
>(INITIAL, {
  COMPATIBILITY_CHECK_START: (state) => {
    state.isLoading = true;
  },
  COMPATIBILITY_CHECK_SUCCESS: (state, { backend, clients, compatible }) => ({
    ...state,
    isLoading: false,
    backend,
    clients,
    compatible,
  }),
  COMPATIBILITY_CHECK_ERROR: (state, action) => {
    state.isLoading = false;
    state.error = action.error;
  },
  COMPATIBILITY_FORCE_COMPATIBLE_STATUS: (state, action: { compatible: string }) => {
    state.compatible = action.compatible;
  },
  DESKTOP_SHELL_UPDATE_NOT_AVAILABLE: (state) => {
    state.desktopUpdateNotAvailable = true;
  },
  DESKTOP_SHELL_UPDATE_AVAILABLE: (state) => {
    state.desktopUpdateNotAvailable = false;
  },
});
