import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { readChanged } from '#/backend/http/readChanged';
import type { Command } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import { AUTH_BACKEND_TYPES } from '../../records';
import { authActions } from '../authActions';
import { authThunks, findMethod } from '../authCommands';
import type { AuthBackend } from '../records';
import { findFirstOrdering } from '../sortMethods';

export const AZURE_FIELDS = [
  'name',
  'azure_client_id',
  'azure_client_secret',
  'azure_tenant_id',
] as const;

export type AzureFields = Readonly<Record<(typeof AZURE_FIELDS)[number], string>>;

export function getAzureBackend({ integration }: RootState): AuthBackend | undefined {
  return integration.authBackends.find((one) => one.auth_backend === AUTH_BACKEND_TYPES.AZURE);
}

export const azureThunks = {
  /** Who asks says why it has failed. */
  getAzureAccount: (): Command<Promise<'dropped' | void>> => async (dispatch, getState) => {
    if (getAzureBackend(getState())) return;
    dispatch(authActions.azureAccountLoadStart());
    try {
      const answer = await dispatch(authThunks.getAuthBackends());
      if (answer === 'dropped') return answer;
      dispatch(authActions.azureAccountLoadSuccess());
    } catch (error) {
      dispatch(authActions.azureAccountLoadFail());
      throw error;
    }
  },

  /** Changes the account, or creates it. The form says why that has failed. */
  saveAzureAccount:
    (fields: Partial<AzureFields>): Command<Promise<AuthBackend>> =>
    async (dispatch, getState, { APIcall }) => {
      const account = getAzureBackend(getState());
      const common = { token: true, preventShowError: true };
      dispatch(authActions.azureAccountSaveStart());
      try {
        const answer = account
          ? await forChanges(APIcall).patch<AuthBackend>({
              ...common,
              url: account.url,
              data: fields,
            })
          : await forChanges(APIcall).post<AuthBackend>({
              ...common,
              url: apiEndpoints.genPath('authentication.authBackend'),
              data: {
                ...fields,
                auth_backend: AUTH_BACKEND_TYPES.AZURE,
                azure_login_via_oauth: true,
                enabled: true,
                ordering: findFirstOrdering(getState().integration.authBackends),
              },
            });
        const saved = await readChanged(APIcall, answer, {
          find: () => dispatch(findMethod(AUTH_BACKEND_TYPES.AZURE)),
          known: () => account,
        });
        dispatch(authActions.azureAccountSaveSuccess(saved));
        return saved;
      } catch (error) {
        dispatch(authActions.azureAccountSaveFail());
        throw error;
      }
    },

  /** People hear of a failure from the client. */
  deleteAzureAccount:
    (account: AuthBackend): Command<Promise<void>> =>
    async (dispatch) => {
      dispatch(authActions.azureAccountDeleteStart());
      try {
        await dispatch(authThunks.deleteAuthBackend(account));
        dispatch(authActions.azureAccountDeleteSuccess());
      } catch (error) {
        dispatch(authActions.azureAccountDeleteFail());
        throw error;
      }
    },
};
