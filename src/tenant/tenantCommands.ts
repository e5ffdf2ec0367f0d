import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchList } from '#/backend/http/fetchList';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readList } from '#/backend/http/readList';
import { readSessionToken } from '#/backend/session/readSessionToken';
import { sessionActions } from '#/backend/session/sessionActions';
import { appStorage } from '#/backend/storage/appStorage';
import { deploymentSettings } from '#/core/deploymentSettings';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import type { Tenant } from '#/core/tenant/records';
import { normalizeTenant } from './normalizeTenant';
import type { TenantConfigValue, TenantDomain } from './records';
import { tenantActions } from './tenantActions';
import { tenantImageThunks } from './tenantImageCommands';
import { tenantLabelThunks } from './tenantLabelCommands';
import { tenantSettingsThunks } from './tenantSettingsCommands';
import type { TenantState } from './tenantState';

const DEFAULT_EXTENSIONS =
  'jpg,gif,jpeg,png,txt,doc,docx,xls,xlsx,ppt,pptx,numbers,keynote,pages,html,pdf,json';

const NOT_FOUND = 'Tenant not found';

/** Commands reject with the failure itself; the slice keeps what the server said about it. */
export const tenantThunks = {
  ...tenantImageThunks,
  ...tenantLabelThunks,
  ...tenantSettingsThunks,

  /** Asks which company the host belongs to. Load the record afterwards: this answer clears it. */
  checkTenantDomain:
    (): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(tenantActions.getTenantDomainStart());
      const domain = apiEndpoints.getDomain();
      const request = APIcall.get<ListAnswer<TenantDomain>>({
        url: apiEndpoints.genPath('qvrTenant.domain'),
        query: { domain },
        token: false,
        preventShowError: true,
        preventKickOut: true,
      });
      const outcome = await request
        .then(readList)
        .then(
          ({ results: [found] }) =>
            found
              ? tenantActions.getTenantDomainSuccess(found)
              : tenantActions.getTenantDomainFail(null),
          tenantActions.getTenantDomainFail,
        );
      // Another company was chosen meanwhile.
      if (domain !== apiEndpoints.getDomain()) return;
      const { entity } = getState().tenant;
      dispatch(outcome);
      dispatch(reloadLists(entity));
    },

  getTenant:
    (): Command<Promise<Tenant>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(tenantActions.getTenantStart());
      let results: readonly Tenant[];
      try {
        const answer = await fetchList<Tenant>(APIcall, {
          url: apiEndpoints.genPath('qvrTenant.tenants'),
          token: false,
          preventShowError: true,
          preventKickOut: true,
        });
        results = answer.results;
      } catch (error) {
        dispatch(tenantActions.getTenantFail(error));
        throw error;
      }
      const [received] = results;
      if (!received) {
        dispatch(tenantActions.getTenantFail(null));
        throw new Error(NOT_FOUND);
      }
      const tenant = normalizeTenant(received);
      dispatch(tenantActions.getTenantSuccess(tenant));
      return tenant;
    },

  /** Points the application at another company, chosen by name, and remembers its address for the shells. */
  changeTenant:
    (
      formValues: { readonly tenantName?: string } | null,
      tenantName = '',
    ): Command<Promise<Tenant>> =>
    async (dispatch) => {
      const name = (formValues ? (formValues.tenantName ?? '').toLowerCase() : tenantName).trim();
      try {
        // Any other sign would lead to a host outside the company domain.
        if (!/^[\w-]+(\.[\w-]+)*$/.test(name)) throw new Error(NOT_FOUND);
        const domain = deploymentSettings.tenantLookupDomain;
        apiEndpoints.setDomainResolution(`https://${name}${domain ? `.${domain}` : ''}`);
        const tenant = await dispatch(tenantThunks.getTenant());
        appStorage.put('TENANT_URL', tenant.url);
        await dispatch(tenantThunks.getTenantImages());
        return tenant;
      } catch (error) {
        dispatch(tenantActions.changeTenantNotFound(NOT_FOUND));
        throw error;
      }
    },

  clearTenant: (): Command<Promise<void>> => async (dispatch) => {
    dispatch(tenantActions.clearTenant());
    dispatch(sessionActions.clearSession());
  },

  /** Which files may be attached. */
  getAllowedExtensions:
    (): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(tenantActions.loadAllowedExtensionStart());
      try {
        const filter = new FilterQueryBuilder().equalTo('key', 'attachments.allowed_extensions');
        const answer = await forExtras(APIcall).get<ListAnswer<TenantConfigValue>>({
          url: apiEndpoints.genPath('qvrConfig'),
          query: { qvr_filters: filter.asQueryString() },
          token: true,
        });
        const value = readList(answer).results[0]?.value ?? DEFAULT_EXTENSIONS;
        dispatch(tenantActions.loadAllowedExtensionSuccess(String(value)));
      } catch (error) {
        dispatch(tenantActions.loadAllowedExtensionFail());
        throw error;
      }
    },

  /** The names of the company's role groups; nothing without a signed-in person. */
  getTenantUserGroupPermissions:
    (): Command<Promise<Readonly<Record<string, string>> | undefined>> =>
    async (dispatch, getState, { APIcall }) => {
      if (!readSessionToken(getState())) return undefined;
      dispatch(tenantActions.loadUserGroupsStart());
      try {
        const list = await fetchWholeList<{ readonly name: string }>(forExtras(APIcall), {
          url: apiEndpoints.genPath('qvrRbac.group'),
          query: { all: 'no', brief: 'yes' },
          token: true,
        });
        if (list === 'dropped') return undefined;
        const groups = Object.fromEntries(list.map(({ name }) => [name, name]));
        dispatch(tenantActions.loadUserGroupsSuccess(groups));
        return groups;
      } catch (error) {
        dispatch(tenantActions.loadUserGroupsFail());
        throw error;
      }
    },

  uploadTenantFile:
    (file: File): Command<Promise<unknown>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(tenantActions.uploadFileStart());
      const data = new FormData();
      data.append('file', file);
      data.append('file_location', 'AWSTF');
      data.append('file_path', 'training');
      try {
        const url = apiEndpoints.genPath('qvrTenantFiles');
        const { body } = await forChanges(APIcall).post({ url, data, token: true });
        dispatch(tenantActions.uploadFileSuccess());
        return body;
      } catch (error) {
        dispatch(tenantActions.uploadFileFail());
        throw error;
      }
    },
};

/** Loads again what the start had loaded, where the answer about the company's domain or record has emptied it. */
export function reloadLists({
  allowedExtensions,
  groupPermissions,
}: Pick<TenantState['entity'], 'allowedExtensions' | 'groupPermissions'>): Command {
  return (dispatch) => {
    const loads = [
      allowedExtensions.length > 0 && tenantThunks.getAllowedExtensions(),
      Object.keys(groupPermissions).length > 0 && tenantThunks.getTenantUserGroupPermissions(),
    ];
    for (const load of loads) if (load) dispatch<Promise<unknown>>(load).catch(passOver);
  };
}
