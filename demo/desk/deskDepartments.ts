/*
 * Registers the routes for departments, their contact groups, their ticket routes and the task
 * categories. The handlers close over the desk's tables and share them, so nothing is kept here
 * between calls. A changing call first asks for ADMIN, then looks up and reads what it needs, and
 * writes last, so a refused call has stored no record. Ticket routes and categories point to a
 * department by its id, which has to exist before they can be made.
 */
import type { Category } from './kinds';
import { DEPARTMENT_KINDS, TASK_CLASSIFICATIONS, TEAM_CLASSIFICATIONS } from './kinds';
import { createDepartment, toEid, type ServiceDepartment } from './teams';
import { orNotFound, Refusal, Reply, requireGroup, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { toText, type Fields } from '../engine/records';
import { nextId } from '../engine/resource';
import type { World } from '../world';
import type { User } from '../people/users';

const DEPARTMENT = 'case_mgmt/v0.1/service_department';
const ROUTE = 'case_mgmt/v0.1/service_department_route';
const CATEGORY = 'task/v0.1/categories';

/** Departments and categories: everybody who hands a case on reads them, administrators change them. */
export function addDeskDepartmentRoutes(world: World): void {
  addDepartments(world);
  addContacts(world);
  addTicketRoutes(world);
  addCategories(world);
  const { routes } = world;
  routes.get('case_mgmt/v0.1/qvr_service_department', ({ address }) =>
    answerList(DEPARTMENT_KINDS, address),
  );
  routes.get('case_mgmt/v0.1/service_team_classification', ({ address }) =>
    answerList(TEAM_CLASSIFICATIONS, address),
  );
  routes.get('task/v0.1/task_classification', ({ address }) =>
    answerList(TASK_CLASSIFICATIONS, address),
  );
}

function addDepartments({ clock, desk, routes }: World): void {
  const { departments } = desk;
  const find = ({ params }: Call<User>) => orNotFound(departments.get(params.id));
  // Serves both creating and changing: what the body leaves out comes from `own`, which is
  // undefined for a new department. A refusal is thrown from here, before the caller writes.
  const readFields = (
    { body }: Call<User>,
    own?: ServiceDepartment,
  ): Partial<ServiceDepartment> => {
    // With `??` a null in the body also falls back on the present name, while an empty text does
    // not and is refused below.
    const name = toText(body.display_name ?? own?.display_name).trim();
    if (!name) throw new Refusal(400, 'This field may not be blank.', 'display_name');
    // A department may keep its own name, so its id is left out of the search; without `own` every
    // department counts. The comparison is exact, so "Repairs" and "repairs" can stand side by
    // side.
    const isTaken = departments
      .all()
      .some((other) => other.id !== own?.id && other.display_name === name);
    if (isTaken) throw new Refusal(400, `There is a department "${name}" already.`, 'display_name');
    const kind = toText(body.service_department ?? own?.service_department);
    if (!DEPARTMENT_KINDS.some((known) => known.name === kind)) {
      throw new Refusal(400, 'There is no such kind of department.', 'service_department');
    }
    // A missing, null or zero contact keeps the present owner: a body with 0 and an owner of 129
    // gives 129. The number is then stored twice, plain in `owner` and wrapped in
    // `technical_contact`, and the two have to agree.
    const contact = Number(body.technical_contact) || own?.owner || 0;
    return {
      name,
      display_name: name,
      description: toText(body.description ?? own?.description),
      service_department: kind,
      service_department_type_id: kind,
      default_task_type: toText(body.default_task_type ?? own?.default_task_type),
      loc_display_preference: toText(body.loc_display_preference ?? own?.loc_display_preference),
      owner: contact,
      technical_contact: { id: contact },
      sys_date_updated: clock.now(),
    };
  };

  // The list gives `technical_contact` as a plain id, while the route for a single department
  // gives the stored object. The spread makes new rows, so the stored ones keep their form.
  routes.get(DEPARTMENT, ({ address }) =>
    answerList<Fields>(
      departments
        .all()
        .map((department) => ({ ...department, technical_contact: department.owner })),
      address,
    ),
  );
  routes.get(`${DEPARTMENT}/:id`, find);
  routes.post(DEPARTMENT, (call) => {
    requireGroup(call, 'ADMIN');
    // The blanks only satisfy `createDepartment`; what the body says is laid over them below. The
    // four task types are not among the fields read from the body.
    const created = createDepartment({
      id: nextId(departments),
      name: '',
      kind: '',
      preference: '',
      types: ['case', 'incident', 'qvr_service_request', 'action_item'],
      description: '',
      contact: 0,
      updated: clock.now(),
    });
    // The order counts: `readFields` comes last and so replaces the blanks, and it throws before
    // `put` if the body is no good.
    const department = { ...created, sys_date_created: clock.now(), ...readFields(call) };
    return new Reply(201, departments.put(department));
  });
  routes.patch(`${DEPARTMENT}/:id`, (call) => {
    requireGroup(call, 'ADMIN');
    const own = find(call);
    return departments.change(own.id, readFields(call, own));
  });
  routes.delete(`${DEPARTMENT}/:id`, (call) => {
    requireGroup(call, 'ADMIN');
    const { id } = find(call);
    // Teams hold on to their department, so it can go only after they have.
    if (desk.allTeams().some((team) => team.service_department.id === id)) {
      throw new Refusal(400, 'This department still has teams.');
    }
    departments.remove(id);
    // Ticket routes mean nothing without their department and would otherwise go on naming an id
    // that is gone.
    for (const route of desk.routes.all()) {
      if (route.service_department === id) desk.routes.remove(route.id);
    }
    return new Reply(204);
  });
}

function addContacts({ desk, routes, users }: World): void {
  // Makes one route for each name; `apply` is the one thing in which adding and removing differ.
  const change = (name: string, apply: (group: Set<number>, user: number) => unknown) =>
    routes.post(`${DEPARTMENT}/:id/${name}`, (call) => {
      requireGroup(call, 'ADMIN');
      const { id } = orNotFound(desk.departments.get(call.params.id));
      const user = users.get(toText(call.body.user));
      if (!user) throw new Refusal(400, 'Nobody here has this id.', 'user');
      // A department without contacts yet starts from an empty set, and the stored set stays as it
      // was until the new one replaces it. Adding somebody twice or removing a stranger changes
      // nothing.
      const group = new Set(desk.contacts.get(id));
      apply(group, user.id);
      desk.contacts.set(id, group);
      return desk.departments.get(id);
    });
  change('add_user_to_group', (group, user) => group.add(user));
  change('remove_user_from_group', (group, user) => group.delete(user));
}

function addTicketRoutes({ desk, routes }: World): void {
  // Creating and changing a ticket route share this check; the three words have to match letter
  // for letter.
  const readTarget = ({ body }: Call<User>) => {
    const target = toText(body.route_to);
    if (['QUARVEL', 'THIRD_PARTY', 'BOTH'].includes(target)) return target;
    throw new Refusal(400, 'Tickets can’t go there.', 'route_to');
  };
  routes.get(ROUTE, ({ address }) => answerList(desk.routes.all(), address));
  routes.post(ROUTE, (call) => {
    requireGroup(call, 'ADMIN');
    const { id } = orNotFound(desk.departments.get(toText(call.body.service_department)));
    const route = { id: nextId(desk.routes), service_department: id, route_to: readTarget(call) };
    return new Reply(201, desk.routes.put(route));
  });
  // A ticket route keeps its department for good: whatever else the body holds, just the target is
  // changed.
  routes.put(`${ROUTE}/:id`, (call) => {
    requireGroup(call, 'ADMIN');
    const { id } = orNotFound(desk.routes.get(call.params.id));
    return desk.routes.change(id, { route_to: readTarget(call) });
  });
}

function addCategories({ clock, desk, routes }: World): void {
  const { categories } = desk;
  // What it returns leaves out `id`, `eid` and the date of creation, so a body that carries them
  // cannot replace them.
  const readFields = (
    call: Call<User>,
    own?: Category,
  ): Omit<Category, 'eid' | 'id' | 'sys_date_created'> => {
    // Unlike with departments, a null in the body counts here and replaces the present value; only
    // a key that is absent keeps it.
    const body: Fields = { ...own, ...call.body };
    const name = toText(body.name).trim();
    if (!name) throw new Refusal(400, 'This field may not be blank.', 'name');
    // An unknown classification is not refused but stored as null with an empty name. Id and name
    // come from the same entry, so they cannot drift apart.
    const kind = TASK_CLASSIFICATIONS.find(({ id }) => id === Number(body.classification));
    return {
      name,
      service_department: orNotFound(desk.departments.get(toText(body.service_department))).id,
      classification: kind?.id ?? null,
      classification_name: kind?.name ?? '',
      teams: Array.isArray(body.teams) ? body.teams.map(Number) : [],
      response_sla: Number(body.response_sla),
      resolve_sla: Number(body.resolve_sla),
      keywords: body.keywords ?? [],
      sys_date_updated: clock.now(),
    };
  };
  routes.get(CATEGORY, ({ address }) => answerList<Fields>(categories.all(), address));
  routes.post(CATEGORY, (call) => {
    requireGroup(call, 'ADMIN');
    const id = nextId(categories);
    const created = { id, eid: toEid(id), sys_date_created: clock.now(), ...readFields(call) };
    return new Reply(201, categories.put(created));
  });
  routes.patch(`${CATEGORY}/:id`, (call) => {
    requireGroup(call, 'ADMIN');
    const own = orNotFound(categories.get(call.params.id));
    return categories.change(own.id, readFields(call, own));
  });
  routes.delete(`${CATEGORY}/:id`, (call) => {
    requireGroup(call, 'ADMIN');
    categories.remove(orNotFound(categories.get(call.params.id)).id);
    return new Reply(204);
  });
}
