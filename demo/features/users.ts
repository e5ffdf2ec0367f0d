/*
 * Turns the people of the demo into the user records that the endpoints read and change.
 * `createUsers` makes one record per person and puts them into a table. Most fields are copied or
 * derived from the person, and who stands in for whom comes from one small map that fills both
 * sides of the relation. Dates are counted from the given clock.
 */
import type { Clock } from '../engine/clock';
import { Table } from '../engine/records';
import { everybody, people, type Person } from '../people';

/** A person's account and profile, as the endpoints of people answer it. */
export type User = {
  readonly id: number;
  readonly eid: string;
  readonly url: string;
  readonly username: string;
  /**
   * Kept in lower case, since sign-in lowers what was typed and compares it exactly.
   */
  readonly email: string;
  readonly secondary_email: string;
  readonly first_name: string;
  readonly last_name: string;
  readonly full_name: string;
  readonly nickname: string;
  readonly title: string;
  readonly about_me: string;
  readonly groups: readonly string[];
  readonly is_active: boolean;
  readonly is_admin: boolean;
  readonly is_manager: boolean;
  readonly user_state: string;
  /**
   * The address of the manager's record, equal to that person's `url`; null for somebody without
   * one.
   */
  readonly manager: string | null;
  readonly location: string;
  readonly department: string;
  readonly delegates: readonly number[];
  /**
   * The other side of `delegates`: if 5 lists 7 there, 7 lists 5 here. A change to one has to
   * update the other.
   */
  readonly delegate_of: readonly number[];
  readonly favorites: readonly number[];
  /**
   * From role to the contact's user id, with null for a role that nobody fills.
   */
  readonly contacts: Readonly<Record<string, number | null>>;
  readonly images: readonly ProfileImage[];
  readonly preferred_language_id: string;
  readonly start_date: string;
  readonly employee_number: string;
  readonly remote_worker: boolean;
  readonly hidden_user: boolean;
};

export type ProfileImage = {
  readonly id: number;
  readonly type: string;
  readonly picture: string;
  readonly thumbnail: string;
};

export function createUsers(clock: Clock): Table<User> {
  return new Table(everybody.map((person) => createUser(person, clock)));
}

function createUser(person: Person, clock: Clock): User {
  // Reads the map backwards to find everybody who chose this person. The manager, for example,
  // gets the employee in `delegates` and 110 in `delegate_of`.
  const delegateOf = everybody.filter(({ id }) => DELEGATES.get(id) === person.id);
  const delegate = DELEGATES.get(person.id);
  // The flags repeat `groups` and must agree with it. An employee number is 10,000 plus the id, so
  // 110 becomes "A10110". Only the virtual agent starts out hidden.
  return {
    id: person.id,
    eid: person.eid,
    url: `/api/qvruser/v0.1/users/${person.id}/`,
    username: person.email,
    email: person.email,
    secondary_email: '',
    first_name: person.firstName,
    last_name: person.lastName,
    full_name: `${person.firstName} ${person.lastName}`.trim(),
    nickname: person.firstName,
    title: person.title,
    about_me: '',
    groups: person.groups,
    is_active: person.account !== 'inactive',
    is_admin: person.groups.includes('ADMIN'),
    is_manager: person.groups.includes('MANAGER'),
    user_state: 'MANAGER_CONFIRMED',
    manager: person.manager === null ? null : `/api/qvruser/v0.1/users/${person.manager}/`,
    location: `/api/places/v0.1/locations/${person.place}/`,
    department: person.department,
    delegates: delegate ? [delegate] : [],
    delegate_of: delegateOf.map(({ id }) => id),
    favorites: [],
    contacts: {},
    images: [],
    preferred_language_id: 'en-us',
    start_date: clock.day(-person.daysHere),
    employee_number: `A${10_000 + person.id}`,
    remote_worker: false,
    hidden_user: person.id === people.virtualAgent.id,
  };
}

/** Who lets whom act for them. */
const DELEGATES = new Map<number, number>([
  [people.manager.id, people.employee.id],
  [110, people.manager.id],
]);
