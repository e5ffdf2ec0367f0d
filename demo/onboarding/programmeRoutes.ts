import { orNotFound, Refusal, Reply, requireGroup, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { isRecord, toText, type Fields } from '../engine/records';
import { nextId } from '../engine/resource';
import { findAudience } from '../feed/announcements';
import { createCard } from '../feed/createCard';
import type { User } from '../people/users';
import type { World } from '../world';
import { addLink, createGroup } from './createProgramme';
import type { Group, Schedule, Template } from './Programme';

const PATH = 'todo/v0.1';
export const PLANNERS = ['ADMIN', 'ONBOARD_SCHEDULER', 'ACTIVITY_CREATOR'] as const;

/** So long somebody's manager follows them. */
const NEW_FOR = 90 * 86_400_000;

type Handler = (call: Call<User>) => unknown;

/** Onboarding and offboarding: who is how far, what is planned for whom, and of what the plans are made. */
export function addProgrammeRoutes(world: World): void {
  addProgressRoutes(world);
  addScheduleRoutes(world);
  addPlacementRoutes(world);
  addTemplateRoutes(world);
}

const forPlanners =
  (handler: Handler): Handler =>
  (call) => {
    requireGroup(call, ...PLANNERS);
    return handler(call);
  };

/** Managers read about their new colleagues, too. */
const forReaders =
  (handler: Handler): Handler =>
  (call) => {
    requireGroup(call, ...PLANNERS, 'MANAGER');
    return handler(call);
  };

/** Callers write an "&" in what people type as "%26". */
const LIST = { isFilterEncodedTwice: true };

function addProgressRoutes({ cards, onboarding, routes, sockets, users, clock }: World): void {
  const { activities, summaries, templates } = onboarding;
  /** Lists can be asked for fields of the person or the template; the answer names only their ids. */
  const join = (rows: readonly Fields[]) =>
    rows.map((row) => {
      const user = users.get(Number(row.user));
      return { ...row, user, user__start_date: user?.start_date };
    });
  const part = ({ user__start_date: _day, ...row }: Fields): Fields => ({
    ...row,
    user: isRecord(row.user) ? row.user.id : row.user,
  });

  routes.get(
    `${PATH}/progress_summary`,
    forReaders(({ address }) => {
      // These hold for what is searched for by last name, too.
      const filter = address.searchParams.get('qvr_filters') ?? '';
      const [, type] = /type__EQ=(\w+)/.exec(filter) ?? [];
      const rows = onboarding
        .countAll()
        .filter((row) => !type || row.type === type)
        .filter(({ status }) => !filter.includes('ARCHIVED') || status !== 'ARCHIVED');
      const page = answerList(join(rows), address, LIST);
      return { ...page, results: page.results.map(part) };
    }),
  );
  routes.post(
    `${PATH}/progress_summary/manager_view`,
    forReaders(({ address, body, user }) => {
      const types = Array.isArray(body.activity_recipients) ? body.activity_recipients : [];
      const rows = onboarding.countAll().filter((row) => {
        const person = users.get(row.user);
        const isNew = Date.parse(person?.start_date ?? '') > Date.now() - NEW_FOR;
        return types.includes(row.type) && isNew && person?.manager === user.url;
      });
      const page = answerList(join(rows), address, LIST);
      return { ...page, results: page.results.map(part) };
    }),
  );
  routes.post(
    `${PATH}/progress_summary/:id/change_status`,
    forPlanners(({ body, params }) => {
      const { id } = orNotFound(summaries.get(params.id));
      return summaries.change(id, { status: toText(body.status) });
    }),
  );
  routes.get(
    `${PATH}/progress`,
    forReaders(({ address }) => {
      const rows = activities
        .all()
        .filter(({ state }) => state !== 'SCHEDULED')
        .map((row) => ({ ...row, todo: templates.get(row.todo) }));
      const page = answerList(rows, address, LIST);
      return { ...page, results: page.results.map((row) => ({ ...row, todo: row.todo?.id })) };
    }),
  );
  routes.post(
    `${PATH}/progress/escalate`,
    forPlanners(({ body }) => {
      const person = orNotFound(users.get(toText(body.user_id)));
      const manager = users.get(person.manager?.split('/').at(-2) ?? 0);
      if (!manager) throw new Refusal(400, `${person.full_name} has no manager.`);
      const card = createCard(
        { cards, clock },
        {
          recipient: manager.id,
          type: 'THIRD_PANEL',
          behavior_type: 'ESCALATE',
          object_id: person.id,
          header: { text: `${person.full_name} is late` },
          content: [{ text: 'Perhaps you can help.' }],
        },
      );
      sockets.push('cardfeed.QvrCard', cards.put(card), [manager.id]);
      return { result: `${manager.full_name} has been told.` };
    }),
  );
}

/** What the server alone decides. */
const FIXED = new Set(['id', 'groups', 'included_todos', 'sys_date_updated']);

function addScheduleRoutes(world: World): void {
  const { clock, onboarding, routes } = world;
  const { links, schedules } = onboarding;
  const find = ({ params }: Call<User>) => orNotFound(schedules.get(params.id));
  const show = (schedule: Schedule) => ({
    ...schedule,
    groups: schedule.groups.map(showGroup),
    included_todos: links
      .all()
      .filter((link) => link.schedule === schedule.id)
      .map(({ template }) => template),
  });
  const showGroup = (group: Group) => ({ ...group, user_count: findPeople(group, world).length });
  const readFields = (body: Fields): Partial<Schedule> =>
    Object.fromEntries(Object.entries(body).filter(([key]) => !FIXED.has(key)));
  const nextGroupId = () =>
    Math.max(0, ...schedules.all().flatMap(({ groups }) => groups.map(({ id }) => id))) + 1;
  const change = (schedule: Schedule, fields: Partial<Schedule>) =>
    orNotFound(schedules.change(schedule.id, { ...fields, sys_date_updated: clock.now() }));

  routes.get(
    `${PATH}/schedule`,
    forPlanners(({ address }) => answerList(schedules.all().map(show), address, LIST)),
  );
  routes.post(
    `${PATH}/schedule`,
    forPlanners(({ body }) => {
      if (!toText(body.name).trim()) throw new Refusal(400, 'A name is needed.', 'name');
      const id = nextId(schedules);
      const start = nextGroupId();
      const groups = Array.isArray(body.groups) ? body.groups.filter(isRecord) : [];
      const created = schedules.put({
        schedule_type: null,
        ...readFields(body),
        id,
        status: 'DRAFT',
        groups: groups.map((group, index) => createGroup(start + index, id, group)),
        sys_date_updated: clock.now(),
      });
      return new Reply(201, show(created));
    }),
  );
  routes.get(
    `${PATH}/schedule/:id`,
    forPlanners((call) => show(find(call))),
  );
  for (const method of ['put', 'patch'] as const) {
    routes[method](
      `${PATH}/schedule/:id`,
      forPlanners((call) => show(change(find(call), readFields(call.body)))),
    );
  }
  routes.delete(
    `${PATH}/schedule/:id`,
    forPlanners((call) => {
      const schedule = find(call);
      onboarding.takeBack(schedule);
      for (const link of links.all()) if (link.schedule === schedule.id) links.remove(link.id);
      schedules.remove(schedule.id);
      return new Reply(204);
    }),
  );
  routes.post(
    `${PATH}/schedule/:id/change_status`,
    forPlanners((call) => {
      const status = toText(call.body.status);
      const schedule = change(find(call), { status });
      if (status === 'PUBLISHED') {
        const audience = new Set(schedule.groups.flatMap((group) => findPeople(group, world)));
        onboarding.publish(schedule, [...audience]);
      } else onboarding.takeBack(schedule);
      return show(schedule);
    }),
  );

  routes.post(
    `${PATH}/schedule/:id/groups`,
    forPlanners((call) => {
      const schedule = find(call);
      const group = createGroup(nextGroupId(), schedule.id, call.body);
      change(schedule, { groups: [...schedule.groups, group] });
      return new Reply(201, showGroup(group));
    }),
  );
  const findOwner = ({ params }: Call<User>) =>
    orNotFound(
      schedules.all().find(({ groups }) => groups.some(({ id }) => String(id) === params.id)),
    );
  for (const method of ['put', 'patch'] as const) {
    routes[method](
      `${PATH}/schedule_group/:id`,
      forPlanners((call) => {
        const owner = findOwner(call);
        const id = Number(call.params.id);
        const known = owner.groups.find((group) => group.id === id);
        const changed = createGroup(id, owner.id, { ...known, ...call.body });
        change(owner, { groups: owner.groups.map((one) => (one.id === id ? changed : one)) });
        return showGroup(changed);
      }),
    );
  }
  routes.delete(
    `${PATH}/schedule_group/:id`,
    forPlanners((call) => {
      const owner = findOwner(call);
      change(owner, { groups: owner.groups.filter(({ id }) => String(id) !== call.params.id) });
      return new Reply(204);
    }),
  );
}

/** An empty list leaves nobody out. */
function findPeople(group: Group, world: World): readonly User[] {
  const orAll = (ids: readonly number[] = []) => (ids.length > 0 ? ids : [null]);
  const { departments, include_remote: withRemote = false, job_roles: roles, locations } = group;
  const found = orAll(locations).flatMap((location) =>
    orAll(departments).flatMap((department) =>
      orAll(roles).flatMap((role) =>
        findAudience({ location, department, job_role: role, include_remote: withRemote }, world),
      ),
    ),
  );
  return [...new Set(found)];
}

function addPlacementRoutes({ clock, onboarding, routes }: World): void {
  const { intervals, links } = onboarding;
  routes.get(
    `${PATH}/schedule_interval`,
    forPlanners(({ address }) => answerList(intervals.all(), address, LIST)),
  );
  routes.get(
    `${PATH}/schedule_interval/:id`,
    forPlanners(({ params }) => orNotFound(intervals.get(params.id))),
  );
  routes.post(
    `${PATH}/schedule_interval`,
    forPlanners(({ body }) => {
      const days = Number(body.days);
      if (!Number.isInteger(days)) throw new Refusal(400, 'These are no days.', 'days');
      if (intervals.all().some((interval) => interval.days === days))
        throw new Refusal(400, 'This interval is there already.', 'days');
      const name = toText(body.name);
      return new Reply(201, intervals.put({ id: nextId(intervals), days, name }));
    }),
  );
  routes.get(
    `${PATH}/schedule_to_template`,
    forPlanners(({ address }) => answerList(links.all(), address, LIST)),
  );
  routes.post(
    `${PATH}/schedule_to_template`,
    forPlanners(({ body }) => {
      const [interval = 0, schedule = 0, template = 0] = [
        body.interval,
        body.schedule,
        body.template,
      ].map(Number);
      return new Reply(201, addLink(links, clock, { interval, schedule, template }));
    }),
  );
  routes.patch(
    `${PATH}/schedule_to_template/:id`,
    forPlanners(({ body, params }) => {
      const { id } = orNotFound(links.get(params.id));
      return links.change(id, { interval: Number(body.interval) });
    }),
  );
  routes.delete(
    `${PATH}/schedule_to_template/:id`,
    forPlanners(({ params }) => {
      links.remove(orNotFound(links.get(params.id)).id);
      return new Reply(204);
    }),
  );
}

function addTemplateRoutes({ clock, onboarding, routes }: World): void {
  const { links, schedules, templates } = onboarding;
  const find = ({ params }: Call<User>) => orNotFound(templates.get(params.id));
  const show = (template: Template) => ({
    ...template,
    schedule_with_interval: links
      .all()
      .filter((link) => link.template === template.id)
      .map(({ id, schedule: scheduleId }) => {
        const schedule = schedules.get(scheduleId);
        return {
          id,
          schedule_id: scheduleId,
          schedule_name: schedule?.name,
          schedule_description: schedule?.description,
        };
      }),
  });
  const check = ({ body }: Call<User>) => {
    if (!toText(body.title).trim()) throw new Refusal(400, 'A title is needed.', 'title');
  };
  routes.get(
    `${PATH}/template`,
    forReaders(({ address }) => answerList(templates.all().map(show), address, LIST)),
  );
  routes.get(
    `${PATH}/template/:id`,
    forReaders((call) => show(find(call))),
  );
  routes.post(
    `${PATH}/template`,
    forPlanners((call) => {
      check(call);
      const created = templates.put({
        activity_type: null,
        ...(call.body as Partial<Template>),
        title: toText(call.body.title),
        type: toText(call.body.type),
        id: nextId(templates),
        eid: clock.newId(),
        status: 'ACTIVE',
        sys_date_created: clock.now(),
      });
      return new Reply(201, show(created));
    }),
  );
  routes.put(
    `${PATH}/template/:id`,
    forPlanners((call) => {
      const { id, eid, sys_date_created: created } = find(call);
      check(call);
      const fields = { ...call.body, id, eid, sys_date_created: created } as Partial<Template>;
      return show(orNotFound(templates.change(id, fields)));
    }),
  );
  routes.post(
    `${PATH}/template/:id/change_status`,
    forPlanners((call) => {
      const status = toText(call.body.status);
      return show(orNotFound(templates.change(find(call).id, { status })));
    }),
  );
}
