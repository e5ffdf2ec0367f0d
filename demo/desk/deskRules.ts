/*
 * Registers the routes for two sets of rules: the substates teams give to the states of their
 * cases, and the conditions set for certain steps. Substates may be changed by a lead of the team
 * or an administrator, conditions by administrators alone. Both live in tables of the desk. The
 * conditions of one department also form an ordered list, which is numbered afresh after one is
 * added or removed.
 */
import { nameKinds, type SearchCondition, type Substate } from './kinds';
import { toEid } from './teams';
import { orNotFound, Refusal, Reply, requireGroup, type Call } from '../engine/call';
import { answerList } from '../engine/list';
import { toText, type Fields } from '../engine/records';
import { nextId } from '../engine/resource';
import type { World } from '../world';
import { requireTeamRight } from './deskTeams';
import type { User } from '../people/users';

const SUBSTATE = 'task/v0.1/task_sub_status';
const CONDITION = 'case_mgmt/v0.1/conditions';

/** What teams make of the states of their cases, and what agents have to do before some steps. */
export function addDeskRuleRoutes(world: World): void {
  addSubstates(world);
  addConditions(world);
}

function addSubstates({ desk, routes }: World): void {
  const { substates } = desk;
  // The checks run in a fixed order: the team, the right to change it, type and state, then
  // uniqueness. The team has to be found first because the right depends on who leads it.
  const readFields = ({ body, user }: Call<User>, own?: Substate): Omit<Substate, 'id' | 'eid'> => {
    // The body lies over the present row, so a key it leaves out keeps its value. The result is
    // picked field by field below, and stray keys of the body go no further.
    const fields: Fields = { ...own, ...body };
    const team = desk.allTeams().find(({ eid }) => eid === fields.service_team);
    if (!team) throw new Refusal(400, 'There is no such team.', 'service_team');
    requireTeamRight(team, user);
    const kinds = nameKinds(toText(fields.task_type), toText(fields.parent));
    if (!kinds.task_type) throw new Refusal(400, 'There is no such type.', 'task_type');
    if (!kinds.parent) throw new Refusal(400, 'There is no such state.', 'parent');
    const label = toText(fields.sub_status).trim();
    // Team, type, state and label together have to be unique. The same label may stand under two
    // states, or in two teams. It is trimmed beforehand, so spaces around it do not make it a new
    // one.
    const isTaken = substates
      .all()
      .some(
        (other) =>
          other.id !== own?.id &&
          other.service_team === team.eid &&
          other.task_type === kinds.task_type &&
          other.parent === kinds.parent &&
          other.sub_status === label,
      );
    if (isTaken) throw new Refusal(400, 'The fields must make a unique set.');
    // The label is stored under two names with the same text. `active` takes nothing but a real
    // true; the text "true" counts as false.
    return {
      ...kinds,
      label,
      sub_status: label,
      service_team: team.eid,
      order: Number(fields.order),
      active: fields.active === true,
    };
  };
  routes.get(SUBSTATE, ({ address }) => answerList(substates.all(), address));
  routes.post(SUBSTATE, (call) => {
    const id = nextId(substates);
    // There is no check of rights to be seen here because `readFields` does it, and it throws
    // before `put` is reached.
    return new Reply(201, substates.put({ id, eid: toEid(id), ...readFields(call) }));
  });
  routes.put(`${SUBSTATE}/:id`, (call) => {
    const own = orNotFound(substates.get(call.params.id));
    return substates.change(own.id, readFields(call, own));
  });
  routes.delete(`${SUBSTATE}/:id`, (call) => {
    const { id, service_team: eid } = orNotFound(substates.get(call.params.id));
    const team = desk.allTeams().find((candidate) => candidate.eid === eid);
    if (team) requireTeamRight(team, call.user);
    substates.remove(id);
    return new Reply(204);
  });
}

function addConditions({ desk, routes }: World): void {
  const { conditions } = desk;
  // Rights come before the lookup, so somebody who is no administrator gets the same refusal
  // whether or not the id exists.
  const find = (call: Call<User>) => {
    requireGroup(call, 'ADMIN');
    return orNotFound(conditions.get(call.params.id));
  };
  /** They are numbered without a gap. */
  const number = (rows: readonly SearchCondition[]) => {
    // The place in the list becomes the number: rows with the ids 7, 3 and 9 get 0, 1 and 2. Rows
    // that are not passed in keep theirs, so callers hand over one whole department.
    for (const [index, { id }] of rows.entries()) {
      conditions.change(id, { order_of_execution: index });
    }
  };
  // Nothing falls back on the present row here: a field the body leaves out is emptied by a `put`.
  // `is_active` is not read, as it has a `patch` of its own.
  const readFields = ({ body }: Call<User>) => {
    const action = toText(body.action);
    if (!['REASSIGN_SERVICE_TEAM', 'RESOLVE_TASK'].includes(action)) {
      throw new Refusal(400, 'There is no such step.', 'action');
    }
    return {
      action,
      service_team: toText(body.service_team) || null,
      task_intent: toText(body.task_intent) || null,
      task_type: toText(body.task_type) || null,
      task_category: toText(body.task_category) || null,
      order_at_bottom: body.order_at_bottom === true,
    };
  };
  routes.get(CONDITION, ({ address }) => answerList(conditions.all(), address));
  routes.post(CONDITION, (call) => {
    requireGroup(call, 'ADMIN');
    const department = desk.departments
      .all()
      .find(({ eid }) => eid === call.body.service_department);
    if (!department) {
      throw new Refusal(400, 'There is no such department.', 'service_department');
    }
    // Taken before the new row is stored, so that it is not in the list twice after the splice.
    const others = desk.listConditions(department.eid);
    const id = nextId(conditions);
    const added = conditions.put({
      ...readFields(call),
      id,
      eid: toEid(id),
      service_department: department.eid,
      order_of_execution: 0,
      is_active: true,
    });
    // With three others and a wanted place of 1, the new row comes second and the four are
    // numbered 0 to 3. A place past the end means the end, and a missing one gives NaN, which
    // `toSpliced` takes as 0, the front.
    number(others.toSpliced(Number(call.body.order_of_execution), 0, added));
    // Read again, because `added` was made with the provisional 0.
    return new Reply(201, conditions.get(id));
  });
  // Arguments are evaluated from left to right, so `find` checks rights and id before the body is
  // looked at.
  routes.put(`${CONDITION}/:id`, (call) => conditions.change(find(call).id, readFields(call)));
  routes.patch(`${CONDITION}/:id`, (call) =>
    conditions.change(find(call).id, { is_active: call.body.is_active === true }),
  );
  routes.delete(`${CONDITION}/:id`, (call) => {
    const { id, service_department: department } = find(call);
    conditions.remove(id);
    // Listed after the removal, so the numbers close up: of three rows, the two left get 0 and 1.
    number(desk.listConditions(department));
    return new Reply(204);
  });
  routes.post(`${CONDITION}/swap`, (call) => {
    requireGroup(call, 'ADMIN');
    const [one, other] = [call.body.eid1, call.body.eid2].map((wanted) =>
      orNotFound(conditions.all().find(({ eid }) => eid === wanted)),
    );
    // Narrows the types, since places taken from an array by destructuring may be undefined to the
    // compiler.
    if (!one || !other) return undefined;
    // Rows numbered 1 and 3 end up as 3 and 1. The second change takes the old number from `one`,
    // so it needs `change` to leave the object found above as it was.
    conditions.change(one.id, { order_of_execution: other.order_of_execution });
    conditions.change(other.id, { order_of_execution: one.order_of_execution });
    return {};
  });
}
