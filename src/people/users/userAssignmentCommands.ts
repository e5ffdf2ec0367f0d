import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { forExtras } from '#/backend/http/forExtras';
import type { ApiClient } from '#/backend/http/httpTypes';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import type { RoleContacts } from '#/core/users/records';
import { userEntityActions } from './userEntityActions';

/** Who looks after new hires. Reload the person afterwards: the record's `contacts` change with every command. */
export const userAssignmentThunks = {
  /** Comes back at once, with nothing, when the contacts were loaded before; they load anew all the same. */
  getUserAssignments:
    (userID: number, force = false): Command<Promise<RoleContacts | undefined>> =>
    async (dispatch, getState) => {
      requireUser(userID);
      const isKnown = userID in getState().usersAdmin.userAssignment;
      const load = dispatch(
        changeAssignments(userID, async (APIcall) => {
          const key = 'qvrUser.users.instance.getAssignmentForGroup';
          const url = apiEndpoints.genPath(key, { userID });
          return (await forExtras(APIcall).get<RoleContacts>({ url, token: true })).body;
        }),
      );
      if (!isKnown || force) return load;
      load.catch(passOver);
      return undefined;
    },

  /** The signed-in person takes over the roles, one after another; the first failure ends the series. */
  takeAssignmentForGroup:
    (
      userID: number,
      roles: readonly string[] = [],
      groups: RoleContacts = {},
    ): Command<Promise<RoleContacts | undefined>> =>
    async (dispatch) => {
      requireUser(userID);
      requireRoles(roles);
      let firstAnswer: RoleContacts | undefined;
      await dispatch(
        changeAssignments(userID, async (APIcall) => {
          const key = 'qvrUser.users.instance.takeAssignmentForGroup';
          const url = apiEndpoints.genPath(key, { userID });
          for (const role of roles) {
            const data = { group_name: role };
            const { body } = await forChanges(APIcall).post<RoleContacts>({
              url,
              data,
              token: true,
            });
            firstAnswer ??= body;
          }
          return groups;
        }),
      );
      return firstAnswer;
    },

  /** The server gives up all roles at once, whichever is named. */
  removeAssignmentFromGroup:
    (
      userID: number,
      roles: readonly string[] = [],
      groups: RoleContacts = {},
    ): Command<Promise<void>> =>
    async (dispatch) => {
      requireUser(userID);
      requireRoles(roles);
      await dispatch(
        changeAssignments(userID, async (APIcall) => {
          const key = 'qvrUser.users.instance.removeAssignmentFromGroup';
          const url = apiEndpoints.genPath(key, { userID });
          await forChanges(APIcall).post({
            url,
            data: { all: true, group_name: roles[0] },
            token: true,
          });
          return groups;
        }),
      );
    },

  /** Gives a new hire their contacts, one after another; the first failure ends the series. The caller tells of it. */
  takeAssignmentForGroupAdmin:
    (
      userID: number,
      contacts: readonly { readonly id: number; readonly name: string }[],
    ): Command<Promise<void>> =>
    async (dispatch) => {
      await dispatch(
        changeAssignments(userID, async (APIcall) => {
          const key = 'qvrUser.users.instance.takeAssignmentForGroupAdmin';
          const url = apiEndpoints.genPath(key, { userID });
          for (const { id, name } of contacts) {
            const data = { group_name: name, user: id };
            const call = { url, data, token: true, preventShowError: true };
            const { body } = await forChanges(APIcall).post<RoleContacts | null>(call);
            if (body) dispatch(userEntityActions.loadUserAssignmentSuccess(userID, body));
          }
          return {};
        }),
      );
    },
};

function changeAssignments(
  userID: number,
  change: (APIcall: ApiClient) => Promise<RoleContacts>,
): Command<Promise<RoleContacts>> {
  return async (dispatch, _getState, { APIcall }) => {
    dispatch(userEntityActions.loadUserAssignmentStart(userID));
    try {
      const groups = await change(APIcall);
      dispatch(userEntityActions.loadUserAssignmentSuccess(userID, groups));
      return groups;
    } catch (error) {
      dispatch(userEntityActions.loadUserAssignmentError(userID, error));
      throw error;
    }
  };
}

function requireUser(userID: number): void {
  if (!userID) throw new Error('userID can not be undefined or null');
}

function requireRoles(roles: readonly string[]): void {
  if (roles.length === 0) throw new Error('No role was named.');
}
