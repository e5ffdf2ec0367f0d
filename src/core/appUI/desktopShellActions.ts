import { ACTION_TYPES } from '#/core/actionTypes';

export interface DesktopNotification {
  readonly message: string;
  /** A card's link, opened when the notification is clicked. */
  readonly url?: string;
}

/** What the desktop shell reports, and what it is asked to show. */
export const desktopShellActions = {
  updateNotAvailable: () => ({ type: ACTION_TYPES.DESKTOP_SHELL_UPDATE_NOT_AVAILABLE }),
  updateAvailable: () => ({ type: ACTION_TYPES.DESKTOP_SHELL_UPDATE_AVAILABLE }),
  desktopNotification: (payload: DesktopNotification) => ({
    type: ACTION_TYPES.DESKTOP_SHELL_NOTIFICATION,
    payload,
  }),
};
