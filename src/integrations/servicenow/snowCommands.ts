import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { describeFailure } from '#/backend/http/describeFailure';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forChanges } from '#/backend/http/forChanges';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import { getFormValues } from '#/core/forms/formSelectors';
import type { Command } from '#/core/store/command';
import { readShaped } from '../readShaped';
import type { TableRecord } from '../records';
import type {
  SnowConnectionStatus,
  SnowCredentials,
  SnowMapChoice,
  SnowWorkflowMap,
} from './records';
import { snowActions } from './snowActions';

/** Holds the credentials while they are edited. */
export const SNOW_FORM = 'SnowConnection';

/** Whoever calls says why it has failed. */
const QUIETLY = { token: true, preventShowError: true } as const;

/** The connected service desk. Our server keeps the connection, and asks there for us. */
export const snowThunks = {
  getSnowCredentials: (): Command<Promise<SnowCredentials>> =>
    followCredentials(async (_dispatch, _getState, { APIcall }) => {
      const answer = await APIcall.get<SnowCredentials>({ url: getCredentialUrl(), ...QUIETLY });
      return readShaped(answer, CREDENTIALS);
    }),

  /** Saves what stands in the form. A password that nobody has changed stays where it is. */
  postSnowCredentials: (): Command<Promise<SnowCredentials>> =>
    followCredentials(async (_dispatch, getState, { APIcall }) => {
      const { url, username, password } = getFormValues(getState(), SNOW_FORM);
      const { password: stored = '' } = getState().integration.snowCredentials;
      const data = { url, username, ...(password !== stored && { password }) };
      const call = { url: getCredentialUrl(), data, ...QUIETLY };
      const answer = await forChanges(APIcall).post<SnowCredentials>(call);
      const known = () => getState().integration.snowCredentials;
      const body = await readChanged(APIcall, answer, { key: 'url', known, changes: data });
      return readShaped({ body }, CREDENTIALS);
    }),

  /** Tests what is saved, whatever stands in the form. */
  getSnowConnectionStatus:
    (): Command<Promise<SnowConnectionStatus>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(snowActions.loadSnowConnectionStatusStart());
      try {
        const url = apiEndpoints.genPath('qvrIntegration.integrations.snowIntegration.status');
        const answer = await forChanges(APIcall).post<SnowConnectionStatus>({ url, ...QUIETLY });
        const status = readRecord(answer, 'URL_IS_VALID');
        dispatch(snowActions.loadSnowConnectionStatusSuccess(status));
        return status;
      } catch (error) {
        dispatch(snowActions.loadSnowConnectionStatusFail(describeFailure(error)));
        throw error;
      }
    },

  /** Looks for categories over there: by a word, or the one with this id. After a failure the flag stays on. */
  loadSnowCategories:
    (keyword = '', sysId = ''): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(snowActions.loadSnowCategoriesStart());
      const answer = await APIcall.post<{ readonly records: readonly TableRecord[] }>({
        url: apiEndpoints.genPath('serviceNowIntegration.custom.search'),
        data: {
          table_name: 'sc_category',
          ...(keyword ? { keyword } : sysId && { encoded_query: `sys_id=${sysId}` }),
        },
        token: true,
        // Nobody has asked for a single one: it is only to get its name.
        preventShowError: !keyword && sysId !== '',
      });
      dispatch(snowActions.loadSnowCategoriesSuccess(readRecord(answer, 'records').records));
    },

  /** After a failure the flag stays on: nobody knows which maps there are. */
  loadServicenowWorkflowMaps:
    (): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(snowActions.loadServicenowWorkflowMapsStart());
      const url = getMapsUrl();
      const maps = await fetchWholeList<SnowWorkflowMap>(APIcall, { url, ...QUIETLY });
      if (maps !== 'dropped') dispatch(snowActions.loadServicenowWorkflowMapsSuccess(maps));
    },

  /** What is ordered from one of our categories takes this way over there. An incomplete choice ends the one it had. */
  saveServicenowWorkflowMap:
    (categoryId: number, choice: Partial<SnowMapChoice> = {}): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      const client = forChanges(APIcall);
      const { snWorkflowMap: maps } = getState().integration;
      const stored = maps.find((map) => map.catalog_category === categoryId);
      const url = stored
        ? apiEndpoints.genPath('serviceNowIntegration.defaultWorkflowMap.instance', {
            mapID: stored.id,
          })
        : getMapsUrl();
      if (choice.default_product && choice.snow_category_id) {
        const answer = stored
          ? await client.patch<SnowWorkflowMap>({ url, data: { ...choice }, ...QUIETLY })
          : await client.post<SnowWorkflowMap>({
              url,
              data: { catalog_category: categoryId, ...choice },
              ...QUIETLY,
            });
        const find = async () => {
          const all = await fetchWholeList<SnowWorkflowMap>(APIcall, {
            url: getMapsUrl(),
            ...QUIETLY,
          });
          if (all === 'dropped') return undefined;
          return all.find((map) => map.catalog_category === categoryId);
        };
        const map = await readChanged(APIcall, answer, { find, known: () => stored });
        if (map.id !== undefined) dispatch(snowActions.saveServicenowWorkflowMapSuccess(map));
      } else if (stored) {
        await client.del({ url, ...QUIETLY });
        dispatch(snowActions.deleteServicenowWorkflowMapSuccess(categoryId));
      }
    },
};

const getMapsUrl = () => apiEndpoints.genPath('serviceNowIntegration.defaultWorkflowMap');

const getCredentialUrl = () =>
  apiEndpoints.genPath('qvrIntegration.integrations.snowIntegration.setCredential');

function followCredentials(
  ask: Command<Promise<SnowCredentials>>,
): Command<Promise<SnowCredentials>> {
  return async (dispatch) => {
    dispatch(snowActions.loadSnowCredentialsStart());
    try {
      const stored = await dispatch(ask);
      dispatch(snowActions.loadSnowCredentialsSuccess(stored));
      return stored;
    } catch (error) {
      dispatch(snowActions.loadSnowCredentialsFail(describeFailure(error)));
      throw error;
    }
  };
}

const CREDENTIALS = { url: 'text', username: 'text', password: 'text' } as const;
