/*
 * Adds the routes for administering people: the fields that each model offers, changes of manager
 * and username, and the sign-ins. Both changes go through one helper that checks for ADMIN, finds
 * the user and stores what the particular change returns. Sign-ins come from two sources, a map of
 * earlier ones made up at setup and the live `sessions`, which are joined for the list and cleared
 * together on logout.
 */
import { orNotFound, Refusal, requireGroup, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { toText } from '../engine/records';
import type { World } from '../world';
import { describeArticles } from '../faqs/knowledgeAdministration';
import { INTERACTION_FIELDS } from '../reports/fields';
import type { User } from './users';
import { getUserUrl } from './users';

/** What administrators ask about people, and what they alone may change. */
export function addUserAdministrationRoutes(world: World): void {
  addSessionRoutes(world);
  const { departments, locations, routes, users } = world;

  routes.get('common/v0.1/object_mapping', ({ address }) => {
    // Knowledge models match by the start of their name, the next two by the whole name. Any other
    // model, or none, gets the fields of people.
    if (address.searchParams.get('model')?.startsWith('knowledgebase')) {
      return answerList(describeArticles(world), address);
    }
    if (address.searchParams.get('model') === 'asset') {
      const fields_info = ASSET_FIELDS.map(([attribute, type]) => ({ attribute, type }));
      return answerList([{ id: 2, model: 'asset', fields_info }], address);
    }
    if (address.searchParams.get('model') === 'report9data') {
      return answerList(
        [{ id: 3, model: 'report9data', fields_info: INTERACTION_FIELDS }],
        address,
      );
    }
    // The `Set` offers a name once even if several nodes share it, as the two departments called
    // "Sales" do.
    const listNames = (nodes: readonly { readonly name: string }[]) => [
      ...new Set(nodes.map(({ name }) => name)),
    ];
    const buildings = locations.all().filter(({ location_type_name: type }) => type === 'building');
    const fields_info = [
      ...FIELDS.map(([attribute, type]) => ({ attribute, type })),
      { attribute: 'department', type: 'CharField', choices: listNames(departments.all()) },
      { attribute: 'office', type: 'CharField', choices: listNames(buildings) },
    ];
    return answerList([{ id: 1, model: 'qvruser', fields_info }], address);
  });

  // `change` runs after the group check and the lookup, and before anything is stored. A refusal
  // thrown inside it therefore leaves the user as it was.
  const addChange = (name: string, change: (call: Call<User>, user: User) => Partial<User>) =>
    routes.post(`qvruser/v0.1/users/:id/${name}`, (call) => {
      requireGroup(call, 'ADMIN');
      const user = orNotFound(users.get(call.params.id));
      return users.change(user.id, change(call, user));
    });
  addChange('set_manager', ({ body }, user) => {
    // Only an explicit null removes the manager. A missing `manager_id` becomes NaN and goes
    // through the lookup like any other id.
    if (body.manager_id === null) return { manager: null };
    const manager = orNotFound(users.get(Number(body.manager_id)));
    if (manager.id === user.id) throw new Refusal(400, 'Nobody is their own manager.', 'manager');
    // The manager is stored as a URL, the form that the team list compares with.
    return { manager: getUserUrl(manager.id) };
  });
  addChange('username', ({ body }, { id }) => {
    const username = toText(body.username).trim();
    // The user's own record is left out, so that saving an unchanged username is not refused.
    const isTaken = users.all().some((other) => other.username === username && other.id !== id);
    if (!username || isTaken) throw new Refusal(400, 'This username is taken.', 'username');
    return { username };
  });
}

const FIELDS = [
  ['first_name', 'CharField'],
  ['last_name', 'CharField'],
  ['email', 'CharField'],
  ['employee_number', 'CharField'],
  ['title', 'CharField'],
  ['remote_worker', 'BooleanField'],
  ['start_date', 'DateField'],
  ['eid', 'UUIDField'],
  ['password', 'CharField'],
] as const;

const ASSET_FIELDS = [
  ['name', 'CharField'],
  ['serial_number', 'CharField'],
  ['asset_tag', 'CharField'],
  ['owner_email', 'CharField'],
  ['purchase_date', 'DateField'],
] as const;

const DEVICES = [
  { browser: ['Chrome'], os: ['Windows 11'] },
  { browser: ['Safari'], os: ['iOS'] },
  { browser: ['Firefox'], os: ['macOS'] },
];

/** Where people are signed in. Most of them were before the company opened. */
function addSessionRoutes({ clock, routes, sessions, users }: World): void {
  // Filled once at setup, so people added later appear only with live sessions. Those without a
  // start date, or with one not before `clock.day(0)`, get no entry.
  const past = new Map(
    users
      .all()
      .filter(({ is_active: isActive, start_date: day }) => isActive && day && day < clock.day(0))
      .map(({ id }) => {
        // The remainders spread the times but keep them tied to the id: 112 gives 4 days, 0 hours
        // and 784 % 60 = 4 minutes ago, on the second device.
        const time = clock.ago({ days: id % 9, hours: id % 7, minutes: (id * 7) % 60 });
        const device = { ...DEVICES[id % DEVICES.length], remote_ip: `10.20.${id % 5}.${id}` };
        return [id, { ...device, agent: 'Quarvel', last_logged_in: time }];
      }),
  );
  routes.get('authentication/v0.1/active_sessions', (call) => {
    requireGroup(call, 'ADMIN');
    const active = users.all().map(({ id, username }) => {
      // The first device only fills in what a live session lacks, since the session's own fields
      // are spread after it.
      const now = sessions.listFor(id).map((session) => ({ ...DEVICES[0], ...session }));
      // The earlier sign-in is a single object or an empty list, and `flat` joins either with the
      // live ones. One earlier and two live sessions make three details.
      const details = [past.get(id) ?? [], now].flat();
      return { user: { username }, username, sessions: details.length, details };
    });
    return answerList(
      active.filter(({ details }) => details.length > 0),
      call.address,
    );
  });
  routes.post('authentication/v0.1/auth/logoutallasadmin', (call) => {
    requireGroup(call, 'ADMIN');
    const id = Number(call.body.user);
    // Both sources have to be cleared, or the person would stay in the list. The id must be a
    // number here, as the keys of the map are.
    past.delete(id);
    sessions.closeAllOf(id);
    return {};
  });
}
