/*
 * Registers the routes through which workflows, tasks, condition sets and conditions are read and
 * written. They work on the book that belongs to the runs, so an edit also reaches runs that are
 * under way. Apart from the list of workflows, each route goes through one wrapper that checks the
 * group first. Bodies are turned into partial rows that hold just the fields that were sent;
 * creating lays them over defaults, changing lays them over the stored row. Sets tie it together:
 * a task or workflow links to a set, and conditions belong to one.
 */
import { omit } from 'es-toolkit/object';
import { orNotFound, Refusal, Reply, requireGroup, type Call } from '../engine/call';
import { isFilter } from '../engine/filter';
import { answerList } from '../engine/list';
import { isRecord, toText, type Fields } from '../engine/records';
import { nextId } from '../engine/resource';
import type { User } from '../people/users';
import type { World } from '../world';
import { describeCondition, readId, toEid, type ConditionRow, type TaskRow } from './WorkflowBook';

const API = 'workflow/v0.1';
const LINK = 'post_condition_group';

/** Lets administrators write workflows. Everybody may know their names, to begin one. */
export function addWorkflowEditing({ routes, workflowRuns: { book } }: World): void {
  const { conditions, sets, tasks, workflows } = book;
  // Wraps a handler so that the group is checked before anything is read or stored. The id is the
  // number from the path; on routes without :id it means nothing, and their handlers don't take
  // it.
  const asAdmin =
    (handler: (call: Call<User>, id: number) => unknown) =>
    (call: Call<User>): unknown => {
      requireGroup(call, 'ADMIN');
      return handler(call, Number(call.params.id));
    };

  // Gives the refusal, or undefined when the name may be used, so that callers can continue with
  // ??. The workflow's own id is left out of the comparison; otherwise saving it under its present
  // name would be refused.
  const refuseName = (name: string, id?: number) => {
    const isTaken = workflows.all().some((one) => one.id !== id && one.name === name);
    if (name && !isTaken) return undefined;
    const message = isTaken ? 'There is a workflow with this name.' : 'This needs a name.';
    return new Reply(400, { errors: [{ message, parameterName: 'name' }], name: [message] });
  };
  // Open to everybody who is signed in, which is why the link to the condition set is taken out of
  // each entry here.
  routes.get(`${API}/workflow`, ({ address }) =>
    answerList(
      workflows.all().map((workflow) => omit(book.describeWorkflow(workflow), [LINK])),
      address,
      { isFilterEncodedTwice: true },
    ),
  );
  routes.post(
    `${API}/workflow`,
    asAdmin(({ body }) => {
      const name = toText(body.name).trim();
      const id = nextId(workflows);
      // A function, not a value: it runs only when refuseName has found nothing, so a refused name
      // leaves no row behind.
      const create = () => workflows.put({ id, eid: toEid('b', id), name, set: null });
      return refuseName(name) ?? new Reply(201, book.describeWorkflow(create()));
    }),
  );
  routes.get(
    `${API}/workflow/:id`,
    asAdmin((_, id) => book.describeWorkflow(orNotFound(workflows.get(id)))),
  );
  // Serves PUT and PATCH alike, so what a PUT leaves out also stays as it was. An unknown id is
  // answered with "not found" before the name is judged.
  const changeWorkflow = asAdmin(({ body }, id) => {
    const { name: known } = orNotFound(workflows.get(id));
    const name = 'name' in body ? toText(body.name).trim() : known;
    const change = () => workflows.change(id, { name, ...readSet(body) });
    return refuseName(name, id) ?? book.describeWorkflow(orNotFound(change()));
  });
  routes.put(`${API}/workflow/:id`, changeWorkflow);
  routes.patch(`${API}/workflow/:id`, changeWorkflow);

  // Takes over only what was sent in a usable shape. A blob or attributes that aren't a record are
  // skipped without an error, and the row keeps its value, or the default of a new task.
  const readTask = (body: Fields): Partial<TaskRow> => ({
    ...('name' in body && { name: toText(body.name) }),
    ...(isRecord(body.frontend_blob) && {
      frontend_blob: body.frontend_blob as unknown as TaskRow['frontend_blob'],
    }),
    ...(isRecord(body.frontend_intl) && {
      frontend_intl: body.frontend_intl as TaskRow['frontend_intl'],
    }),
    ...(isRecord(body.attributes) && { attributes: body.attributes as TaskRow['attributes'] }),
    ...readSet(body),
  });
  routes.post(
    `${API}/workflowtask`,
    asAdmin(({ body }) => {
      const id = nextId(tasks);
      // The defaults come first, so that readTask can replace them. Unlike a workflow, a task may
      // be stored with an empty name.
      const task = {
        id,
        eid: toEid('a', id),
        name: '',
        attributes: {},
        frontend_blob: { blocks: [], nav: {} },
        frontend_intl: { keys: [] },
        set: null,
        ...readTask(body),
      };
      return new Reply(201, book.describeTask(tasks.put(task)));
    }),
  );
  routes.get(
    `${API}/workflowtask/:id`,
    asAdmin((_, id) => book.describeTask(orNotFound(tasks.get(id)))),
  );
  routes.patch(
    `${API}/workflowtask/:id`,
    asAdmin(({ body }, id) => book.describeTask(orNotFound(tasks.change(id, readTask(body))))),
  );
  routes.delete(
    `${API}/workflowtask/:id`,
    asAdmin((_, id) => new Reply(tasks.remove(id) ? 204 : 404)),
  );

  // Reads the set anew, so callers answer with what is stored. It also supplies the 404 for the
  // PATCH below, which doesn't look at the result of its own change.
  const describeSet = (id: number) => orNotFound(book.describeSet(id) ?? undefined);
  routes.post(
    `${API}/workflowconditionset`,
    asAdmin(({ body }) => {
      const id = nextId(sets);
      const name = toText(body.name);
      sets.put({ id, name, failure_workflow: null, failure_workflow_task: null });
      return new Reply(201, describeSet(id));
    }),
  );
  routes.get(
    `${API}/workflowconditionset/:id`,
    asAdmin((_, id) => describeSet(id)),
  );
  routes.patch(
    `${API}/workflowconditionset/:id`,
    asAdmin(({ body }, id) => {
      const { name, failure_workflow: workflow, failure_workflow_task: task } = body;
      // Undefined leaves a field alone, while an empty text becomes null and so clears the target.
      sets.change(id, {
        ...(name !== undefined && { name: toText(name) }),
        ...(workflow !== undefined && { failure_workflow: toText(workflow) || null }),
        ...(task !== undefined && { failure_workflow_task: toText(task) || null }),
      });
      return describeSet(id);
    }),
  );
  routes.delete(
    `${API}/workflowconditionset/:id`,
    asAdmin((_, id) => {
      // The conditions are found by the id of their set and go with it, so none stays behind
      // pointing to a set that is gone.
      for (const condition of book.listConditions(id)) conditions.remove(condition.id);
      return new Reply(sets.remove(id) ? 204 : 404);
    }),
  );

  routes.post(
    `${API}/condition`,
    asAdmin(({ body }) => {
      const id = nextId(conditions);
      // What was sent comes last and wins over the empty fields, but readCondition yields neither
      // id nor eid, so a body can't set them. If it throws, nothing has been stored.
      const condition = { ...EMPTY_CONDITION, id, eid: toEid('c', id), ...readCondition(body) };
      return new Reply(201, describeCondition(conditions.put(condition)));
    }),
  );
  routes.patch(
    `${API}/condition/:id`,
    asAdmin(({ body }, id) =>
      describeCondition(orNotFound(conditions.change(id, readCondition(body)))),
    ),
  );
  routes.delete(
    `${API}/condition/:id`,
    asAdmin((_, id) => new Reply(conditions.remove(id) ? 204 : 404)),
  );

  routes.get(
    `${API}/object_mapping`,
    asAdmin(({ address }) => answerList(OBJECT_MAPPINGS, address)),
  );
}

const EMPTY_CONDITION: Omit<ConditionRow, 'id' | 'eid'> = {
  set: null,
  description: '',
  conditions: '',
  ordering: null,
  success_workflow: null,
  success_workflow_task: null,
  object_instances: null,
};

/**
 * Builds a partial row for both creating and changing. A field that is undefined is left out, so a
 * change doesn't touch it. A null ordering was sent, and is stored as null.
 */
function readCondition(body: Fields): Partial<ConditionRow> {
  const texts = ['description', 'conditions', 'success_workflow', 'success_workflow_task'] as const;
  const sent = texts.filter((name) => body[name] !== undefined);
  const conditions = toText(body.conditions).trim();
  // An empty condition passes; any other text must be a filter such as city__EQ=Kyoto, or the
  // whole request is refused.
  if (conditions && !isFilter(conditions)) {
    throw new Refusal(400, 'A condition looks like this: city__EQ=Kyoto', 'conditions');
  }
  const instances = body.object_instances;
  return {
    ...Object.fromEntries(sent.map((name) => [name, toText(body[name])])),
    ...(body.ordering !== undefined && { ordering: body.ordering }),
    ...(instances !== undefined && {
      object_instances: instances as ConditionRow['object_instances'],
    }),
    ...(body.workflow_condition_set !== undefined && {
      set: toNumber(body.workflow_condition_set),
    }),
  };
}

/** Tasks and workflows are told what follows by the address of the set. */
function readSet({ post_condition: set }: Fields): { readonly set?: number | null } {
  // No post_condition gives an empty object, which keeps the present link when it is spread into a
  // change. One that was sent without a usable id gives null and removes the link.
  return set === undefined ? {} : { set: toNumber(set) };
}

/**
 * Both 0 and NaN are falsy and end as null, so a row holds either a real id or none.
 */
function toNumber(address: unknown): number | null {
  return Number(readId(address)) || null;
}

/** What tasks may read and write. */
const OBJECT_MAPPINGS = [
  {
    app_label: 'qvruser.qvruser',
    attributes: {
      first_name: 'readonly',
      last_name: 'readonly',
      nickname: 'write',
      title: 'readonly',
      about_me: 'write',
      office_location: 'write',
    },
  },
  { app_label: 'workflow.workflowrequest', attributes: { state: 'readonly' } },
  { app_label: 'places.location', attributes: {} },
];
