import { APIcall } from '#/backend/apiClient';
import { platformDetect } from '#/backend/shells/platformDetect';
import { registerFrameHandler } from '#/backend/socket/frameHandlers';
import { desktopShellActions } from '#/core/appUI/desktopShellActions';
import { askForReload } from '#/core/version/askForReload';
import { missingParts } from '#/core/version/missingParts';
import { downloadUpstreamIndex } from '#/core/version/updateCheck';
import { followUnread } from '#/chat/unreadFollowers';
import { createAppStore } from './createAppStore';

/** The page's one store. */
export const appStore = createAppStore({ APIcall });

APIcall.setStore(appStore);
registerFrameHandler('tenant.update', downloadUpstreamIndex);
followUnread();
missingParts.follow(() => appStore.dispatch(askForReload()));

if (platformDetect.isDesktopShell()) {
  window.desktopShell?.ipcOn('update-not-available', (_event, details) => {
    console.warn('Desktop Update not available', details);
    appStore.dispatch(desktopShellActions.updateNotAvailable());
  });
  window.desktopShell?.ipcOn('log-message', (_event, message) => console.warn(message));
}
