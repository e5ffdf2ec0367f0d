import type { StoredTip } from '#/agent/readStoredTip';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { createOnce } from '#/backend/http/createOnce';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import type { TenantLabel } from '#/core/tenant/records';

/** The company's own tips. Each is a record of its own texts. */
export const chatTipThunks = {
  /** However often it is tried, there is one under the key. */
  createTipLocalization:
    (key: string, tip: StoredTip): Command<Promise<TenantLabel>> =>
    async (dispatch, _getState, { APIcall }) => {
      const text = writeTip(tip);
      const call = {
        url: apiEndpoints.genPath('commons.localization'),
        token: true,
        preventShowError: true,
      };
      const created = await createOnce({
        url: call.url,
        data: { key },
        create: async () => {
          const data = { application: 'help_messages_home', key, language: 'en', text };
          return readRecord(await forChanges(APIcall).post<TenantLabel>({ ...call, data }));
        },
        find: async () => {
          const query = {
            qvr_filters: new FilterQueryBuilder().equalTo('key', key).asQueryString(),
          };
          return (await fetchList<TenantLabel>(APIcall, { ...call, query })).results[0];
        },
      });
      // More may have been written since the first try.
      return created.text === text
        ? created
        : dispatch(chatTipThunks.patchLocalizationText(created.id, tip));
    },

  patchLocalizationText:
    (localizationID: number, tip: StoredTip): Command<Promise<TenantLabel>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const text = writeTip(tip);
      const answer = await forChanges(APIcall).patch<TenantLabel>({
        url: apiEndpoints.genPath('commons.localization.instance', { localizationID }),
        data: { text },
        token: true,
        preventShowError: true,
      });
      return readChanged(APIcall, answer, { known: () => ({ id: localizationID }) });
    },

  /** The client tells of a failure. */
  deleteLocalization:
    (localizationID: number): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      await forChanges(APIcall).del({
        url: apiEndpoints.genPath('commons.localization.instance', { localizationID }),
        token: true,
      });
    },
};

function writeTip({ isActive, texts }: StoredTip): string {
  return JSON.stringify({ isActive, texts });
}
