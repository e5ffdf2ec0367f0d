import type { Middleware } from '@reduxjs/toolkit';
import { platformDetect } from '#/backend/shells/platformDetect';
import { validatePushUrl } from '#/backend/shells/validatePushUrl';
import { ACTION_TYPES } from '#/core/actionTypes';
import type { DesktopNotification, desktopShellActions } from '#/core/appUI/desktopShellActions';
import { appHistory } from '#/core/routes/appHistory';

type NotificationAction = ReturnType<typeof desktopShellActions.desktopNotification>;

/** Turns pushed notifications into the system's own. Only the desktop shell does so; elsewhere they change nothing. */
export const desktopNotificationMiddleware: Middleware = () => (next) => (action) => {
  if (!platformDetect.isDesktopShell() || !isNotification(action)) return next(action);
  showNotification(action.payload);
  return undefined;
};

function isNotification(action: unknown): action is NotificationAction {
  return (action as { type?: unknown }).type === ACTION_TYPES.DESKTOP_SHELL_NOTIFICATION;
}

function showNotification({ message, url }: DesktopNotification): void {
  const notification = new Notification('Tellwyn', { body: message });
  notification.addEventListener('click', () => {
    const { path } = validatePushUrl(url);
    if (!path) return;
    appHistory.push(path);
    window.desktopShell?.ipcSend('notification-clicked');
  });
}
