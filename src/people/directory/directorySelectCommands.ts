import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { readFailure } from '#/backend/http/describeFailure';
import type { ApiClient } from '#/backend/http/httpTypes';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { getCurrentUserId } from '#/core/users/currentUser';
import { getUserById } from '#/core/users/getUserById';
import type { User } from '#/core/users/records';
import { directoryActions } from './directoryActions';
import { getIdFromAddress } from '../getIdFromAddress';

/** The person asked for last, of each server: an answer about anybody else selects nobody. */
const wantedPeople = new WeakMap<ApiClient, number>();

export const directorySelectThunks = {
  /** Shows somebody who was selected before at once, and loads them and their manager anew in any case. */
  selectDirectoryUser:
    (userID: number, callback?: (error: unknown, user?: User) => void): Command =>
    (dispatch, getState, { APIcall }) => {
      const viewerId = getCurrentUserId(getState());
      const isWanted = () => wantedPeople.get(APIcall) === userID;
      wantedPeople.set(APIcall, userID);
      dispatch(selectKnownUser(userID));
      // A profile that stays empty says so itself.
      const isShown = userID === viewerId || getState().directory.selectedUser.id === userID;
      loadWithManager(APIcall, userID, !isShown).then(
        ({ user, manager }) => {
          if (getCurrentUserId(getState()) !== viewerId) return;
          callback?.(null, user);
          dispatch(
            isWanted()
              ? directoryActions.selectDirectoryUserSuccess(user, manager)
              : directoryActions.noSelectDirectoryUserSuccess(user, manager),
          );
        },
        (failure: unknown) => {
          if (getCurrentUserId(getState()) !== viewerId) return;
          callback?.(readFailure(failure));
          if (isWanted())
            dispatch(directoryActions.selectDirectoryUserFailure(readFailure(failure)));
        },
      );
    },
};

function selectKnownUser(userID: number): Command {
  return (dispatch, getState) => {
    const state = getState();
    const isKnown = state.directory.selectedUser.cache.includes(userID);
    const user = isKnown ? getUserById(state, userID) : undefined;
    if (!user) {
      dispatch(directoryActions.selectDirectoryUserStart());
      return;
    }
    const managerId = typeof user.manager === 'string' ? getIdFromAddress(user.manager) : undefined;
    dispatch(directoryActions.selectDirectoryUserSuccess(user, getUserById(state, managerId)));
  };
}

async function loadWithManager(APIcall: ApiClient, userID: number, preventShowError: boolean) {
  const load = async (id: number, preventKickOut = false) => {
    const url = apiEndpoints.genPath('qvrUser.users.instance', { userID: id });
    const options = { url, token: true, preventKickOut, preventShowError };
    return readRecord(await APIcall.get<User>(options));
  };
  const user = await load(userID);
  const managerId = typeof user.manager === 'string' ? getIdFromAddress(user.manager) : undefined;
  // Who may see somebody need not see their manager, and stays on the page.
  return { user, manager: managerId ? await load(managerId, true) : null };
}
