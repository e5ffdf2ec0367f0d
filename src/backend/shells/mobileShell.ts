import { colord } from 'colord';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { deploymentSettings } from '#/core/deploymentSettings';
import { appHistory } from '#/core/routes/appHistory';
import type { Command } from '#/core/store/command';
import { getTenantBrandColors } from '#/core/tenant/tenantSelectors';
import { versionActions } from '#/core/version/versionActions';
import { mobileShellActions } from './mobileShellActions';
import { platformDetect } from './platformDetect';
import type { PushNotification } from './shellGlobals';
import { validatePushUrl } from './validatePushUrl';

/** From here on a screen counts as a tablet's, which is held upright. */
const SQUARE_SCREEN = 0.68;

/** The push service may report the same registration several times in one page life. */
let isRegistered = false;

/** What the mobile shell does beside the page. Where the shell or one of its services is missing, nothing happens. */
export const mobileShell = {
  initPushNotifications: (): Command => (dispatch) => {
    const push = window.mobileShell?.push;
    if (!push) return;
    try {
      const channel = push.init({
        android: { icon: 'statusbar', senderID: deploymentSettings.pushSenderId ?? '' },
        ios: { alert: 'true', badge: 'true', sound: 'true' },
      });
      channel.on('registration', ({ registrationId }) => {
        if (isRegistered) {
          // Acting for a colleague starts the store anew, and the sign-out needs the id.
          dispatch(mobileShellActions.registerNotificationsSuccess(registrationId));
          return;
        }
        isRegistered = true;
        void dispatch(mobileShell.registerAPNS(registrationId));
      });
      channel.on('notification', openNotification);
      channel.on('error', ({ message }) => console.error(message));
    } catch (error) {
      console.error(error);
    }
  },

  /** Has the server send this device's notifications. A failure is silent: the person can do nothing about it. */
  registerAPNS:
    (registrationId: string): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      const isIOS = platformDetect.isIOSApp();
      const device = { active: true, name: 'whatever', registration_id: registrationId };
      try {
        await forChanges(APIcall).post({
          url: apiEndpoints.genPath(isIOS ? 'qvrUser.device.apns' : 'qvrUser.device.gcm'),
          data: isIOS ? { ...device, device_id: null } : { ...device, cloud_message_type: 'FCM' },
          token: true,
          preventShowError: true,
        });
        dispatch(mobileShellActions.registerNotificationsSuccess(registrationId));
      } catch {
        // Without notifications everything else still works.
      }
    },

  deRegisterAPNS:
    (): Command<Promise<void>> =>
    async (_dispatch, getState, { APIcall }) => {
      const registrationID = getState().mobileShellState.registrationId;
      if (!registrationID) throw new Error('No registration id');
      const key = platformDetect.isIOSApp()
        ? 'qvrUser.device.apns.instance'
        : 'qvrUser.device.gcm.instance';
      await forChanges(APIcall).del({
        url: apiEndpoints.genPath(key, { registrationID }),
        token: true,
        preventShowError: true,
      });
      isRegistered = false;
    },

  lockScreenRotation: (): Command<Promise<void>> => async () => {
    const screen = window.mobileShell?.screen;
    if (!screen) return;
    const { width, height } = await screen.getSize();
    const isLocked = platformDetect.isIOSApp()
      ? !platformDetect.isIpad()
      : Math.min(width, height) / Math.max(width, height) >= SQUARE_SCREEN;
    if (isLocked) screen.lockOrientation('portrait');
  },

  /** Keeps the clock and the battery readable above the company's header colour. */
  setStatusBarColor: (): Command => (_dispatch, getState) => {
    const header = colord(getTenantBrandColors(getState()).tenantHeaderColor ?? '');
    const isDark = header.isValid() && header.isDark();
    const statusBar = window.mobileShell?.statusBar;
    if (isDark) statusBar?.styleBlackTranslucent();
    else statusBar?.styleDefault();
  },

  retrieveAppVersion: (): Command<Promise<void>> => async (dispatch) => {
    const version = await window.mobileShell?.appVersion?.getVersionNumber();
    if (version) dispatch(versionActions.setNativeMobileVersion(version));
  },

  /** Links to the company's address open in the application. */
  setDeepLinkListener: (): Command => () => {
    console.log('Setting deeplinks');
    window.mobileShell?.universalLinks?.subscribe('launchedAppFromDeepLink', ({ url }) => {
      console.log('Did launch application from the link: ', url);
      const domain = deploymentSettings.tenantLookupDomain;
      const path = domain && url.split(domain)[1];
      if (path) appHistory.replace(path);
    });
  },
};

function openNotification(notification: PushNotification): void {
  console.log('notification data:', JSON.stringify(notification, null, 4));
  const { foreground, url, data } = notification.additionalData ?? {};
  const { path } = validatePushUrl((platformDetect.isIOSApp() && data?.url) || url);
  // Somebody who is reading stays where they are.
  if (path && !foreground) appHistory.push(path);
}
