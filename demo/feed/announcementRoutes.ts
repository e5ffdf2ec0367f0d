/*
 * Registers the routes for writing, targeting, counting, publishing, correcting and withdrawing
 * announcements. An announcement holds its audience groups inside its own record, so the group
 * routes look up the owner and store a whole new list. Head counts are worked out from the users
 * on request and are not stored. The routes that move a status ask checkNextStatus before they
 * change the table, and then let world.delivery bring the cards in line. A publication with a
 * later start waits on a timer and reads the record afresh when that fires.
 */
import { orNotFound, Refusal, Reply, requireGroup, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { isRecord, toText, type Fields } from '../engine/records';
import { nextId } from '../engine/resource';
import type { World } from '../world';
import {
  createAudienceGroup,
  WORKSPACES,
  type Announcement,
  type AudienceGroup,
} from './announcementHistory';
import { checkNextStatus, findAudience } from './announcements';
import { PLANNERS } from '../onboarding/programmeRoutes';
import type { User } from '../people/users';

const PATH = 'notification/v0.1/notification';
const PAGE_SIZE = 5;
/**
 * Node keeps a timer's delay in a signed 32-bit number and turns anything larger into one
 * millisecond, so a longer wait is cut to this, about 24.8 days.
 */
const LONGEST_TIMER = 2 ** 31 - 1;

/** What its writer decides. */
const FIELDS = new Set(
  'action bot_channels_list body category eta has_eta name schedule subject type'.split(' '),
);
const AUDIENCE = new Set('adhoc_group department include_remote job_role location'.split(' '));

export function addAnnouncementRoutes(world: World): void {
  const { routes } = world;
  /** Only those who may announce get to see any of it. */
  const forWriters = (handler: (call: Call<User>) => unknown) => (call: Call<User>) => {
    requireGroup(call, 'ADMIN', 'ANNOUNCER');
    return handler(call);
  };
  addCounts(world, forWriters);
  addRecords(world, forWriters);
  addGroups(world, forWriters);
  addDeliveries(world, forWriters);
  routes.get(
    'tellwynbot/v0.1/integrations/slack_channels',
    forWriters(() => ({ slack_channels: WORKSPACES })),
  );
}

type Guard = (handler: (call: Call<User>) => unknown) => (call: Call<User>) => unknown;

function addCounts(world: World, forWriters: Guard): void {
  const { routes } = world;
  routes.get('qvruser/v0.1/users/user_count', (call) => {
    // Whoever is in PLANNERS may count too, so this route has its own check instead of forWriters.
    requireGroup(call, 'ANNOUNCER', ...PLANNERS);
    const { searchParams: query } = call.address;
    // Gives three kinds of answer, which isMeant tells apart: an empty value becomes null and fits
    // everybody, a missing one or -1 becomes undefined and fits nobody, and the rest is an id.
    // With an empty location, department 7 and no job_role, the count is 0, because the missing
    // role fits nobody.
    const read = (name: string) => {
      const value = query.get(name);
      return value === '' ? null : value === null || value === '-1' ? undefined : Number(value);
    };
    const group = {
      location: read('location'),
      department: read('department'),
      job_role: read('job_role'),
      include_remote: query.get('include_remote') === 'true',
    };
    return countActive(group, world);
  });
  // A second and a half for each, as the post office says.
  routes.get(
    `${PATH}/announcements_proocessing_time`,
    forWriters(({ address }) => Math.ceil(Number(address.searchParams.get('user_count')) * 1.5)),
  );
}

function addRecords(world: World, forWriters: Guard): void {
  const { announcements, clock, routes } = world;
  const show = (announcement: Announcement) => ({
    ...announcement,
    groups: announcement.groups.map((group) => ({
      ...group,
      user_count: countActive(group, world),
    })),
  });
  const note = ({ user }: Call<User>) => ({
    sys_updated_by: user.full_name,
    sys_date_updated: clock.now(),
  });

  // The list leaves the groups out: they take long to count.
  routes.get(
    PATH,
    forWriters(({ address }) => {
      const rows = announcements.all().map((row) => ({ ...row, groups: undefined }));
      return answerList(rows, address, { pageSize: PAGE_SIZE });
    }),
  );
  routes.get(
    `${PATH}/:id`,
    forWriters((call) => show(find(world, call))),
  );
  routes.post(
    PATH,
    forWriters((call) => {
      // Needed before the record exists, since the survey identifier and the groups are built from
      // it.
      const id = nextId(announcements);
      const { body, user } = call;
      const groups = Array.isArray(body.groups) ? body.groups.filter(isRecord) : [];
      const changes = note(call);
      // The order matters: defaults first, then what the writer sent, then what the writer may not
      // decide, such as id and status. readSubject throws while this object is being built, so a
      // blank title stores nothing.
      const created = announcements.put({
        category: 'Generic Announcement',
        action: [],
        eta: null,
        has_eta: false,
        schedule: {},
        ...readFields(body),
        subject: readSubject(body),
        body: toText(body.body),
        id,
        status: 'DRAFT',
        survey_identifier: body.type === 'SURVEY' ? `announcement-${id}` : null,
        groups: groups.map((group, place) => addGroup(world, id, group, place)),
        sys_created_by: user.full_name,
        sys_date_created: changes.sys_date_updated,
        ...changes,
      });
      return new Reply(201, show(created));
    }),
  );
  routes.patch(
    `${PATH}/:id`,
    forWriters((call) => {
      const { body } = call;
      const found = find(world, call);
      // The status is checked but not stored here, as FIELDS doesn't hold it; change_status moves
      // it on. A draft sent back whole, with its DRAFT, passes.
      if (body.status !== undefined) checkNextStatus(found, toText(body.status));
      // Called for its refusal alone; the text itself comes in through readFields.
      if (body.subject !== undefined) readSubject(body);
      // A type in the body beats the stored one. If announcement 7 turns into a survey it gets
      // announcement-7, and it loses that when it stops being one.
      const isSurvey = (body.type ?? found.type) === 'SURVEY';
      const identifier = found.survey_identifier ?? `announcement-${found.id}`;
      const changed = announcements.change(found.id, {
        ...readFields(body),
        survey_identifier: isSurvey ? identifier : null,
        ...note(call),
      });
      return show(orNotFound(changed));
    }),
  );
  routes.delete(
    `${PATH}/:id`,
    forWriters((call) => {
      const { id, status } = find(world, call);
      if (status !== 'DRAFT') throw new Refusal(400, 'Only drafts can be deleted.');
      announcements.remove(id);
      return new Reply(204);
    }),
  );
}

function addGroups(world: World, forWriters: Guard): void {
  const { announcements, routes } = world;
  const path = 'notification/v0.1/announcement_groups/:id';
  // The path names only the group, so its announcement is found by searching them all. Ids are
  // compared as text because the parameter is text.
  const findOwner = ({ params }: Call<User>) =>
    orNotFound(
      announcements.all().find(({ groups }) => groups.some(({ id }) => String(id) === params.id)),
    );
  const showGroup = (group: AudienceGroup) => ({ ...group, user_count: countActive(group, world) });

  routes.post(
    `${PATH}/:id/groups`,
    forWriters((call) => {
      const { id, groups } = find(world, call);
      const group = addGroup(world, id, call.body);
      announcements.change(id, { groups: [...groups, group] });
      return new Reply(201, showGroup(group));
    }),
  );
  routes.patch(
    path,
    forWriters((call) => {
      const owner = findOwner(call);
      const changed = createAudienceGroup(
        Number(call.params.id),
        owner.id,
        readAudience(call.body),
      );
      const groups = owner.groups.map((group) => (group.id === changed.id ? changed : group));
      announcements.change(owner.id, { groups });
      return showGroup(changed);
    }),
  );
  routes.delete(
    path,
    forWriters((call) => {
      const { id, groups } = findOwner(call);
      const left = groups.filter((group) => String(group.id) !== call.params.id);
      announcements.change(id, { groups: left });
      return new Reply(204);
    }),
  );
}

function addDeliveries(world: World, forWriters: Guard): void {
  const { announcements, delivery, routes, users } = world;
  // May run long after the status was set, so it reads the announcement again. If that is
  // resolved, archived or gone by then, nobody gets it, and groups changed meanwhile count as they
  // are now.
  const publish = (id: number) => {
    const announcement = announcements.get(id);
    if (announcement?.status !== 'PUBLISHED') return;
    // A user in several groups enters the Set once, as long as users.all() hands out the same
    // objects on each call.
    const found = new Set(announcement.groups.flatMap((group) => findAudience(group, world)));
    // Has to come before send: it clears cards that are out already, such as test cards, and
    // afterwards it would delete the new ones as well.
    delivery.takeBack(announcement);
    delivery.send(
      announcement,
      [...found].filter((user) => user.is_active),
    );
  };

  routes.post(
    `${PATH}/:id/change_status`,
    forWriters((call) => {
      const found = find(world, call);
      const status = toText(call.body.status);
      checkNextStatus(found, status);
      const changed = orNotFound(announcements.change(found.id, { status }));
      if (status === 'PUBLISHED') {
        // Without a start date this is NaN, which is not greater than 0, so the cards go out at
        // once. A start two hours ahead gives 7200000 ms. The status is PUBLISHED already while
        // the cards wait.
        const wait = Date.parse(changed.schedule?.start_date ?? '') - Date.now();
        // unref lets the process end although a timer is still waiting.
        if (wait > 0) setTimeout(publish, Math.min(wait, LONGEST_TIMER), found.id).unref();
        else publish(found.id);
      }
      if (status === 'RESOLVED') delivery.resolve(changed);
      if (status === 'ARCHIVED') delivery.takeBack(changed);
      return { status };
    }),
  );
  routes.patch(
    `${PATH}/:id/update_notification`,
    forWriters((call) => {
      const found = find(world, call);
      // Asks whether it is live, since RESOLVED may follow on PUBLISHED and UPDATED alone. A text
      // can thus be corrected several times, but not as a draft or once it is over.
      checkNextStatus(found, 'RESOLVED');
      readSubject(call.body);
      const changed = announcements.change(found.id, {
        ...readFields(call.body),
        status: 'UPDATED',
        sys_updated_by: call.user.full_name,
        sys_date_updated: world.clock.now(),
      });
      delivery.correct(orNotFound(changed));
      return {};
    }),
  );
  routes.post(
    `${PATH}/:id/recall`,
    forWriters((call) => {
      const found = find(world, call);
      checkNextStatus(found, 'ARCHIVED');
      announcements.change(found.id, { status: 'ARCHIVED' });
      delivery.takeBack(found);
      return {};
    }),
  );
  routes.post(
    `${PATH}/:id/send`,
    forWriters((call) => {
      const emails = toText(call.body.test_email_addresses)
        .split(',')
        .map((email) => email.trim())
        .filter(Boolean);
      const findUser = (email: string) =>
        users.all().find((user) => user.is_active && user.email === email.toLowerCase());
      // Looks at no status, so a draft can be tried out. Addresses without an active user are
      // passed over here and reported below.
      delivery.send(
        find(world, call),
        emails.flatMap((email) => findUser(email) ?? []),
        true,
      );
      return { unknown_test_recipients: emails.filter((email) => !findUser(email)) };
    }),
  );
}

function find({ announcements }: World, { params }: Call<User>): Announcement {
  return orNotFound(announcements.get(params.id));
}

/**
 * Uses the same test of is_active as publish. Two groups of 10 and 8 people who share 3 show 18
 * together, though 15 get a card.
 */
function countActive(group: Parameters<typeof findAudience>[0], world: World): number {
  return findAudience(group, world).filter((user) => user.is_active).length;
}

/** The place counts among groups that are made together. */
function addGroup(world: World, owner: number, sent: Fields, place = 0): AudienceGroup {
  // Ids are unique over all announcements, because the group routes have nothing else to go by.
  // Groups of a new announcement aren't in the table yet, hence the place: if 12 is the highest,
  // two of them get 13 and 14. The 0 lets the very first group get 1.
  const ids = world.announcements.all().flatMap(({ groups }) => groups.map(({ id }) => id));
  return createAudienceGroup(Math.max(0, ...ids) + 1 + place, owner, readAudience(sent));
}

function readAudience(sent: Fields): Partial<AudienceGroup> {
  return Object.fromEntries(Object.entries(sent).filter(([field]) => AUDIENCE.has(field)));
}

function readFields(sent: Fields): Partial<Announcement> {
  return Object.fromEntries(Object.entries(sent).filter(([field]) => FIELDS.has(field)));
}

function readSubject({ subject }: Fields): string {
  const text = toText(subject);
  if (!text.trim()) throw new Refusal(400, 'An announcement needs a title.', 'subject');
  return text;
}
