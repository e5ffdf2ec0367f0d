import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { fetchList } from '#/backend/http/fetchList';
import { forExtras } from '#/backend/http/forExtras';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { activeSessionThunks } from '#/backend/session/activeSessionCommands';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import type { User } from '#/core/users/records';
import type { ProfileRecord } from '../../profile/records';
import type { DepartmentRecord } from '../../records';
import { userLoadThunks } from '../userLoadCommands';

/** A person's record with what an administrator has to know beside it. */
export interface EditedUser {
  readonly user: AdministeredUser;
  /** The record names the department alone. Absent where several have that name, or none. */
  readonly departmentID: number | undefined;
  /** The last sign-in, as a time stamp; null where there was none. */
  readonly lastSignIn: string | null | undefined;
  /** Whether the person who looks at it may change how people sign in. */
  readonly isSuperuser: boolean;
}

export interface AdministeredUser extends ProfileRecord {
  readonly middle_name?: string | null;
  readonly termination_date?: string | null;
}

/** Nothing, where there is no such person. What can't be found out beside the record is left open. */
export function loadUserForEdit(userID: number): Command<Promise<EditedUser | undefined>> {
  return async (dispatch) => {
    let user: AdministeredUser;
    try {
      user = (await dispatch(userLoadThunks.addUserEntity(userID, true))) as AdministeredUser;
    } catch (error) {
      if (!userID || (isHttpFailure(error) && error.status === 404)) return undefined;
      throw error;
    }
    const [departmentID, lastSignIn, isSuperuser] = await Promise.all([
      dispatch(findDepartment(user.department)).catch(passOver),
      dispatch(findLastSignIn(user.username || user.email)).catch(passOver),
      dispatch(checkSuperuser()).catch(() => false),
    ]);
    return { user, departmentID, lastSignIn, isSuperuser };
  };
}

function findDepartment(name: User['department']): Command<Promise<number | undefined>> {
  return async (_dispatch, _getState, { APIcall }) => {
    if (!name) return undefined;
    const answer = await fetchList<DepartmentRecord>(forExtras(APIcall), {
      url: apiEndpoints.genPath('qvrUser.department'),
      query: { qvr_filters: new FilterQueryBuilder().equalTo('name', name).asQueryString() },
      token: true,
      preventShowError: true,
    });
    const [department, namesake] = answer.results.filter((found) => found.name === name);
    return namesake ? undefined : department?.id;
  };
}

function findLastSignIn(name: string | null | undefined): Command<Promise<string | null>> {
  return async (dispatch) => {
    if (!name) return null;
    const { results } = await dispatch(activeSessionThunks.loadActiveSessions(name));
    return results[0]?.details?.at(-1)?.last_logged_in ?? null;
  };
}

function checkSuperuser(): Command<Promise<boolean>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const { body } = await forExtras(APIcall).get<{ readonly is_superuser?: boolean }>({
      url: apiEndpoints.genPath('qvrUser.whoAmI'),
      token: true,
      preventShowError: true,
    });
    return body.is_superuser === true;
  };
}
