import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import type { Command } from '#/core/store/command';
import type { Tenant } from '#/core/tenant/records';
import { versionActions } from '#/core/version/versionActions';
import { platformDetect } from './platformDetect';

/** What the application says to the desktop shell. In every other setting nothing happens. */
export const desktopBridge = {
  /** Asks the server to send this computer's notifications. Rejects with the failure. */
  registerClientNotification:
    (): Command<Promise<unknown>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const { body } = await forChanges(APIcall).post({
        url: apiEndpoints.genPath('qvrNotification.desktopRegistration'),
        data: { active: true, registration_id: getRegistrationId() },
        token: true,
        preventShowError: true,
      });
      console.warn('Desktop notification succesfully registered', body);
      return body;
    },

  deRegisterClientNotification:
    (): Command<Promise<unknown>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const { body } = await forChanges(APIcall).del({
        url: apiEndpoints.genPath('qvrNotification.desktopRegistration.pk', {
          pk: getRegistrationId(),
        }),
        token: true,
        preventShowError: true,
      });
      console.warn('Desktop notification succesfully de-registered', body);
      return body;
    },

  retrieveAppVersion: (): Command => (dispatch) => {
    const bridge = getBridge();
    if (bridge) dispatch(versionActions.setNativeDesktopVersion(bridge.getAppVersion()));
  },

  forceCheckUpdate: (): void => getBridge()?.ipcSend('check-for-updates'),

  /** Where the company keeps the shell's updates; null leaves that to the shell. */
  setTenantUpdateServer: (tenant: Tenant): void =>
    getBridge()?.ipcSend(
      'set-update-server',
      tenant.ui_config?.desktopApp?.updateServerUrl ?? null,
    ),

  tellWindowIsOnline: (): void => getBridge()?.ipcSend('window-online'),
};

function getBridge() {
  return platformDetect.isDesktopShell() ? window.desktopShell : undefined;
}

/** The same computer, system and shell always give the same id, so that both calls mean one record. */
function getRegistrationId(): string {
  const bridge = window.desktopShell;
  if (!bridge) throw new Error('The desktop shell is missing.');
  const names = bridge.getOSPlatform() + bridge.getOSHostName() + bridge.getAppName();
  return btoa(String.fromCharCode(...new TextEncoder().encode(names)));
}
