/*
 * Manages saved groups of people, whose members are not stored but worked out from the group's
 * `filter` whenever they are asked for. `parseGroupExpression` turns that text into a test for
 * users; before a new or changed filter is stored, it is called just to see that it accepts the
 * text. Creating and cloning share one path, and patching shares its checks of name and fields.
 * Groups are switched off and not deleted, which the numbering of new ones relies on.
 */
import { orNotFound, Refusal, Reply, requireGroup, type Call } from '../engine/call';
import type { Clock } from '../engine/clock';
import { answerList } from '../engine/list';
import { Table, toText } from '../engine/records';
import { people } from './people';
import type { World } from '../world';
import { parseGroupExpression } from './groupExpression';
import type { User } from './users';

/** A saved audience: whom its `filter` means. */
export type UserGroup = {
  readonly id: number;
  readonly eid: string;
  readonly name: string;
  /**
   * An inactive group stays in the table, but its name is free for another one.
   */
  readonly active: boolean;
  readonly filter: string;
  /** Id of whoever made it. */
  readonly owner: number;
  readonly sys_date_created: string;
};

const LEILANI = 112;

/**
 * Ids run from 1 without gaps, as `create` expects. The date in the Berlin filter is written into
 * the text once, here, and does not move on with the clock.
 */
export function createUserGroups(clock: Clock): Table<UserGroup> {
  const rows: readonly [name: string, filter: string, days: number, owner: number][] = [
    ['First aid', 'id == "143" | id == "122" | id == "136"', 210, LEILANI],
    ['Designers', 'department__name == "Design"', 160, people.admin.id],
    [
      'Phones to replace',
      'id == "103" | location__name == "DEU" AND mobile_type == "Android"',
      45,
      people.admin.id,
    ],
    [
      'New in Berlin',
      `location__city == "Berlin" AND start_date >= "${clock.day(-30)}"`,
      0,
      people.admin.id,
    ],
  ];
  return new Table(
    rows.map(([name, filter, days, owner], index) => ({
      id: index + 1,
      eid: clock.newId(),
      name,
      active: true,
      filter,
      owner,
      sys_date_created: clock.ago({ days, hours: 2 }),
    })),
  );
}

export function addUserGroupRoutes(world: World): void {
  const { clock, routes, userGroups, users } = world;
  // Replaces the owner's id with an object of id and e-mail address for the answer; the stored
  // group keeps the plain id.
  const describe = (group: UserGroup) => {
    const owner = users.get(group.owner);
    return { ...group, owner: owner && { id: owner.id, email: owner.email } };
  };
  // `own` is the group being patched: its name and filter stand in for those the body leaves out.
  // A new group has none, so a missing name is refused.
  const readChanges = ({ body }: Call<User>, own?: UserGroup) => {
    const { name = own?.name, filter = own?.filter, active = true } = body;
    const text = toText(name).trim();
    if (!text) throw new Refusal(400, 'A group needs a name.', 'name');
    // Leaves out the group itself, so that a patch may keep its name.
    const isTaken = userGroups
      .all()
      .some((group) => group.active && group.name === text && group.id !== own?.id);
    if (isTaken) throw new Refusal(400, 'There is a group of this name already.', 'name');
    // Only a real `true` counts as active; the text "true" switches the group off.
    return { name: text, filter: toText(filter), active: active === true };
  };
  const create = (call: Call<User>, filter?: string) => {
    const changes = readChanges(call);
    // Parsed before `put`, so an expression that is refused leaves no group behind. A filter
    // passed in, as for a clone, takes the place of the one in the body.
    parseGroupExpression(filter ?? changes.filter, world);
    // The size plus one is a free id only because ids have no gaps: with four groups the next is
    // 5. Removing rows would make ids collide.
    const group = userGroups.put({
      ...changes,
      filter: filter ?? changes.filter,
      id: userGroups.size + 1,
      eid: clock.newId(),
      owner: call.user.id,
      sys_date_created: clock.now(),
    });
    return new Reply(201, describe(group));
  };

  const path = 'groups/v0.1/groups';
  routes.get(path, (call) => {
    requireGroup(call, 'ADMIN', 'ANNOUNCER');
    return answerList(userGroups.all().map(describe), call.address);
  });
  routes.post(path, (call) => {
    requireGroup(call, 'ADMIN');
    return create(call);
  });
  // Takes only the filter from the source. The body has to bring a name, and not that of the
  // source while it is active.
  routes.post(`${path}/:id/clone`, (call) => {
    requireGroup(call, 'ADMIN');
    return create(call, orNotFound(userGroups.get(call.params.id)).filter);
  });
  routes.patch(`${path}/:id`, (call) => {
    requireGroup(call, 'ADMIN');
    const group = orNotFound(userGroups.get(call.params.id));
    // Being an administrator is not enough to change a group; it also has to be one's own.
    if (group.owner !== call.user.id)
      throw new Refusal(403, 'This group belongs to somebody else.');
    const changes = readChanges(call, group);
    // An unchanged filter is not parsed again, so a group can be renamed whatever has become of
    // the things its filter mentions.
    if (changes.filter !== group.filter) parseGroupExpression(changes.filter, world);
    // Has to come before the change, so that a refusal leaves the group active.
    if (!changes.active) refuseWhileInUse(world, group);
    return describe(orNotFound(userGroups.change(group.id, changes)));
  });

  routes.get(`${path}/:id/members_count`, (call) => {
    requireGroup(call, 'ADMIN', 'ANNOUNCER');
    const { filter } = orNotFound(userGroups.get(call.params.id));
    // These counts include hidden people, and `real_members` inactive ones too, so they can be
    // higher than the number of people that the ad hoc filter lists.
    const members = users.all().filter(parseGroupExpression(filter, world));
    const active = members.filter((user) => user.is_active);
    return { active_members: active.length, real_members: members.length };
  });

  const answerPeople = ({ address }: Call<User>, isMeant: (user: User) => boolean) => {
    const found = users
      .all()
      .filter((user) => user.is_active && !user.hidden_user && isMeant(user));
    return answerList(found, address);
  };
  routes.get('groups/v0.1/adhoc_filter', (call) => {
    requireGroup(call, 'ADMIN');
    return answerPeople(call, () => true);
  });
  routes.post('groups/v0.1/adhoc_filter/execute', (call) => {
    requireGroup(call, 'ADMIN');
    return answerPeople(call, parseGroupExpression(toText(call.body.filter), world));
  });
}

/** Drafts still need their groups. */
function refuseWhileInUse({ announcements }: World, { id: groupId }: UserGroup): void {
  // Announcements in any other status do not keep a group from being switched off.
  const uses = announcements
    .all()
    .filter(({ status }) => status === 'DRAFT')
    .filter(({ groups }) => groups.some(({ adhoc_group: id }) => id === groupId))
    .map(({ id }) => ({ id }));
  if (uses.length === 0) return;
  const message = 'This group is used by announcements.';
  const refusal = new Refusal(400, message);
  const errors = [{ message, reason: { QvrAnnouncement: uses } }];
  // Puts a fuller reply in place of the refusal's own, so the answer names the drafts in the way,
  // such as [{ id: 4 }] under `QvrAnnouncement`. The thrown object is still a `Refusal`.
  throw Object.assign(refusal, { reply: new Reply(400, { errors }) });
}
