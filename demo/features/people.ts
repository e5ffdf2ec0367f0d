/*
 * Answers the requests about people: reading and changing their records, groups, contacts,
 * departments and favorites. The handlers share small closures over the users table: `find` turns
 * an id into a record, `list` filters and answers many, and `change` stores new fields and hands
 * back the result. Where a change needs a role, `requireGroup` is called before anything is
 * written. Some facts are kept twice, such as delegates on both records or group flags beside the
 * groups, and helpers write both sides together.
 */
import { orNotFound, Refusal, Reply, requireGroup, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { toText, type Fields } from '../engine/records';
import { nextId } from '../engine/resource';
import type { World } from '../world';
import { getUserUrl, type User } from './users';

/** What people may change in their own record; the rest is up to those who look after them. */
const OWN_FIELDS = new Set([
  'about_me',
  'computer_type',
  'date_of_birth',
  'delegates',
  'home_address',
  'mobile_type',
  'nickname',
  'office_location',
  'phone_numbers',
  'preferred_language_id',
  'secondary_email',
  'social_coordinates',
]);

const PEOPLE_ROLES = ['ADMIN', 'HR_ADMIN', 'HR_CONTACT'];

export function addPeopleRoutes({ clock, departments, routes, users }: World): void {
  const find = (id: unknown) => orNotFound(users.get(toText(id)));
  // Hidden people are left out unless the address says `hidden_user=true`, in upper or lower case;
  // without the parameter they stay out.
  const list = ({ address }: Call<User>, found: readonly User[]) => {
    const withHidden = /^true$/i.test(address.searchParams.get('hidden_user') ?? '');
    return answerList(
      found.filter((user) => withHidden || !user.hidden_user),
      address,
      { isFilterEncodedTwice: true },
    );
  };
  const change = (user: User, fields: Partial<User>) => orNotFound(users.change(user.id, fields));

  routes.get('qvruser/v0.1/users', (call) => list(call, users.all()));
  // An agent is whoever has at least one service department. The renamed `departments` shadows the
  // table of the same name inside this callback.
  routes.get('qvruser/v0.1/users/service_agents', (call) =>
    list(
      call,
      users.all().filter(({ service_departments: departments }) => departments.length > 0),
    ),
  );
  routes.get('qvruser/v0.1/users/:id/team', (call) =>
    list(call, findTeam(users.all(), find(call.params.id))),
  );
  // The answer follows the order of the users table, not the order in which favorites were added,
  // and an id that no longer belongs to anybody drops out.
  routes.get('qvruser/v0.1/users/:id/favorites', (call) => {
    const { favorites } = find(call.params.id);
    return list(
      call,
      users.all().filter(({ id }) => favorites.includes(id)),
    );
  });
  routes.get('qvruser/v0.1/users/:id', ({ params }) => find(params.id));
  // The comparison is strict and employee numbers are text, so a remote id sent as a number finds
  // nobody.
  routes.post('qvruser/v0.1/users/find_user_with_remote_id', ({ body }) =>
    orNotFound(users.all().find((user) => user.employee_number === body.remote_id)),
  );

  routes.patch('qvruser/v0.1/users/:id', (call) => {
    const user = find(call.params.id);
    const fields = Object.keys(call.body);
    // Two things must hold to do without a role: the record is one's own, and each field sent is
    // in OWN_FIELDS. Sending `nickname` alone passes; `nickname` with `title` needs one of
    // PEOPLE_ROLES.
    if (user.id !== call.user.id || !fields.every((field) => OWN_FIELDS.has(field)))
      requireGroup(call, ...PEOPLE_ROLES);
    if (Array.isArray(call.body.delegates)) setDelegates(call.body.delegates.map(Number), user);
    return change(user, withoutIdentity(call.body));
  });
  // Mirrors a new list of delegates into `delegate_of` of everybody else concerned. If person 5
  // names [7] instead of [8], 7 gains 5 and 8 loses it. The person's own `delegates` field is
  // written by the caller afterwards.
  const setDelegates = (delegates: readonly number[], user: User) => {
    for (const other of users.all()) {
      const others = other.delegate_of.filter((id) => id !== user.id);
      const delegateOf = delegates.includes(other.id) ? [...others, user.id] : others;
      // Comparing lengths is enough, because the only possible difference is `user.id` itself:
      // taken out and put back gives the same length, and such records are not written again.
      if (delegateOf.length !== other.delegate_of.length)
        change(other, { delegate_of: delegateOf });
    }
  };
  routes.post('qvruser/v0.1/users', (call) => {
    requireGroup(call, ...PEOPLE_ROLES, 'MANAGER');
    // Addresses are lowered before the check for duplicates and before storing, as sign-in
    // compares with a lowered address as well.
    const email = toText(call.body.email).toLowerCase();
    if (!email) throw new Refusal(400, 'An e-mail address is needed.', 'email');
    if (users.all().some((user) => user.email === email))
      throw new Refusal(400, 'Somebody has this e-mail address already.', 'email');
    const id = nextId(users);
    // The order matters: defaults first, then what was sent, then the values worked out here,
    // which win over fields of the same name in the body. `trim` drops the stray space in
    // `full_name` when one of the two names is empty.
    const created = {
      ...EMPTY_USER,
      ...withoutIdentity(call.body),
      id,
      eid: clock.newId(),
      url: getUserUrl(id),
      email,
      username: email,
      nickname: toText(call.body.nickname) || toText(call.body.first_name),
      full_name: `${toText(call.body.first_name)} ${toText(call.body.last_name)}`.trim(),
      sys_date_created: clock.now(),
    };
    return new Reply(201, users.put(created));
  });

  routes.post('qvruser/v0.1/users/:id/add_to_group', (call) => {
    requireGroup(call, ...PEOPLE_ROLES, 'MANAGER');
    const user = find(call.params.id);
    // The Set keeps a group from being listed twice when somebody is in it already.
    return setGroups(user, [...new Set([...user.groups, toText(call.body.name)])]);
  });
  routes.post('qvruser/v0.1/users/:id/remove_from_group', (call) => {
    requireGroup(call, ...PEOPLE_ROLES);
    const user = find(call.params.id);
    return setGroups(
      user,
      user.groups.filter((group) => group !== call.body.name),
    );
  });
  // `is_admin` and `is_manager` repeat what `groups` says, so all three are written in one change.
  // Going from ['MANAGER'] to [] also turns `is_manager` off.
  const setGroups = (user: User, groups: readonly string[]) =>
    change(user, {
      groups,
      is_admin: groups.includes('ADMIN'),
      is_manager: groups.includes('MANAGER'),
    });

  routes.get('qvruser/v0.1/users/:id/get_contact_for_all_groups', ({ params }) => ({
    ...NO_CONTACTS,
    ...find(params.id).contacts,
  }));
  // Lays the new contact over the saved ones and those over NO_CONTACTS, so the known roles are
  // all present in the answer, with null where nobody is set. Passing null as `contact` clears a
  // role.
  const setContact = (user: User, role: unknown, contact: number | null) =>
    change(user, { contacts: { ...NO_CONTACTS, ...user.contacts, [toText(role)]: contact } })
      .contacts;
  routes.post('qvruser/v0.1/users/:id/take_assignment_for_group', (call) => {
    // One takes on a group's assignment as a member of that very group or as an admin, and the
    // contact stored is the caller.
    requireGroup(call, toText(call.body.group_name), 'ADMIN');
    return setContact(find(call.params.id), call.body.group_name, call.user.id);
  });
  routes.post('qvruser/v0.1/users/:id/take_assignment_for_group_as_admin', (call) => {
    requireGroup(call, ...PEOPLE_ROLES, 'MANAGER');
    return setContact(find(call.params.id), call.body.group_name, Number(call.body.user));
  });
  routes.post('qvruser/v0.1/users/:id/remove_assignment_from_group', (call) => {
    requireGroup(call, toText(call.body.group_name), 'ADMIN');
    return setContact(find(call.params.id), call.body.group_name, null);
  });

  routes.post('qvruser/v0.1/users/:id/set_start_date', (call) => {
    requireGroup(call, ...PEOPLE_ROLES, 'MANAGER');
    return change(find(call.params.id), { start_date: toText(call.body.start_date) });
  });
  routes.post('qvruser/v0.1/users/:id/change_department', (call) => {
    requireGroup(call, ...PEOPLE_ROLES, 'MANAGER');
    // The request names the department by id, but the user's record holds its name.
    const { name } = orNotFound(departments.get(toText(call.body.department)));
    return change(find(call.params.id), { department: name });
  });
  // Registers a pair of routes that differ only in the flag they store. `as const` keeps each
  // entry a pair of text and boolean for the types.
  for (const [action, isActive] of [
    ['activate_user', true],
    ['deactivate_user', false],
  ] as const) {
    routes.post(`qvruser/v0.1/users/:id/${action}`, (call) => {
      requireGroup(call, ...PEOPLE_ROLES, 'MANAGER');
      return change(find(call.params.id), { is_active: isActive });
    });
  }

  // Favorites are changed on the caller's record, and `body.id` is the colleague meant. The Set
  // makes adding the same one twice harmless.
  routes.post('qvruser/v0.1/users/:id/add_favorite', ({ body, user }) =>
    change(user, { favorites: [...new Set([...user.favorites, Number(body.id)])] }),
  );
  routes.post('qvruser/v0.1/users/:id/remove_favorite', ({ body, user }) =>
    change(user, { favorites: user.favorites.filter((id) => id !== Number(body.id)) }),
  );
  routes.post('qvruser/v0.1/presence', () => ({}));
}

/** The people one leads, and those who have the same manager. */
function findTeam(users: readonly User[], me: User): User[] {
  // Managers are stored as addresses, hence the comparison with `url`. One's own manager is
  // included too. The check for null keeps people without a manager from counting as each other's
  // team.
  return users.filter(
    ({ id, manager, url }) =>
      id !== me.id &&
      (manager === me.url || url === me.manager || (manager !== null && manager === me.manager)),
  );
}

/**
 * Drops the fields that identify a record, so that a body can't overwrite them when it is spread
 * into a change.
 */
function withoutIdentity({ id: _id, eid: _eid, url: _url, ...fields }: Fields): Partial<User> {
  return fields;
}

const NO_CONTACTS = {
  HR_CONTACT: null,
  HR_RECRUITER: null,
  ENABLEMENT: null,
  IT_CONTACT: null,
  OPERATIONS: null,
  MANAGER: null,
};

/**
 * Starting values for somebody new; the omitted fields have no sensible default and must be
 * supplied on creation, which the type enforces.
 */
const EMPTY_USER: Omit<User, 'id' | 'eid' | 'url' | 'username' | 'email' | 'sys_date_created'> = {
  secondary_email: null,
  first_name: '',
  nickname: '',
  last_name: '',
  full_name: '',
  title: '',
  about_me: '',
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
  preferred_language_id: 'en-us',
  hidden_user: false,
  qvr_dict: {},
};
