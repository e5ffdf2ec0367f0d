import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { signInThunks } from '#/backend/session/signInCommands';
import { desktopBridge } from '#/backend/shells/desktopBridge';
import { platformDetect } from '#/backend/shells/platformDetect';
import { HANDOVER_KEYS } from '#/backend/storage/storageKeys';
import { webStorage } from '#/backend/storage/webStorage';
import { appHistory } from '#/core/routes/appHistory';
import { appRoutes } from '#/core/routes/appRoutes';
import type { Command } from '#/core/store/command';
import { tenantThunks } from '#/tenant/tenantCommands';

export const tenantSelectThunks = {
  /** Goes on to the company's sign-in. The store says what is wrong when there is no such company. */
  selectTenant:
    (tenantName: string): Command<Promise<void>> =>
    async (dispatch) => {
      const tenant = await dispatch(tenantThunks.changeTenant({ tenantName }));
      desktopBridge.setTenantUpdateServer(tenant);
      if (platformDetect.isMobileShell() || platformDetect.isDesktopShell()) {
        appHistory.push(appRoutes.genPath('login'));
      } else {
        window.location.assign(apiEndpoints.getApiServer());
      }
    },

  /** The desktop shell may have signed somebody in already, and left company and token in web storage. */
  takeOverSignIn: (): Command<Promise<void>> => async (dispatch) => {
    const tenantName = webStorage.getItem(HANDOVER_KEYS.tenantName);
    if (!platformDetect.isDesktopShell() || !tenantName) return;
    await dispatch(tenantThunks.changeTenant(null, tenantName));
    webStorage.removeItem(HANDOVER_KEYS.tenantName);
    const token = webStorage.getItem(HANDOVER_KEYS.authToken);
    if (token) {
      await dispatch(signInThunks.startSessionWithToken(token));
      webStorage.removeItem(HANDOVER_KEYS.authToken);
    }
    appHistory.replace(appRoutes.genPath(token ? 'app.toDo' : 'login'));
  },
};
