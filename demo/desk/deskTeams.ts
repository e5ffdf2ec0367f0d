/*
 * Registers the routes for teams, their members, places and pictures. Administrators make and
 * remove teams, while most other changes pass through `findOwnTeam`, which also lets a lead of
 * that team in. Team records are the source for the roles on a person's record: whenever members
 * change, the team is stored first and `refreshPerson` then works out the roles of those concerned
 * from all their teams. The order matters, because it reads the stored teams.
 */
import { isDeepStrictEqual } from 'node:util';
import { TEAM_CLASSIFICATIONS } from './kinds';
import { showTeamInList } from './Desk';
import { createTeam, describeService, type ServiceTeam } from './teams';
import { orNotFound, Refusal, Reply, requireGroup, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { toText } from '../engine/records';
import { nextId } from '../engine/resource';
import { findByCode } from '../people/places';
import type { World } from '../world';
import type { User } from '../people/users';

const TEAM = 'case_mgmt/v0.1/service_team';
const PLACE = 'case_mgmt/v0.1/location_service_team';
/**
 * The roles that follow from teams. `refreshPerson` takes these off a person before setting them
 * anew, so a role added here is also one that nobody can hold without a team.
 */
const ROLES: readonly string[] = ['SERVICE_LEAD', 'SERVICE_AGENT'];

/** What another system knows as a group, by its id there. */
const OUTSIDE_GROUPS: Readonly<Record<string, readonly number[]>> = {
  'grp-night-shift': [139, 140, 141],
};

/**
 * Pairs of a team's id and the code of a place, turned into records when the routes are added.
 */
const FIRST_PLACES = [
  [701, 'BER'],
  [701, 'TOR'],
  [704, 'BER'],
] as const;

/** Administrators make teams and take them away; a team's leads look after what it has. */
export function addDeskTeamRoutes(world: World): void {
  addTeams(world);
  addMembers(world);
  addPlacesAndPictures(world);
}

/** The team of the address, for those who may change it. */
function findOwnTeam({ desk }: World, { user }: Call<User>, id: unknown): ServiceTeam {
  const team = orNotFound(desk.findTeam(id));
  requireTeamRight(team, user);
  return team;
}

/**
 * What counts is a lead's membership, not the `team_lead` field of the team, so a team can have
 * several leads with the same right.
 */
export function requireTeamRight(team: ServiceTeam, user: User): void {
  const isLead = team.team_members.some(
    (member) => member.user === user.id && member.auth_group === 'SERVICE_LEAD',
  );
  // A lead passes without being an administrator; for others the ADMIN check decides and does the
  // refusing.
  if (!isLead) requireGroup({ user }, 'ADMIN');
}

function addTeams(world: World): void {
  const { clock, desk, routes, settings, users } = world;
  const readFields = ({ body }: Call<User>, own?: ServiceTeam) => {
    const name = toText(body.name ?? own?.name).trim();
    if (!name) throw new Refusal(400, 'This field may not be blank.', 'name');
    const isTaken = desk.teams.all().some((other) => other.id !== own?.id && other.name === name);
    if (isTaken) throw new Refusal(400, `There is a team "${name}" already.`, 'name');
    // A missing or zero classification keeps the present one, while an unknown number ends up as
    // null below.
    const kind = Number(body.classification) || own?.classification;
    return {
      name,
      description: toText(body.description ?? own?.description),
      classification: TEAM_CLASSIFICATIONS.find(({ id }) => id === kind)?.id ?? null,
    };
  };

  routes.post(TEAM, (call) => {
    requireGroup(call, 'ADMIN');
    // Department, lead and fields are all checked before the team is stored, so a refusal leaves
    // no half-made team.
    const department = desk.departments.get(toText(call.body.service_department));
    if (!department) {
      throw new Refusal(400, 'There is no such department.', 'service_department');
    }
    const lead = users.get(toText(call.body.team_lead));
    if (!lead) throw new Refusal(400, 'Nobody here has this id.', 'team_lead');
    const fields = readFields(call);
    const id = nextId(desk.teams);
    // The lead is the first and only member. `fields` goes in again after `createTeam`, so the
    // values read from the body win over what that makes of them.
    const team = {
      ...createTeam({ ...fields, id, department, members: [lead.id] }),
      ...fields,
      sys_date_created: clock.now(),
    };
    desk.teams.put(team);
    // Has to come after `put`: before it the new team would not be found among the lead's teams.
    refreshPerson(world, lead.id);
    return new Reply(201, showTeamInList(team));
  });
  routes.patch(`${TEAM}/:id`, (call) => {
    const own = findOwnTeam(world, call, call.params.id);
    return showTeamInList(orNotFound(desk.teams.change(own.id, readFields(call, own))));
  });
  routes.delete(`${TEAM}/:id`, (call) => {
    requireGroup(call, 'ADMIN');
    const team = orNotFound(desk.findTeam(call.params.id));
    // The default team has to stay; another one must be made the default before this one can go.
    if (team.id === desk.defaultTeamId) {
      throw new Refusal(400, 'Requests without a team go to this one.');
    }
    desk.teams.remove(team.id);
    // The members are still known from the record in hand, while the desk no longer has the team,
    // so the role it gave them falls away unless another team gives it too.
    for (const { user } of team.team_members) refreshPerson(world, user);
    return new Reply(204);
  });
  // The choice is kept as an id on the desk, where deleting a team looks it up; the answer shows
  // the setting with the team's `eid` as its value.
  routes.patch('config/v0.1/configuration/task.default_service_team', (call) => {
    requireGroup(call, 'ADMIN');
    const team = desk.teams.all().find(({ eid }) => eid === call.body.value);
    if (!team) throw new Refusal(400, 'There is no such team.', 'value');
    desk.defaultTeamId = team.id;
    return { ...settings.get('task.default_service_team'), value: team.eid };
  });
}

function addMembers(world: World): void {
  const { desk, routes, users } = world;
  // Every action on members goes through here, so the team is looked up and the right checked
  // before `answer` runs.
  const post = (name: string, answer: (team: ServiceTeam, call: Call<User>) => unknown) =>
    routes.post(`${TEAM}/:id/${name}`, (call) =>
      answer(findOwnTeam(world, call, call.params.id), call),
    );
  const setMembers = (
    { id, team_members: before }: ServiceTeam,
    team_members: ServiceTeam['team_members'],
    fields: Partial<ServiceTeam> = {},
  ) => {
    const changed = orNotFound(desk.teams.change(id, { ...fields, team_members }));
    // People from both lists are refreshed: the new ones gain a role, and those who left are found
    // only in `before`. Somebody in both is done twice, which does no harm, as the second time
    // changes nothing.
    for (const { user } of [...before, ...team_members]) refreshPerson(world, user);
    return showTeamInList(changed);
  };
  const findPerson = (id: unknown, field: string) => {
    const person = users.get(toText(id));
    if (!person) throw new Refusal(400, 'Nobody here has this id.', field);
    return person;
  };
  // Looks for the membership's id and not the person's, since one person can have several
  // memberships.
  const findMembership = ({ team_members: members }: ServiceTeam, { body }: Call<User>) =>
    orNotFound(members.find(({ id }) => id === Number(body.team_relationship_id)));
  // Numbers run across all teams: if the highest anywhere is 140, the next is 141, even in a team
  // whose own highest is 12.
  const nextMembership = () =>
    Math.max(...desk.teams.all().flatMap(({ team_members: all }) => all.map(({ id }) => id))) + 1;

  post('create_membership', (team, { body }) => {
    const person = findPerson(body.user, 'user');
    const role = toText(body.auth_group);
    if (!ROLES.includes(role)) throw new Refusal(400, 'There is no such role.', 'auth_group');
    // This group is written straight to the person. It lasts, because `refreshPerson` only
    // replaces the roles that follow from teams.
    if (body.faq_admin === true) {
      users.change(person.id, { groups: [...new Set([...person.groups, 'FAQ_ADMIN'])] });
    }
    // The role is known to be one of the two by now; the choice gives it the literal type that a
    // membership needs.
    const auth_group = role === 'SERVICE_LEAD' ? role : 'SERVICE_AGENT';
    const member = { id: nextMembership(), user: person.id, auth_group } as const;
    return setMembers(team, [...team.team_members, member]);
  });
  post('remove_membership', (team, call) => {
    const gone = findMembership(team, call);
    return setMembers(
      team,
      team.team_members.filter((member) => member !== gone),
    );
  });
  post('send_invitation', (team, call) => ({ invited: findMembership(team, call).user }));
  // Whoever led the team by its own record makes room for the next one.
  post('change_direct_linked_team_lead', (team, { body }) => {
    const { id: team_lead } = findPerson(body.team_lead, 'team_lead');
    const isLead = ({ auth_group: role, user }: ServiceTeam['team_members'][number]) =>
      user === team_lead && role === 'SERVICE_LEAD';
    // A lead's membership the person already has is used again with its id; an agent's membership
    // does not count, and stays beside the new one.
    const own = team.team_members.find(isLead) ?? {
      id: nextMembership(),
      user: team_lead,
      auth_group: 'SERVICE_LEAD',
    };
    // Takes out the row that goes to the front and the former lead's row as a lead. If 5 led and 8
    // follows, the lead row of 5 goes, while other leads and all agents stay.
    const others = team.team_members.filter(
      (member) =>
        member !== own && !(member.user === team.team_lead && member.auth_group === 'SERVICE_LEAD'),
    );
    // The field and the members are changed in one step, so the record never names a lead who is
    // not among its members.
    return setMembers(team, [own, ...others], { team_lead });
  });
  post('import_members_from_servicenow', (team, { body }) => {
    const group = OUTSIDE_GROUPS[toText(body.team_sys_id)];
    if (!group) throw new Refusal(400, 'The other system knows no such group.', 'team_sys_id');
    // Asked for once, because `nextMembership` sees stored teams only and would give each newcomer
    // the same number.
    const first = nextMembership();
    // Members are left out before the numbering, which so has no gaps: if 140 is in the team and
    // `first` is 60, then 139 gets 60 and 141 gets 61.
    const added = group
      .filter((user) => team.team_members.every((member) => member.user !== user))
      .map((user, index) => ({ id: first + index, user, auth_group: 'SERVICE_AGENT' }) as const);
    return setMembers(team, [...team.team_members, ...added]);
  });
}

/** Roles and teams on a person's record follow from the teams, and so do their menus. */
function refreshPerson({ desk, sockets, users }: World, userId: number): void {
  const person = users.get(userId);
  if (!person) return;
  const teams = desk.findTeamsOf(userId);
  // Collects this person's own roles from all teams, repeats included; the set below removes
  // those.
  const roles = teams.flatMap(({ team_members: members }) =>
    members.flatMap(({ auth_group: role, user }) => (user === userId ? [role] : [])),
  );
  // Groups that do not come from teams, such as ADMIN, are carried over untouched.
  const groups = person.groups.filter((group) => !ROLES.includes(group));
  const changed = users.change(userId, {
    ...describeService(userId, teams, desk.departments.all()),
    groups: [...new Set([...groups, ...roles])],
  });
  // Tells the person's clients only if something is different. The comparison needs `person` to be
  // the record as it was before the change.
  if (!isDeepStrictEqual(changed, person)) sockets.push('RbacRefresh', {}, [userId]);
}

function addPlacesAndPictures(world: World): void {
  const { desk, files, locations, routes } = world;
  // These rows get the ids 1 to 3, in the order of the list.
  for (const [index, [team, code]] of FIRST_PLACES.entries()) {
    const { id, name } = findByCode(locations, code);
    desk.teamLocations.put({ id: index + 1, label: name, location: id, service_team: team });
  }
  routes.get(PLACE, ({ address }) => answerList(desk.teamLocations.all(), address));
  routes.post(PLACE, (call) => {
    const team = findOwnTeam(world, call, call.body.service_team);
    const place = locations.get(toText(call.body.location));
    if (!place) throw new Refusal(400, 'There is no such place.', 'location');
    // Only the pair has to be new: several teams may look after one place, as 701 and 704 do with
    // BER.
    const isKnown = desk.teamLocations
      .all()
      .some(({ location, service_team: id }) => id === team.id && location === place.id);
    if (isKnown) throw new Refusal(400, 'The team looks after this place already.', 'location');
    const id = nextId(desk.teamLocations);
    const added = { id, label: place.name, location: place.id, service_team: team.id };
    return new Reply(201, desk.teamLocations.put(added));
  });
  routes.delete(`${PLACE}/:id`, (call) => {
    const place = orNotFound(desk.teamLocations.get(call.params.id));
    // Called for its check alone. The place has to be found first, as its team decides who may
    // remove it.
    findOwnTeam(world, call, place.service_team);
    desk.teamLocations.remove(place.id);
    return new Reply(204);
  });
  routes.post('case_mgmt/v0.1/service_team_image', async (call) => {
    const team = findOwnTeam(world, call, call.body.service_team);
    const { image_960: file } = call.files;
    if (!file) throw new Refusal(400, 'No picture came with this.', 'image_960');
    // Stored only once team, right and picture are settled, so a refused call leaves no file
    // behind.
    const { url } = await files.store(file);
    // The newest picture goes to the front. One and the same address serves as the small picture
    // in the record and the large one in the answer.
    desk.teams.change(team.id, { images: [{ image_480: url }, ...team.images] });
    return new Reply(201, { service_team: team.id, image_960: url });
  });
}
