import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { readList } from '#/backend/http/readList';
import type { Command } from '#/core/store/command';
import type { User } from '#/core/users/records';
import type { ActiveSessionsAnswer } from './records';
import { sessionActions } from './sessionActions';

export const activeSessionThunks = {
  /** Where a user is signed in. Rejects with the server's list of errors, of which the caller tells. */
  loadActiveSessions:
    (userName = ''): Command<Promise<ActiveSessionsAnswer>> =>
    async (dispatch, _getState, { APIcall }) => {
      if (!userName) return Promise.reject(['Username should not be empty']);
      dispatch(sessionActions.loadUserAccessTokenStart(userName));
      try {
        const answer = await forExtras(APIcall).get<ActiveSessionsAnswer>({
          url: apiEndpoints.genPath('authentication.activeSessions'),
          query: {
            detail: 'yes',
            qvr_filters: new FilterQueryBuilder()
              .equalTo('user.username', userName)
              .asQueryString(),
          },
          token: true,
          preventShowError: true,
        });
        const sessions = readList(answer);
        dispatch(sessionActions.loadUserAccessTokenSuccess(userName, sessions));
        return sessions;
      } catch (error) {
        const errors = getListedErrors(error);
        dispatch(sessionActions.loadUserAccessTokenError(userName, errors));
        return Promise.reject(errors);
      }
    },

  /** Signs a user out everywhere. */
  removeAccessTokensFor:
    ({ id, username = '' }: User): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(sessionActions.loadUserAccessTokenStart(username));
      try {
        await forChanges(APIcall).post({
          url: apiEndpoints.genPath('authentication.auth.logoutAllAsAdmin'),
          data: { user: id },
          token: true,
        });
        dispatch(sessionActions.loadUserAccessTokenSuccess(username, []));
      } catch (error) {
        dispatch(sessionActions.loadUserAccessTokenError(username, error));
        throw error;
      }
    },
};

function getListedErrors(error: unknown): unknown {
  const body = isHttpFailure(error) ? error.response?.body : null;
  return (body as { errors?: unknown } | null | undefined)?.errors;
}
