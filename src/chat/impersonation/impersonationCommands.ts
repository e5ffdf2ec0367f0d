import { supportChannelThunks } from '#/agent/supportChannelCommands';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { sessionActions } from '#/backend/session/sessionActions';
import { selectTriedUserId } from '#/backend/session/sessionSelectors';
import { wsActions } from '#/backend/socket/wsActions';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import type { RootState } from '#/core/store/rootState';
import { getCurrentUserId } from '#/core/users/currentUser';
import type { User } from '#/core/users/records';
import { userEntityActions } from '#/people/users/userEntityActions';

/** As whom the signed-in person writes. */
export function selectAuthorId(state: RootState): number | null {
  return selectTriedUserId(state) ?? getCurrentUserId(state);
}

/** Try out how the virtual agent answers somebody else, within one's own session. */
export const impersonationThunks = {
  loadUser:
    (userID: number): Command<Promise<User>> =>
    async (dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrUser.users.instance', { userID });
      const { body: user } = await APIcall.get<User>({ url, token: true });
      dispatch(userEntityActions.addUserEntitySuccess(userID, user));
      return user;
    },

  startImpersonation:
    ({ id, eid }: User): Command<Promise<void>> =>
    async (dispatch) => {
      if (eid) await dispatch(talkAs(id, eid));
    },

  endImpersonation: (): Command<Promise<void>> => async (dispatch, getState) => {
    if (selectTriedUserId(getState())) await dispatch(talkAs());
  },
};

/** The socket opens again only once the new person's conversation is there: it would ask for the old one otherwise. */
function talkAs(userId?: number, eid?: string): Command<Promise<void>> {
  return async (dispatch) => {
    dispatch(wsActions.disconnect());
    dispatch(sessionActions.impersonatingSet(userId, eid));
    // How it ended stands in the store, and the conversation shows it.
    await dispatch(supportChannelThunks.loadSupportChannel()).catch(passOver);
    dispatch(wsActions.connect());
  };
}
