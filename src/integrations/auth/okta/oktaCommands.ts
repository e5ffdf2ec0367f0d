import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { createOnce } from '#/backend/http/createOnce';
import { forChanges } from '#/backend/http/forChanges';
import type { ListAnswer } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { readList } from '#/backend/http/readList';
import { readRecord } from '#/backend/http/readRecord';
import type { FormValues } from '#/core/forms/formRecord';
import type { Command } from '#/core/store/command';
import { createUuid } from '#/core/utilities/createUuid';
import { AUTH_BACKEND_TYPES } from '../../records';
import { authActions } from '../authActions';
import { authThunks, findMethod } from '../authCommands';
import type { AuthBackend, OktaTenant } from '../records';
import { findFirstOrdering } from '../sortMethods';

const isOkta = (backend: AuthBackend) => backend.auth_backend === AUTH_BACKEND_TYPES.OKTA;

export interface OktaFields {
  readonly base_url: string;
  readonly api_key: string;
  readonly enable_saml: boolean;
}

/** Who asks says why it has failed. */
export const oktaThunks = {
  /** An empty record where the company has none. */
  getOktaAccount:
    (): Command<Promise<Partial<AuthBackend>>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(authActions.oktaAccountLoadStart());
      try {
        const answer = await APIcall.get<ListAnswer<AuthBackend>>({
          url: apiEndpoints.genPath('authentication.authBackend'),
          query: { qvr_filters: `auth_backend__EQ=${AUTH_BACKEND_TYPES.OKTA}` },
          token: true,
          preventShowError: true,
        });
        const account = readList(answer).results.find(isOkta) ?? {};
        dispatch(authActions.oktaAccountLoadSuccess(account));
        return account;
      } catch (error) {
        dispatch(authActions.oktaAccountLoadFail(error));
        throw error;
      }
    },

  /** Changes the account, or links it. A key that is the stored one stays here. */
  saveOktaAccount:
    ({ api_key, base_url, enable_saml }: OktaFields): Command<Promise<AuthBackend | 'dropped'>> =>
    async (dispatch, getState, { APIcall }) => {
      let account: Partial<AuthBackend> | undefined = getState().integration.oktaAccount;
      let ordering = 1;
      if (!account.url) {
        // It may be there: by a colleague, or by a first try whose answer was lost.
        const methods = await dispatch(authThunks.getAuthBackends());
        if (methods === 'dropped') return methods;
        account = methods.find(isOkta);
        ordering = findFirstOrdering(methods);
      }
      const data = {
        base_url,
        enable_saml,
        ...(api_key && api_key !== account?.api_key && { api_key }),
      };
      const common = { token: true, preventShowError: true };
      dispatch(authActions.oktaAccountSaveStart());
      try {
        const answer = account?.url
          ? await forChanges(APIcall).patch<AuthBackend>({ ...common, url: account.url, data })
          : await forChanges(APIcall).post<AuthBackend>({
              ...common,
              url: apiEndpoints.genPath('authentication.authBackend'),
              data: {
                ...data,
                name: 'Okta Integration',
                auth_backend: AUTH_BACKEND_TYPES.OKTA,
                ordering,
              },
            });
        const saved = await readChanged(APIcall, answer, {
          find: () => dispatch(findMethod(AUTH_BACKEND_TYPES.OKTA)),
          known: () => account,
        });
        dispatch(authActions.oktaAccountLoadSuccess(saved));
        return saved;
      } catch (error) {
        dispatch(authActions.oktaAccountLoadFail(error));
        throw error;
      }
    },

  /** Has an organisation opened at Okta for the company. */
  setOktaTenant: (data: FormValues) =>
    keepTenant(async (dispatch, _getState, { APIcall }) => {
      const { company_name, okta_subdomain } = data;
      const tenant = await createOnce({
        url: getTenantCall().url,
        data: { company_name, okta_subdomain, version: getVersion(data) },
        create: async () =>
          readRecord(await forChanges(APIcall).post<OktaTenant>({ ...getTenantCall(), data })),
        find: async (isOurs) => (await dispatch(listTenants)).results.find(isOurs),
      });
      return { tenant, answer: tenant };
    }),

  /** The newest of them. */
  loadOktaTenant: () =>
    keepTenant(async (dispatch) => {
      const answer = await dispatch(listTenants);
      return { tenant: answer.results.at(-1) ?? {}, answer };
    }),
};

/** Stands for all that a form holds: its secrets aren't remembered, but whoever corrects one doesn't send the same again. */
function getVersion(values: FormValues): string {
  const version = versions.get(values) ?? createUuid();
  versions.set(values, version);
  return version;
}

const versions = new WeakMap<FormValues, string>();

const getTenantCall = () => ({
  url: apiEndpoints.genPath('authentication.oktaTenant'),
  token: true,
  preventShowError: true,
});

const listTenants: Command<Promise<ListAnswer<OktaTenant>>> = async (_dispatch, _getState, tools) =>
  readList(await tools.APIcall.get<ListAnswer<OktaTenant>>(getTenantCall()));

interface TenantAnswer<Answer> {
  readonly tenant: Partial<OktaTenant>;
  readonly answer: Answer;
}

function keepTenant<Answer>(ask: Command<Promise<TenantAnswer<Answer>>>): Command<Promise<Answer>> {
  return async (dispatch) => {
    dispatch(authActions.setOktaTenantStart());
    try {
      const { tenant, answer } = await dispatch(ask);
      dispatch(authActions.setOktaTenantSuccess(tenant));
      return answer;
    } catch (error) {
      dispatch(authActions.setOktaTenantFail());
      throw error;
    }
  };
}
