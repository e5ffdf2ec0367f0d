/*
 * Holds the toasts on show: a new one joins at the end, and one leaves by its key. The module also
 * adds its own slice to the type of the root state.
 */
import { tableReducer } from '#/core/store/tableReducer';
import type { ToastRecord } from './records';
import type { toastActions } from './toastActions';

/** The notices shown at the moment, in the order in which they were raised. */
export type ToastNotificationsState = readonly ToastRecord[];

declare module '#/core/store/rootState' {
  interface RootState {
    readonly toastNotifications: ToastNotificationsState;
  }
}

export const toastNotificationsReducer = tableReducer<ToastNotificationsState, typeof toastActions>(
  [],
  {
    ADD_TOAST_NOTIFICATION: (toasts, { toast }) => {
      toasts.push(toast);
    },
    REMOVE_TOAST_NOTIFICATION: (toasts, { toastID }) => {
      const position = toasts.findIndex(({ key }) => key === toastID);
      // An unknown key gives -1, and splice(-1, 1) would take away the last toast instead.
      if (position >= 0) toasts.splice(position, 1);
    },
  },
);
