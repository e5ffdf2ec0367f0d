import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import type { HttpResponse } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import { selectEntity } from '#/core/entities/entitySelectors';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import type { Command } from '#/core/store/command';
import { USER_GROUP_NAMES, type User } from '#/core/users/records';
import type { CreatedEmployee, NewEmployeeContacts, NewEmployeeScratch } from '../records';
import { userAssignmentThunks } from './userAssignmentCommands';
import { userEntityActions } from './userEntityActions';

const NO_USER = 'userID can not be undefined or null';

/** What a workflow keeps of a changed start date. */
interface StartDateScratch {
  readonly changeDateReason: string;
  readonly initialStartingDate: string;
}

export const userChangeThunks = {
  addOrRemoveRoleToUser,
  changeDepartmentUser,

  /** The caller tells of a failure: it knows the fields that were refused. */
  createUser:
    (data: object): Command<Promise<User>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(userEntityActions.addUserStart());
      try {
        const url = apiEndpoints.genPath('qvrUser.users');
        const options = { url, data, token: true, preventShowError: true };
        const { body } = await forChanges(APIcall).post<User>(options);
        dispatch(userEntityActions.addUserSuccess());
        return body;
      } catch (error) {
        dispatch(userEntityActions.addUserFail());
        throw error;
      }
    },

  /**
   * Creates the employee whom a workflow has gathered in its two scratch records, with roles, contacts and department.
   * The employee stays created when a later step fails. `keepCreated` notes who it is, and whoever hands the note back as
   * `createdEmployee` goes on from there. The caller tells of a failure.
   */
  createNewUserFromBEScratch:
    (
      employee: NewEmployeeScratch | undefined,
      { is_manager, user_contacts, departmentSelected, createdEmployee }: NewEmployeeContacts = {},
      keepCreated?: (user: CreatedEmployee) => Command<Promise<unknown>>,
    ): Command<Promise<User>> =>
    async (dispatch, _getState, { APIcall }) => {
      if (!employee) throw new Error('Error backendScratch is missing');
      dispatch(userEntityActions.createNewUserStart());
      try {
        let user: User | undefined = isCreated(employee, createdEmployee)
          ? createdEmployee
          : undefined;
        if (!user) {
          const url = apiEndpoints.genPath('qvrUser.users');
          const data = describeEmployee(employee);
          const call = { url, data, token: true, preventShowError: true };
          user = readRecord(await forChanges(APIcall).post<User>(call));
          if (keepCreated) await dispatch(keepCreated({ id: user.id, sent: data }));
        }
        if (is_manager) {
          await dispatch(addOrRemoveRoleToUser(user.id, USER_GROUP_NAMES.MANAGER, true, true));
        }
        const contacts = Object.entries(user_contacts ?? {}).map(([name, id]) => ({
          id: Number(id),
          name,
        }));
        if (contacts.length > 0) {
          await dispatch(userAssignmentThunks.takeAssignmentForGroupAdmin(user.id, contacts));
        }
        if (departmentSelected?.id) {
          await dispatch(changeDepartmentUser(user.id, departmentSelected.id));
        }
        dispatch(userEntityActions.createNewUserSuccess());
        return user;
      } catch (error) {
        dispatch(userEntityActions.createNewUserFail());
        throw error;
      }
    },

  /** The caller removes or reloads the person afterwards. */
  terminateUser:
    (userID: number): Command<Promise<unknown>> =>
    async (dispatch, _getState, { APIcall }) => {
      if (!userID) throw new Error(NO_USER);
      dispatch(userEntityActions.removeUserEntityStart());
      try {
        const url = apiEndpoints.genPath('qvrUser.users.instance.deactivateUser', { userID });
        return (await forChanges(APIcall).post({ url, token: true })).body;
      } catch (error) {
        dispatch(userEntityActions.addUserFail());
        throw error;
      }
    },

  activateUser:
    (userID: number): Command<Promise<unknown>> =>
    async (dispatch, _getState, { APIcall }) => {
      if (!userID) throw new Error(NO_USER);
      dispatch(userEntityActions.addUserEntityStart(userID));
      dispatch(userEntityActions.addUsersEntitiesStart());
      const url = apiEndpoints.genPath('qvrUser.users.instance.activateUser', { userID });
      return (await forChanges(APIcall).post({ url, token: true })).body;
    },

  /**
   * A workflow hands over how it keeps the date in its scratch record; that step can fail the change, too. It tells of a
   * failure itself.
   */
  changeStartDateUser:
    (
      userID: number,
      startDate: string,
      reason: string,
      saveScratch?: (scratch: StartDateScratch) => Command<Promise<unknown>>,
    ): Command<Promise<void>> =>
    async (dispatch, _getState, { APIcall }) => {
      if (!userID || !startDate || !reason) {
        throw new Error('One of this parameter userID or startDate or reason is undefined');
      }
      dispatch(userEntityActions.changeStartDateForUserStart(userID));
      try {
        const url = apiEndpoints.genPath('qvrUser.users.instance.changeStartDate', { userID });
        const data = { reason, start_date: startDate };
        await forChanges(APIcall).post({
          url,
          data,
          token: true,
          preventShowError: saveScratch !== undefined,
        });
        if (saveScratch) {
          const scratch = { changeDateReason: reason, initialStartingDate: startDate };
          await dispatch(saveScratch(scratch));
        }
        dispatch(userEntityActions.changeStartDateForUserSuccess(userID, startDate, reason));
      } catch (error) {
        dispatch(userEntityActions.changeStartDateForUserFail(userID));
        throw error;
      }
    },
};

function addOrRemoveRoleToUser(
  userID: number,
  roleName: string,
  add: boolean,
  /** The caller tells of a failure. */
  preventShowError = false,
): Command<Promise<User>> {
  return async (dispatch, getState, { APIcall }) => {
    dispatch(userEntityActions.addUserEntityStart(userID));
    const key = add
      ? 'qvrUser.users.instance.addToGroup'
      : 'qvrUser.users.instance.removeFromGroup';
    try {
      const url = apiEndpoints.genPath(key, { userID });
      const data = { name: roleName };
      const answer = await forChanges(APIcall).post<User>({
        url,
        data,
        token: true,
        preventShowError,
      });
      const roles = selectEntity(getState(), 'users', userID)?.groups;
      const others = roles?.filter((name) => name !== roleName);
      const groups = add && others ? [...others, roleName] : others;
      const user = await dispatch(readUserAfter(answer, userID, { groups }));
      dispatch(userEntityActions.addUserEntitySuccess(userID, user));
      return user;
    } catch (error) {
      dispatch(userEntityActions.addUserEntityFail(userID));
      throw error;
    }
  };
}

/** The caller tells of a failure. */
function changeDepartmentUser(userID: number, departmentId: number | null): Command<Promise<User>> {
  return async (dispatch, _getState, { APIcall }) => {
    if (!userID) throw new Error('Error - no userID passed');
    dispatch(userEntityActions.changeDepartmentUserStart(userID));
    try {
      const url = apiEndpoints.genPath('qvrUser.users.instance.changeDepartment', { userID });
      const data = { department: departmentId };
      const answer = await forChanges(APIcall).post<User>({
        url,
        data,
        token: true,
        preventShowError: true,
      });
      const user = await dispatch(readUserAfter(answer, userID));
      dispatch(userEntityActions.changeDepartmentUserSuccess(user, userID));
      return user;
    } catch (error) {
      dispatch(userEntityActions.changeDepartmentUserFail());
      throw error;
    }
  };
}

function readUserAfter(
  answer: HttpResponse<User>,
  userID: number,
  changes?: Partial<User>,
): Command<Promise<User>> {
  return (_dispatch, getState, { APIcall }) =>
    readChanged(APIcall, answer, {
      url: apiEndpoints.genPath('qvrUser.users.instance', { userID }),
      known: () => selectEntity(getState(), 'users', userID),
      changes,
    });
}

/** Whether it is this employee, with all that is known of them by now, who was created before a later step failed. */
export function isCreated(
  employee: NewEmployeeScratch,
  created: CreatedEmployee | undefined,
): created is CreatedEmployee {
  return created !== undefined && areValuesEqual(describeEmployee(employee), created.sent);
}

function describeEmployee({
  location_id,
  manager_id,
  mobile_number_object: mobile,
  postal_code,
  ...employee
}: NewEmployeeScratch) {
  const { first_name, last_name, title, secondary_email, remote_worker, start_date } = employee;
  return {
    email: secondary_email,
    secondary_email,
    qvr_dict: { existing_user: false },
    first_name,
    last_name,
    title,
    home_address: { postal_code },
    is_active: true,
    location: apiEndpoints.genPath('qvrPlaces.locations.instance', {
      locationID: Number(location_id),
    }),
    manager: apiEndpoints.genPath('qvrUser.users.instance', { userID: Number(manager_id) }),
    phone_numbers: mobile ? { mobile: { ...mobile, public: true } } : {},
    remote_worker,
    sms_subscription: true,
    start_date,
    terms_accepted: true,
    user_type: 'EMPLOYEE',
  };
}
