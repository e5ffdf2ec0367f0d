/*
 * Keeps the keyboard's visibility and the push registration in the store, each action changing one
 * field. `mobileShell.deRegisterAPNS` reads the id from here.
 */
import { tableReducer } from '#/core/store/tableReducer';
import type { mobileShellActions } from './mobileShellActions';

export interface MobileShellState {
  readonly keyboardVisible: boolean;
  /** This device's push registration. */
  readonly registrationId: string | null;
}

/**
 * Merges this slice into the shared type, so that `getState().mobileShellState` type-checks; it
 * adds nothing at run time.
 */
declare module '#/core/store/rootState' {
  interface RootState {
    readonly mobileShellState: MobileShellState;
  }
}

/**
 * While the id is null, `deRegisterAPNS` rejects before it calls the server.
 */
const INITIAL: MobileShellState = { keyboardVisible: false, registrationId: null };

export const mobileShellStateReducer = tableReducer<MobileShellState, typeof mobileShellActions>(
  INITIAL,
  {
    MOBILE_SHELL_KEYBOARD_VISIBLE: (state) => {
      state.keyboardVisible = true;
    },
    MOBILE_SHELL_KEYBOARD_HIDDEN: (state) => {
      state.keyboardVisible = false;
    },
    MOBILE_SHELL_REGISTER_NOTIFICATIONS_SUCCESS: (state, action) => {
      state.registrationId = action.registrationId;
    },
  },
);
