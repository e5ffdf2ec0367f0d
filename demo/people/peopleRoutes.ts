/*
 * Registers the routes over the shared `users` table: lists of people, single records, edits, new
 * accounts and favourites. The lists share one helper, which picks people, drops the hidden ones
 * and adds an office before `answerList` shapes the answer. Edits end in `users.change` and a new
 * account in `users.put`, with the group checks made before either. A change of somebody's
 * delegates is also mirrored into the `delegate_of` lists of other people, so one patch can touch
 * several records.
 */
import { isDeepStrictEqual } from 'node:util';
import { orNotFound, Refusal, Reply, requireGroup, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { toText, type Fields } from '../engine/records';
import { nextId } from '../engine/resource';
import type { World } from '../world';
import { getCompanyAddress } from './people';
import { EMPTY_USER, getUserUrl, type User } from './users';

/** What people may change in their own record; the rest is up to those who look after them. */
const OWN_FIELDS = new Set([
  'about_me',
  'computer_type',
  'date_of_birth',
  'delegates',
  'email',
  'home_address',
  'mobile_type',
  'nickname',
  'office_location',
  'phone_numbers',
  'preferred_language_id',
  'remote_worker',
  'secondary_email',
  'social_coordinates',
]);

/**
 * Groups that may edit other people's records. Creating somebody also admits MANAGER, while
 * handing out groups or `is_admin` narrows this to ADMIN.
 */
export const PEOPLE_ROLES = ['ADMIN', 'HR_ADMIN', 'HR_CONTACT'] as const;

export function addPeopleRoutes(world: World): void {
  addPeopleLists(world);
  addPersonRoutes(world);
}

function addPeopleLists({ locations, routes, users }: World): void {
  /** By which a list can be asked for the people of one house. */
  const addOffice = (user: User) => {
    // The id is the second last piece of a URL that ends in a slash:
    // "/api/places/v0.1/locations/204/" splits into …, "204", "", so `at(-2)` gives "204". That
    // floor finds "Harbour House" in its ancestry. A building has no `building` entry above it and
    // falls back to its own name.
    const place = locations.get(user.location.split('/').at(-2));
    return { ...user, office: place?.ancestry['building'] ?? place?.name };
  };
  const list = (path: string, choose: (call: Call<User>) => (user: User) => boolean) =>
    routes.get(path, (call) => {
      const withHidden = /^true$/i.test(call.address.searchParams.get('hidden_user') ?? '');
      // `choose(call)` runs once per request and returns the test, so the person named in the
      // address is looked up once and not for each user.
      const found = users
        .all()
        .filter(choose(call))
        .filter((user) => withHidden || !user.hidden_user);
      return answerList(found.map(addOffice), call.address, { isFilterEncodedTwice: true });
    });
  const find = ({ params }: Call<User>) => orNotFound(users.get(params.id));

  list('qvruser/v0.1/users', () => () => true);
  list('qvruser/v0.1/users/service_agents', () => (user) => user.service_departments.length > 0);
  list('qvruser/v0.1/users/:id/favorites', (call) => {
    const { favorites } = find(call);
    return ({ id }) => favorites.includes(id);
  });
  list('qvruser/v0.1/users/:id/team', (call) => isInTeamOf(find(call)));
}

/** The people whom somebody leads, their manager, and those who have the same one. */
function isInTeamOf(me: User) {
  // `manager` holds the URL of a user, not an id. Without the null check, all who have no manager
  // would count as one another's peers.
  return ({ id, manager, url }: User): boolean =>
    id !== me.id &&
    (manager === me.url || url === me.manager || (manager !== null && manager === me.manager));
}

function addPersonRoutes({ clock, routes, users }: World): void {
  const change = (user: User, fields: Partial<User>) => orNotFound(users.change(user.id, fields));

  routes.get('qvruser/v0.1/users/:id', ({ params }) => orNotFound(users.get(params.id)));
  routes.post('qvruser/v0.1/users/find_user_with_remote_id', ({ body }) =>
    orNotFound(users.all().find((user) => user.employee_number === body.remote_id)),
  );
  routes.post('qvruser/v0.1/presence', () => ({}));

  routes.patch('qvruser/v0.1/users/:id', (call) => {
    const user = orNotFound(users.get(call.params.id));
    // Forms send what they hold of a record, changed or not.
    const changed = Object.entries(call.body)
      .filter(
        ([field, value]) => field in user && !isDeepStrictEqual(value, Reflect.get(user, field)),
      )
      .map(([field]) => field);
    // A form sent back unchanged leaves `changed` empty, and `every` is then true, so people can
    // save their own record without belonging to a group.
    const isOwnMatter = user.id === call.user.id && changed.every((field) => OWN_FIELDS.has(field));
    const givesPower = changed.includes('groups') || changed.includes('is_admin');
    if (!isOwnMatter) requireGroup(call, ...(givesPower ? ['ADMIN'] : PEOPLE_ROLES));
    // `letActFor` is assigned further down, which works because this runs on a request, after the
    // routes are set up. The ids become numbers because `includes` would not match "104" with 104.
    if (Array.isArray(call.body.delegates)) letActFor(user, call.body.delegates.map(Number));
    return change(user, withoutIdentity(call.body));
  });
  const letActFor = (user: User, delegates: readonly number[]) => {
    for (const other of users.all()) {
      // The user is taken out first and put back if chosen, so the id cannot end up in the list
      // twice.
      const others = other.delegate_of.filter((id) => id !== user.id);
      const delegateOf = delegates.includes(other.id) ? [...others, user.id] : others;
      // At most one id comes or goes, so the length shows a change. With [7, 9] and user 9, being
      // chosen gives [7, 9] and no write, being dropped gives [7] and a write.
      if (delegateOf.length !== other.delegate_of.length)
        change(other, { delegate_of: delegateOf });
    }
  };

  routes.post('qvruser/v0.1/users', (call) => {
    requireGroup(call, ...PEOPLE_ROLES, 'MANAGER');
    const email = toText(call.body.email).toLowerCase();
    if (!email) throw new Refusal(400, 'An e-mail address is needed.', 'email');
    // Both addresses of each person count, so nobody can be given one that somebody else has as a
    // secondary address.
    const isTaken = (address: string) =>
      users.all().some((user) => [user.email, user.secondary_email].includes(address));
    if (isTaken(email))
      throw new Refusal(400, 'Somebody has this e-mail address already.', 'email');
    const id = nextId(users);
    const firstName = toText(call.body.first_name);
    const fullName = `${firstName} ${toText(call.body.last_name)}`.trim();
    // Whoever comes with a private address only gets one of the company's.
    const isPrivate = email === toText(call.body.secondary_email).toLowerCase();
    const own = getCompanyAddress(fullName);
    // The new id makes a taken company address distinct: with id 151, the part before the @ gets
    // ".151" added.
    const free = isTaken(own) ? own.replace('@', `.${id}@`) : own;
    const address = isPrivate ? free : email;
    // The order of the spreads matters. The body may override the blank record and the derived
    // names, but `id`, `eid`, `url`, `email` and `username` come after it and win.
    const created = {
      ...EMPTY_USER,
      nickname: firstName,
      full_name: fullName,
      ...withoutIdentity(call.body),
      id,
      eid: clock.newId(),
      url: getUserUrl(id),
      email: address,
      username: toText(call.body.username) || address,
      sys_date_created: clock.now(),
    };
    return new Reply(201, users.put(created));
  });

  // Both favourite routes change the record of the caller, whatever `:id` says. The `Set` keeps an
  // id added twice from being listed twice.
  routes.post('qvruser/v0.1/users/:id/add_favorite', ({ body, user }) =>
    change(user, { favorites: [...new Set([...user.favorites, Number(body.id)])] }),
  );
  routes.post('qvruser/v0.1/users/:id/remove_favorite', ({ body, user }) =>
    change(user, { favorites: user.favorites.filter((id) => id !== Number(body.id)) }),
  );
}

/**
 * Drops the fields by which other records refer to a person, so that no request body can replace
 * them.
 */
function withoutIdentity({ id: _id, eid: _eid, url: _url, ...fields }: Fields): Partial<User> {
  return fields;
}
