import { pick } from 'es-toolkit/object';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import type { FormValues } from '#/core/forms/formRecord';
import type { Command } from '#/core/store/command';
import { deepTrimValues } from '#/core/utilities/deepTrimValues';
import { getIdFromAddress } from '../../getIdFromAddress';
import type { AdministeredUser, EditedUser } from './loadUserForEdit';

/** The form holds ids, the record addresses. */
const ADDRESSES = {
  job_role: (jobRoleID: number) => apiEndpoints.genPath('qvrUser.jobRoles.instance', { jobRoleID }),
  location: (locationID: number) =>
    apiEndpoints.genPath('qvrPlaces.locations.instance', { locationID }),
};

/** Saved as they stand in the record. Roles, delegates and favorites have calls of their own: they never go back. */
const RECORD_FIELDS = [
  'about_me',
  'computer_type',
  'date_of_birth',
  'email',
  'employee_number',
  'first_name',
  'last_name',
  'middle_name',
  'mobile_type',
  'nickname',
  'preferred_language_id',
  'remote_worker',
  'secondary_email',
  'termination_date',
  'title',
] as const satisfies readonly (keyof AdministeredUser)[];

const PASSWORD = 'control_center_password';
const CONFIRMATION = 'confirm_control_center_password';

/** What the form begins with. */
export function readUserValues({ user, departmentID }: EditedUser): FormValues {
  return {
    ...pick(user, RECORD_FIELDS),
    job_role: getIdFromAddress(user.job_role),
    location: getIdFromAddress(user.location),
    username: user.username,
    start_date: user.start_date,
    manager: typeof user.manager === 'string' ? getIdFromAddress(user.manager) : user.manager?.id,
    department: departmentID,
    [PASSWORD]: '',
    [CONFIRMATION]: '',
  };
}

/** One call of a save, and the fields that are done with it. */
export interface UserChange {
  readonly fields: readonly string[];
  readonly save: Command<Promise<unknown>>;
}

type CallName =
  | 'changeDepartment'
  | 'changeStartDate'
  | 'setManager'
  | 'setPassword'
  | 'setUsername';

/**
 * The calls that save what somebody has changed, and nothing else: a colleague may be at work on the rest of the record.
 * Each has to wait for the one before.
 */
export function listUserChanges(
  userID: number,
  typed: FormValues,
  before: FormValues,
): readonly UserChange[] {
  const values = deepTrimValues(typed);
  const isChanged = (field: string) => !areValuesEqual(typed[field], before[field]);
  const call = (name: CallName, data: object, ...fields: readonly string[]): UserChange => ({
    fields,
    save: (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath(`qvrUser.users.instance.${name}`, { userID });
      return forChanges(APIcall).post({ url, data, token: true, preventShowError: true });
    },
  });
  const record = {
    ...Object.fromEntries(
      RECORD_FIELDS.filter(isChanged).map((field) => [
        field,
        values[field] === '' && EMPTIED.includes(field) ? null : values[field],
      ]),
    ),
    ...Object.fromEntries(
      Object.entries(ADDRESSES)
        .filter(([field]) => isChanged(field))
        .map(([field, genPath]) => [field, values[field] ? genPath(Number(values[field])) : null]),
    ),
  };
  const changes: readonly UserChange[] = [
    call('setManager', { manager_id: values['manager'] ?? null }, 'manager'),
    call('changeDepartment', { department: values['department'] }, 'department'),
    // A first day can be moved, but not taken away: emptied, it comes back with the record.
    values['start_date']
      ? call('changeStartDate', { reason: REASON, start_date: values['start_date'] }, 'start_date')
      : { fields: ['start_date'], save: () => Promise.resolve() },
    call('setUsername', { username: values['username'] }, 'username'),
    // Blanks are part of a password.
    call('setPassword', { new_password: typed[PASSWORD] }, PASSWORD, CONFIRMATION),
    {
      fields: [...RECORD_FIELDS, ...Object.keys(ADDRESSES)],
      save: (_dispatch, _getState, { APIcall }) => {
        const url = apiEndpoints.genPath('qvrUser.users.instance', { userID });
        return forChanges(APIcall).patch({
          url,
          data: record,
          token: true,
          preventShowError: true,
        });
      },
    },
  ];
  return changes.filter(({ fields }) => fields.some(isChanged));
}

const REASON = 'Editing from Admin Users';

/** Null says that there is none; an empty text would be no address, and no date. */
const EMPTIED: readonly string[] = ['date_of_birth', 'secondary_email', 'termination_date'];
