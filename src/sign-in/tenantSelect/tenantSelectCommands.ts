import { apiEndpoints, findBaseAddress } from '#/backend/endpoints/apiEndpoints';
import { signInThunks } from '#/backend/session/signInCommands';
import { desktopBridge } from '#/backend/shells/desktopBridge';
import { platformDetect } from '#/backend/shells/platformDetect';
import { HANDOVER_KEYS } from '#/backend/storage/storageKeys';
import { webStorage } from '#/backend/storage/webStorage';
import { appHistory } from '#/core/routes/appHistory';
import { appRoutes } from '#/core/routes/appRoutes';
import type { Command } from '#/core/store/command';
import { joinRunning, waitUntilDone } from '#/core/store/runningWork';
import type { Tenant } from '#/core/tenant/records';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import { tenantActions } from '#/tenant/tenantActions';
import { tenantThunks } from '#/tenant/tenantCommands';

const CHOICE = 'tenant';

export const tenantSelectThunks = {
  /** Goes on to the company's sign-in. The store says what is wrong when there is no such company. */
  selectTenant:
    (tenantName: string): Command<Promise<void>> =>
    async (dispatch) => {
      const choose = () => dispatch(enterTenant({ tenantName }));
      const tenant = await joinRunning(CHOICE, choose);
      desktopBridge.setTenantUpdateServer(tenant);
      if (platformDetect.isMobileShell() || platformDetect.isDesktopShell()) {
        appHistory.push(appRoutes.genPath('login'));
      } else {
        window.location.assign(apiEndpoints.getApiServer());
      }
    },

  /** Whoever goes back without a company signs in to the one of before, and not to a name that was mistyped. */
  keepTenant: (): Command<Promise<void>> => async (dispatch, getState) => {
    await waitUntilDone(CHOICE);
    if (getTenantRecord(getState())) return;
    apiEndpoints.setDomainResolution(findBaseAddress());
    await dispatch(tenantThunks.checkTenantDomain());
  },

  /** The desktop shell may have signed somebody in already, and left company and token in web storage. */
  takeOverSignIn: (): Command<Promise<void>> => async (dispatch) => {
    const tenantName = webStorage.getItem(HANDOVER_KEYS.tenantName);
    if (!platformDetect.isDesktopShell() || !tenantName) return;
    await dispatch(enterTenant(null, tenantName));
    webStorage.removeItem(HANDOVER_KEYS.tenantName);
    const token = webStorage.getItem(HANDOVER_KEYS.authToken);
    if (token) {
      await dispatch(signInThunks.startSessionWithToken(token));
      webStorage.removeItem(HANDOVER_KEYS.authToken);
    }
    appHistory.replace(appRoutes.genPath(token ? 'app.toDo' : 'login'));
  },
};

/** Also asks for the company's domain, whose addresses open inside. That answer takes the record away. */
function enterTenant(
  ...choice: Parameters<typeof tenantThunks.changeTenant>
): Command<Promise<Tenant>> {
  return async (dispatch, getState) => {
    const tenant = await dispatch(tenantThunks.changeTenant(...choice));
    await dispatch(tenantThunks.checkTenantDomain());
    if (!getTenantRecord(getState())) dispatch(tenantActions.getTenantSuccess(tenant));
    return tenant;
  };
}
