import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import type { ApiClient } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { readSessionToken } from '#/backend/session/readSessionToken';
import type { Command } from '#/core/store/command';
import type { TenantLabel } from '#/core/tenant/records';
import { TENANT_CUSTOM_LABELS } from '#/i18n/tenantLabels';
import type { TenantLabelChange } from './records';
import { tenantActions } from './tenantActions';

export const tenantLabelThunks = {
  /** The company's own wordings; nothing without a signed-in person. The page says where this has failed. */
  loadTenantLabelConfiguration:
    (): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      if (!readSessionToken(getState())) return;
      dispatch(tenantActions.loadLabelConfigurationStart());
      const filter = new FilterQueryBuilder();
      for (const { key } of Object.values(TENANT_CUSTOM_LABELS)) filter.equalTo('key', key).or();
      try {
        const answer = await fetchList<TenantLabel>(forExtras(APIcall), {
          url: apiEndpoints.genPath('commons.localization'),
          query: { qvr_filters: filter.asQueryString() },
          token: true,
          preventShowError: true,
        });
        // Otherwise new records go behind old ones, which hold.
        for (const { key } of getState().tenant.localization.list) {
          dispatch(tenantActions.deleteTenantOneLabelConfigSuccess(key));
        }
        dispatch(tenantActions.loadLabelConfigurationSuccess(answer.results));
      } catch (error) {
        dispatch(tenantActions.loadLabelConfigurationFail());
        throw error;
      }
    },

  /** Saves changes one after another. Those before a failure stay saved, those after it aren't tried. */
  setTenantLabelConfiguration:
    (changes: readonly TenantLabelChange[]): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(tenantActions.setTenantLabelConfigStart());
      try {
        for (const change of changes) {
          const stored = getState().tenant.localization.list.find(({ key }) => key === change.key);
          if (!stored && (change.update || change.delete)) continue;
          const saved = await saveLabel(APIcall, change, stored);
          dispatch(
            saved
              ? tenantActions.setTenantOneLabelConfigSuccess(saved)
              : tenantActions.deleteTenantOneLabelConfigSuccess(change.key),
          );
        }
        dispatch(tenantActions.setTenantLabelConfigSuccess());
      } catch (error) {
        dispatch(tenantActions.setTenantLabelConfigFail());
        throw error;
      }
    },
};

/** Gives the label as the server stored it; nothing after a deletion. */
async function saveLabel(
  APIcall: ApiClient,
  { application, key, language, text, ...change }: TenantLabelChange,
  stored: TenantLabel | undefined,
): Promise<TenantLabel | undefined> {
  const data = { application, key, language, text };
  if (!stored || !(change.update || change.delete)) {
    const url = apiEndpoints.genPath('commons.localization');
    const answer = await forChanges(APIcall).post<TenantLabel>({ url, data, token: true });
    return readChanged(APIcall, answer, {
      find: async () => {
        const query = { qvr_filters: new FilterQueryBuilder().equalTo('key', key).asQueryString() };
        const call = { url, query, token: true, preventShowError: true };
        const { results } = await fetchList<TenantLabel>(APIcall, call);
        return results.find((label) => label.language === language);
      },
      changes: data,
    });
  }
  const url = apiEndpoints.genPath('commons.localization.instance', { localizationID: stored.id });
  if (change.delete) {
    await forChanges(APIcall).del({ url, token: true });
    return undefined;
  }
  const answer = await forChanges(APIcall).put<TenantLabel>({ url, data, token: true });
  return readChanged(APIcall, answer, { known: () => stored });
}
