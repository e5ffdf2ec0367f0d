import type { ListAnswer } from '#/backend/http/httpTypes';
import type { RoleContacts, User } from '#/core/users/records';

/** How many people, or groups, a page of the administration's lists can have. */
export const ITEMS_PER_PAGE_OPTIONS_DEFAULT = [10, 25, 50, 75, 100, 150, 250];

/** Which colleagues the directory lists. */
export const USER_FILTER_KEYS = {
  ALL: 'ALL',
  MY_FAVORITES: 'MY_FAVORITES',
  MY_TEAM: 'MY_TEAM',
  NEW_HIRES: 'NEW_HIRES',
} as const;

export type UserFilterKey = keyof typeof USER_FILTER_KEYS;

/** Who looks after one person, as far as it is loaded. */
export interface UserAssignment {
  readonly isLoading: boolean;
  readonly groups: RoleContacts;
  readonly error: unknown;
}

/** A row of the people's administration. */
export interface AdminUser extends User {
  readonly last_logged_in?: string | null;
}

export interface AdminUserList extends Partial<ListAnswer<AdminUser>> {
  readonly count: number;
  readonly results: readonly AdminUser[];
}

/** How the server describes a field of a person's record. */
export interface UserFieldOption {
  readonly attribute: string;
  readonly type: string;
  readonly choices?: readonly string[] | null;
}

/** The last sign-in by user name. */
export type LastSignIns = Readonly<Record<string, string>>;

/** One find of the type-ahead search. */
export interface UserSearchResult {
  readonly pk: number | string;
  readonly display_value: string;
  readonly email?: string | null;
  readonly images?: unknown;
}

/** A department as the server lists it. */
export interface DepartmentRecord {
  readonly id: number;
  readonly name?: string;
}

/** The employee whom a workflow is about to create. */
export interface NewEmployeeScratch {
  readonly first_name: string;
  readonly last_name: string;
  readonly title?: string;
  readonly secondary_email: string;
  readonly postal_code?: string;
  readonly remote_worker?: boolean;
  readonly start_date?: string;
  readonly location_id: number | string;
  readonly manager_id: number | string;
  readonly mobile_number_object?: object;
}

export interface CreatedEmployee extends Pick<User, 'id'> {
  /** What was sent. An employee who was changed since is another one. */
  readonly sent?: object;
}

/** What else a workflow has gathered about the new employee. */
export interface NewEmployeeContacts {
  readonly is_manager?: boolean;
  /** Role to the id of the person who looks after the employee in it. */
  readonly user_contacts?: Readonly<Record<string, number | string>>;
  readonly departmentSelected?: Partial<DepartmentRecord> | null;
  /** Who was created before a later step failed. */
  readonly createdEmployee?: CreatedEmployee;
}
