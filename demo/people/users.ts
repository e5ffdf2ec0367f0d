/*
 * Builds one complete user record for each entry in `everybody`, joining what the person entry
 * says with values worked out from the id. No randomness is involved, so with the same clock and
 * places a person gets the same record again. Texts, delegates and network names come from maps
 * keyed by id further down, and a person absent from them gets an empty value. Somebody added
 * later starts from the blank fields at the end, to which the caller adds the six left out of that
 * type.
 */
import type { User as KnownUser, UserImage } from '#/core/users/records';
import type { Clock } from '../engine/clock';
import { describeService } from '../desk/teams';
import { Table, type Fields } from '../engine/records';
import { everybody, people, type Person } from './people';
import { findByCode, type TreeNode } from './places';
import { getJobRoleUrl } from '../shop/jobRoles';

/** A person's whole record. */
export type User = Required<Omit<KnownUser, 'departmentId' | 'manager' | 'images'>> & {
  /**
   * `manager` and `images` are dropped from the known type because they return below with other
   * types, while `departmentId` is gone for good. `Required` makes the remaining optional fields
   * mandatory, so a field added to the known type must also be filled in `createUser` and
   * `EMPTY_USER`.
   */
  readonly eid: string;
  readonly url: string;
  readonly username: string;
  readonly email: string;
  readonly secondary_email: string | null;
  readonly nickname: string;
  readonly last_name: string;
  readonly full_name: string;
  readonly title: string;
  readonly about_me: string;
  readonly computer_type: string | null;
  readonly mobile_type: string | null;
  /** Number of the desk or the room. */
  readonly office_location: string;
  /**
   * The address of the manager's record, not the id. `contacts.MANAGER` holds the bare id instead.
   */
  readonly manager: string | null;
  /**
   * The address of a place, whereas `department` holds a name. `Interactions` cuts the id of the
   * place out of it.
   */
  readonly location: string;
  readonly images: readonly UserImage[];
  readonly join_service_teams: readonly { readonly id: number; readonly name: string }[];
  readonly hidden_user: boolean;
  readonly qvr_dict: Fields;
  readonly sys_date_created: string;
};

/**
 * Both tables must already hold the codes that people refer to, because `createUser` reads `name`
 * and `url` straight off what `findByCode` returns.
 */
export interface Places {
  readonly locations: Table<TreeNode>;
  readonly departments: Table<TreeNode>;
}

/**
 * Builds all records at once. `createUser` reads constants that stand further down in this module,
 * so this can't be called while the module is still loading.
 */
export function createUsers(clock: Clock, places: Places): Table<User> {
  return new Table(everybody.map((person) => createUser(person, clock, places)));
}

/**
 * The closing slash matters to code that splits such a path at its slashes and takes the second to
 * last piece: for id 7 that piece is "7".
 */
export function getUserUrl(id: number): string {
  return `/api/qvruser/v0.1/users/${id}/`;
}

function createUser(person: Person, clock: Clock, places: Places): User {
  const { id, firstName, lastName, email, groups, daysHere } = person;
  // A map holds one delegate per person, but somebody may act for several. `delegate_of` therefore
  // searches the same map backwards: the manager has the employee as delegate and is in turn the
  // delegate of 110.
  const delegate = DELEGATES.get(id);
  // Day 29 still counts as new, day 30 no longer does. This decides both the state and whether any
  // contacts are given, so the two stay in step.
  const isNew = daysHere < 30;
  // For id 129 the sums give a Macintosh (129 % 3 = 0), iOS (odd), the employee number A10129 and
  // the birthday 1904-10-08 (129 % 12 = 9, 903 % 28 = 7, one added to each). Days stop at 28, so
  // the date exists in each month. A place code of three characters means remote work and no
  // office; a longer one gives its text from the fifth character on, then a dot and 10 to 49.
  return {
    id,
    eid: person.eid,
    url: getUserUrl(id),
    username: email,
    email,
    secondary_email: null,
    first_name: firstName,
    nickname: firstName,
    last_name: lastName,
    full_name: `${firstName} ${lastName}`.trim(),
    title: person.title,
    about_me: ABOUT.get(id) ?? '',
    department: findByCode(places.departments, person.department).name,
    location: findByCode(places.locations, person.place).url,
    manager: person.manager === null ? null : getUserUrl(person.manager),
    groups,
    is_active: person.account !== 'inactive',
    is_admin: groups.includes('ADMIN'),
    is_manager: groups.includes('MANAGER'),
    user_state: isNew ? 'USER_ACTIVE' : 'MANAGER_CONFIRMED',
    start_date: id === UNDATED ? null : clock.day(-daysHere),
    sys_date_created: clock.ago({ days: daysHere + 20 }),
    date_of_birth: `1904-${pad(1 + (id % 12))}-${pad(1 + ((id * 7) % 28))}`,
    employee_number: `A${10_000 + id}`,
    remote_worker: person.place.length === 3,
    computer_type: ['Macintosh', 'Windows 10', 'Windows 11'][id % 3] ?? null,
    mobile_type: id % 2 === 0 ? 'Android' : 'iOS',
    office_location: person.place.length > 3 ? `${person.place.slice(4)}.${10 + (id % 40)}` : '',
    contacts: isNew
      ? {
          HR_CONTACT: 129,
          HR_RECRUITER: null,
          ENABLEMENT: 130,
          IT_CONTACT: null,
          MANAGER: person.manager,
        }
      : {},
    ...describeService(id),
    favorites: id === people.employee.id ? [117, 129] : [],
    delegates: delegate ? [delegate] : [],
    delegate_of: [...DELEGATES].filter(([, other]) => other === id).map(([other]) => other),
    images: drawImages(id),
    social_coordinates: ACCOUNTS.get(id) ?? [],
    phone_numbers: { work: phone(id, true), mobile: phone(id + 400, id % 3 !== 0) },
    home_address: null,
    job_role: getJobRoleUrl(person.department),
    mentor: null,
    preferred_language_id: 'en-us',
    hidden_user: id === people.virtualAgent.id,
    qvr_dict: {},
  };
}

/** Has signed, and is still to name the first day. */
const UNDATED = 151;

/** Who lets whom act for them. */
const DELEGATES = new Map<number, number>([
  [people.manager.id, people.employee.id],
  [110, people.manager.id],
]);

const ABOUT = new Map<number, string>([
  [people.employee.id, 'Draws chairs, sits on none of them long enough.'],
  [people.manager.id, 'Ask me about joints. Wooden ones.'],
  [people.serviceAgent.id, 'If it blinks, I can probably fix it.'],
  [122, 'Smells of beeswax, in a good way.'],
  [129, 'Here for the questions that have no form.'],
]);

/** Who told their names on networks. */
const ACCOUNTS = new Map<number, User['social_coordinates']>([
  [
    people.employee.id,
    [
      { network: 'slack', username: 'maya' },
      { network: 'linkedin', username: 'maya-lindqvist-design' },
    ],
  ],
  [118, [{ network: 'instagram', username: 'anke.draws' }]],
  [129, [{ network: 'facebook', username: 'emilia.kovacs.aldermoor' }]],
]);

/** Some colleagues never got round to choosing a picture. */
function drawImages(id: number): readonly UserImage[] {
  // Ids that leave 5 when divided by 7 go without a picture, such as 110 = 15 * 7 + 5. The service
  // agent is exempt from that rule, and the virtual agent has no picture whatever its id.
  const hasPicture = id === people.serviceAgent.id || id % 7 !== 5;
  if (id === people.virtualAgent.id || !hasPicture) return [];
  const picture = `/api/demo/pictures/${id}/`;
  return [{ id: 1000 + id, type: 'PROFILE', picture, thumbnail: picture }];
}

/**
 * Id 129 gets 3055501129 for work and, through the 400 added by the caller, 3055501529 for mobile.
 * Two people whose ids lie exactly 400 apart would share a number.
 */
function phone(id: number, isPublic: boolean) {
  return {
    country_code: '+49',
    country_iso: 'DE',
    number: `305550${String(1000 + id)}`,
    public: isPublic,
  };
}

/**
 * Makes 4 into "04" and leaves 10 as it is, which keeps the parts of the birthday at two digits.
 */
function pad(number: number): string {
  return String(number).padStart(2, '0');
}

/** Somebody who was just added. */
export const EMPTY_USER: Omit<
  User,
  'id' | 'eid' | 'url' | 'username' | 'email' | 'sys_date_created'
> = {
  secondary_email: null,
  first_name: '',
  nickname: '',
  last_name: '',
  full_name: '',
  title: '',
  about_me: '',
  computer_type: null,
  mobile_type: null,
  office_location: '',
  department: '',
  location: '',
  manager: null,
  groups: [],
  is_active: true,
  is_admin: false,
  is_manager: false,
  user_state: 'USER_CREATED',
  start_date: null,
  date_of_birth: null,
  employee_number: null,
  remote_worker: false,
  contacts: {},
  service_departments: [],
  join_service_teams: [],
  favorites: [],
  delegates: [],
  delegate_of: [],
  images: [],
  social_coordinates: [],
  phone_numbers: {},
  home_address: null,
  job_role: null,
  mentor: null,
  preferred_language_id: 'en-us',
  hidden_user: false,
  qvr_dict: {},
};
