import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { authActions } from './authActions';
import { sortMethods } from './sortMethods';
import type { AuthBackend, RemoteUserCreateFlag } from './records';

/** The company's ways to sign in. Of a change that has failed people hear from the client. */
export const authThunks = {
  /** Who asks says why it has failed. */
  getAuthBackends:
    (): Command<Promise<readonly AuthBackend[] | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(authActions.getAuthBackendsStart());
      const url = apiEndpoints.genPath('authentication.authBackend');
      try {
        const call = { url, token: true, preventShowError: true };
        const results = await fetchWholeList<AuthBackend>(APIcall, call);
        if (results !== 'dropped') dispatch(authActions.getAuthBackendsSuccess(results));
        return results;
      } catch (error) {
        dispatch(authActions.getAuthBackendsFail(error));
        throw error;
      }
    },

  enableAuthLayer:
    (enabled: boolean, backend: AuthBackend): Command<Promise<AuthBackend>> =>
    (dispatch) => {
      dispatch(authActions.authBackendUpdateStart(backend.id));
      return dispatch(change(backend, { enabled }));
    },

  /** Leaves the last one on, also where a colleague has switched off the others since the list was loaded: it is then a new one. */
  disableAuthLayer:
    (backend: AuthBackend): Command<Promise<unknown>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('authentication.authBackend');
      const newest = await fetchWholeList<AuthBackend>(APIcall, { url, token: true });
      if (newest === 'dropped') return newest;
      if (newest.some(({ id, enabled }) => enabled && id !== backend.id))
        return dispatch(authThunks.enableAuthLayer(false, backend));
      return dispatch(authActions.getAuthBackendsSuccess(newest));
    },

  /** Trades places with the next one in the order of all, also where that one is switched off. */
  moveAuthLayer:
    (direction: 'UP' | 'DOWN', id: number): Command<Promise<void>> =>
    async (dispatch, getState) => {
      const step = direction === 'UP' ? -1 : 1;
      const methods = sortMethods(getState().integration.authBackends);
      const place = methods.findIndex((method) => method.id === id);
      const moved = methods[place];
      const neighbour = methods[place + step];
      if (!moved || !neighbour) return;
      const isSame = moved.ordering === neighbour.ordering;
      dispatch(authActions.authBackendUpdateStart(id));
      const ordering = isSame ? moved.ordering + step : neighbour.ordering;
      await dispatch(change(moved, { ordering }));
      await dispatch(change(neighbour, { ordering: moved.ordering }));
    },

  deleteAuthBackend:
    (backend: AuthBackend): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(authActions.authBackendUpdateStart(backend.id));
      try {
        await forChanges(APIcall).del({ url: backend.url, token: true });
        dispatch(authActions.authBackendDeleteSuccess(backend.id));
      } catch (error) {
        dispatch(authActions.authBackendUpdateFailure(backend.id));
        throw error;
      }
    },

  getRemoteUserCreateFlag: () =>
    followFlag(async (_dispatch, _getState, { APIcall }) =>
      readRecord(await forExtras(APIcall).get<RemoteUserCreateFlag>(getFlagCall()), 'value'),
    ),

  setRemoteUserCreateFlag: (data: RemoteUserCreateFlag) =>
    followFlag(async (_dispatch, getState, { APIcall }) => {
      const call = { ...getFlagCall(), data };
      const answer = await forChanges(APIcall).patch<RemoteUserCreateFlag>(call);
      const known = () => getState().integration.remoteUserCreateFlag;
      return readChanged(APIcall, answer, { key: 'value', known });
    }),
};

/** For one that the server has saved without a word. */
export function findMethod(
  kind: AuthBackend['auth_backend'],
): Command<Promise<AuthBackend | undefined>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('authentication.authBackend');
    const call = { url, token: true, preventShowError: true };
    const methods = await fetchWholeList<AuthBackend>(forExtras(APIcall), call);
    return methods === 'dropped'
      ? undefined
      : methods.find(({ auth_backend: known }) => known === kind);
  };
}

function change(backend: AuthBackend, data: Partial<AuthBackend>): Command<Promise<AuthBackend>> {
  return async (dispatch, _getState, { APIcall }) => {
    try {
      const call = { url: backend.url, data, token: true };
      const answer = await forChanges(APIcall).patch<AuthBackend>(call);
      const saved = await readChanged(APIcall, answer, { known: () => backend });
      if (data.ordering !== undefined)
        dispatch(authActions.updateOrderingValue(saved.id, data.ordering));
      dispatch(authActions.authBackendUpdateSuccess(saved.id, saved));
      return saved;
    } catch (error) {
      dispatch(authActions.authBackendUpdateFailure(backend.id));
      throw error;
    }
  };
}

const getFlagCall = () => ({
  url: apiEndpoints.genPath('qvrConfig.remoteUserCreateFlag'),
  token: true,
});

function followFlag(
  ask: Command<Promise<RemoteUserCreateFlag>>,
): Command<Promise<RemoteUserCreateFlag>> {
  return async (dispatch) => {
    dispatch(authActions.remoteUserCreateFlagStart());
    try {
      const flag = await dispatch(ask);
      dispatch(authActions.remoteUserCreateFlagSuccess(flag));
      return flag;
    } catch (error) {
      dispatch(authActions.remoteUserCreateFlagFail());
      throw error;
    }
  };
}
