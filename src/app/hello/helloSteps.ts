import type { UserSettings } from '#/backend/session/bootstrapCommands';
import { desktopBridge } from '#/backend/shells/desktopBridge';
import { mobileShell } from '#/backend/shells/mobileShell';
import { platformDetect } from '#/backend/shells/platformDetect';
import { wsActions } from '#/backend/socket/wsActions';
import { unreadThunks } from '#/chat/unreadCommands';
import type { Command } from '#/core/store/command';
import { versionThunks } from '#/core/version/versionCommands';
import { feedThunks } from '#/feed/feedCommands';
import { tenantThunks } from '#/tenant/tenantCommands';
import { compatibilityThunks } from './compatibilityCommands';
import { followShellKeyboard } from './followShellKeyboard';
import { trackingActions } from './trackingCommands';

/** One thing that the application does as soon as it knows who is signed in. */
export type HelloStep = (settings: UserSettings) => Command<unknown> | { readonly type: string };

/**
 * The start of the signed-in application, in this order; no step waits for the one before, and none that fails
 * holds up the others. A feature that has something to load at the start adds its line here.
 */
export const HOME_STEPS: readonly HelloStep[] = [
  wsActions.connect,
  ({ homeFeed_filters: saved }) => feedThunks.setInitialHomeFilters(saved),
  tenantThunks.getAllowedExtensions,
  tenantThunks.loadTenantLabelConfiguration,
  () => unreadThunks.refreshUnreadTotals(),
  () => versionThunks.getClientVersion(),
  // A shell asks about the build that it has just read.
  () => compatibilityThunks.checkCompatibility(),
  // Its reports name the build that runs.
  trackingActions.startTracking,
  () => versionThunks.getVersion(true),
  startMobileServices,
  startDesktopServices,
];

/** The administration console runs without the socket. */
export const ADMIN_STEPS: readonly HelloStep[] = [
  trackingActions.startTracking,
  tenantThunks.getTenantUserGroupPermissions,
  tenantThunks.getAllowedExtensions,
  wsActions.disconnect,
];

function startMobileServices(): Command<Promise<void>> {
  return async (dispatch) => {
    if (!platformDetect.isMobileShell()) return;
    followShellKeyboard();
    dispatch(mobileShell.initPushNotifications());
    dispatch(mobileShell.setDeepLinkListener());
    await Promise.all([
      dispatch(mobileShell.lockScreenRotation()),
      dispatch(mobileShell.retrieveAppVersion()),
    ]);
  };
}

function startDesktopServices(): Command<Promise<void>> {
  return async (dispatch) => {
    if (!platformDetect.isDesktopShell()) return;
    dispatch(desktopBridge.retrieveAppVersion());
    await dispatch(desktopBridge.registerClientNotification());
  };
}
