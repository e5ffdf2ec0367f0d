import { omit } from 'es-toolkit/object';
import type { WorkflowRequest, WorkflowTask } from '#/workflow/records';
import { Refusal, Reply } from '../engine/call';
import { isRecord, Table, type Fields } from '../engine/records';
import { nextId } from '../engine/resource';
import { WORKFLOWS } from './all';
import type { Run, Task, Workflow } from './script';
import type { World } from '../world';
import type { Card } from '../feed/cards';
import { createCard } from '../feed/createCard';

/** A run as the company keeps it. */
type RunRow = Run & {
  readonly starting_workflow: number;
  readonly current_workflow: number;
  readonly state: 'ACTIVE' | 'ARCHIVED';
  /** Nothing before the first step, and after the last. */
  readonly task: number | null;
  /** The tasks that were passed, for the way back. */
  readonly trail: readonly { readonly workflow: number; readonly task: number }[];
  readonly history: readonly (readonly [number])[] | null;
  /** The company has begun it for somebody, who doesn't come through the sign-in of the workflow. */
  readonly isGiven: boolean;
};

interface NewRun extends Partial<RunRow> {
  readonly workflow: number;
  readonly assigned_to: number;
}

type Surroundings = Pick<World, 'cards' | 'clock' | 'sockets' | 'users'>;

/** Plays the company's workflows: who is where, what was answered, and what comes next. */
export class WorkflowRuns {
  readonly #runs = new Table<RunRow>();
  readonly #world: Surroundings;

  constructor(world: Surroundings) {
    this.#world = world;
  }

  all(): RunRow[] {
    return this.#runs.all();
  }

  /** Only for whom it concerns, also when they have done their part and handed it on. */
  find(id: unknown, userId: number): RunRow {
    const run = this.#runs.get(Number(id));
    const isConcerned =
      run &&
      ([run.owner, run.assigned_to, run.requested_for].includes(userId) ||
        this.#findCard(run.id, userId));
    if (!isConcerned) throw new Refusal(404, 'Not found.');
    return run;
  }

  findOwn(id: unknown, userId: number): RunRow {
    const run = this.find(id, userId);
    if (run.assigned_to !== userId) throw new Refusal(403, "It is somebody else's turn.");
    return run;
  }

  begin({ workflow, ...fields }: NewRun): RunRow {
    const { id } = findWorkflow(workflow);
    return this.#runs.put({
      id: Math.max(5100, nextId(this.#runs)),
      owner: fields.assigned_to,
      requested_for: fields.assigned_to,
      starting_workflow: id,
      current_workflow: id,
      state: 'ACTIVE',
      task: null,
      trail: [],
      history: null,
      isGiven: true,
      answers: {},
      frontend_scratch: {},
      backend_scratch: {},
      ...fields,
    });
  }

  change(id: number, fields: Partial<RunRow>): RunRow {
    const changed = this.#runs.change(id, fields);
    if (!changed) throw new Refusal(404, 'Not found.');
    return changed;
  }

  /** Keeps answers, or refuses them all. What was sent as null is as empty as the task's author wants it. */
  answer(run: RunRow, sent: unknown): Reply | undefined {
    const task = findTask(run);
    const names = Object.entries(task?.attributes ?? {});
    if (!task || !isRecord(sent)) return undefined;
    const entered = Object.entries(sent).flatMap(([number, attribute]) => {
      const name = names[Number(number) - 1]?.[0];
      return name && isRecord(attribute) ? [[name, attribute.attribute_value]] : [];
    });
    const answers = { ...run.answers, ...Object.fromEntries(entered) };
    const errors = Object.entries(task.check?.(answers, run) ?? {}).map(([name, message]) => ({
      message,
      parameterName: task.attributes?.[name] ?? name,
    }));
    if (errors.length > 0) return new Reply(400, { errors });
    this.change(run.id, { answers });
    return undefined;
  }

  goOn(run: RunRow, world: World): RunRow {
    if (run.state === 'ARCHIVED') throw new Refusal(400, 'This workflow is over.');
    const workflow = findWorkflow(run.current_workflow);
    const task = findTask(run);
    const tasks = listTasks(run);
    if (!task) return this.#enter(run, workflow, tasks[0], world);
    task.work?.(run, world);
    const worked = this.change(run.id, {
      trail: [...run.trail, { workflow: workflow.id, task: task.id }],
    });
    const chosen = task.next?.(worked.answers, worked);
    const next = chosen ? tasks.find(({ id }) => id === chosen) : tasks[tasks.indexOf(task) + 1];
    if (next) return this.#enter(worked, workflow, next, world);
    if (!workflow.leadsTo) return this.#end(worked);
    const following = findWorkflow(workflow.leadsTo);
    return this.#enter(worked, following, following.tasks[0], world);
  }

  goBack(run: RunRow): RunRow {
    const last = run.trail.at(-1);
    if (!last) return run;
    return this.change(run.id, {
      trail: run.trail.slice(0, -1),
      current_workflow: last.workflow,
      task: last.task,
    });
  }

  /** The run as its person gets it. Whose turn it isn't gets no task. */
  describe(run: RunRow, userId: number, language = 'en'): WorkflowRequest & Fields {
    const { history, answers } = run;
    const workflow = findWorkflow(run.current_workflow);
    const task = findTask(run);
    const tasks = listTasks(run);
    const at = tasks.findIndex(({ id }) => id === run.task);
    const steps = tasks.length;
    return {
      ...omit(run, ['answers', 'history', 'task', 'trail']),
      current_workflow_name: workflow.name,
      max_steps: steps,
      steps_completed: run.state === 'ARCHIVED' ? steps : Math.max(0, at),
      other_info: history ? { history } : null,
      current_workflowtask:
        task && run.assigned_to === userId ? describeTask(task, answers, language) : null,
    };
  }

  #enter(run: RunRow, workflow: Workflow, task: Task | undefined, world: World): RunRow {
    if (!task) return this.#end(run);
    const isNewWorkflow = run.history?.at(-1)?.[0] !== workflow.id;
    const assignee = task.assign?.(run) ?? run.assigned_to;
    const entered = this.change(run.id, {
      current_workflow: workflow.id,
      task: task.id,
      assigned_to: assignee,
      history: isNewWorkflow ? [...(run.history ?? []), [workflow.id]] : run.history,
      answers: { ...task.prepare?.(run, world), ...run.answers },
    });
    if (assignee !== run.assigned_to || !this.#findCard(run.id, assignee)) this.#handOn(entered);
    const header = { text: this.#writeTitle(entered) };
    for (const card of this.#cardsOf(run.id)) {
      if (card.header.text !== header.text) this.#push({ ...card, header });
    }
    return entered;
  }

  #end(run: RunRow): RunRow {
    for (const card of this.#cardsOf(run.id)) {
      this.#push({ ...card, operation_state: 'RESOLVED' });
    }
    return this.change(run.id, { state: 'ARCHIVED', task: null });
  }

  /** Everybody whom it concerns sees in the feed whose turn it is. */
  #handOn(run: RunRow): void {
    for (const card of this.#cardsOf(run.id)) {
      this.#push({ ...card, assigned_user: run.assigned_to, operation_state: 'ACTIVE' });
    }
    if (!this.#findCard(run.id, run.assigned_to)) this.addCard(run);
  }

  addCard(run: RunRow): void {
    const { summary } = findWorkflow(run.starting_workflow);
    const card = createCard(this.#world, {
      recipient: run.assigned_to,
      type: 'WORKFLOW',
      object_id: run.id,
      header: { text: this.#writeTitle(run) },
      content: [{ text: summary }],
      frontend_blob: { cta_button: [{ text: 'Continue' }] },
      assigned_user: run.assigned_to,
      business_obj_owner: run.owner,
    });
    this.#push(card);
  }

  #writeTitle(run: RunRow): string {
    const { findPerson, name } = findWorkflow(run.starting_workflow);
    const person = findPerson?.(run, this.#world.users);
    return person ? `${name}: ${person}` : name;
  }

  #push(card: Card): void {
    const { cards, clock, sockets } = this.#world;
    const changed = cards.put({ ...card, sys_date_updated: clock.now() });
    sockets.push('cardfeed.QvrCard', changed, [card.recipient]);
  }

  #cardsOf(runId: number): Card[] {
    return this.#world.cards
      .all()
      .filter(({ type, object_id: id }) => type === 'WORKFLOW' && id === runId);
  }

  #findCard(runId: number, userId: number): Card | undefined {
    return this.#cardsOf(runId).find(
      ({ recipient, state }) => recipient === userId && state !== 'DELETED',
    );
  }
}

export function findWorkflow(id: unknown): Workflow {
  const workflow = WORKFLOWS.find((candidate) => candidate.id === Number(id));
  if (!workflow) throw new Refusal(404, 'There is no such workflow.');
  return workflow;
}

function findTask(run: RunRow): Task | undefined {
  return listTasks(run).find(({ id }) => id === run.task);
}

function listTasks({ current_workflow: workflow, isGiven }: RunRow): readonly Task[] {
  const { signIn, tasks } = findWorkflow(workflow);
  return signIn && !isGiven ? [signIn, ...tasks] : tasks;
}

/** A task as its page gets it, with what was entered before under the same names. */
export function describeTask(task: Task, answers: Fields, language: string): WorkflowTask {
  const { attributes = {}, blocks, nav = {}, intl, texts = {} } = task;
  const records = Object.entries(attributes).map(([name, label], index) => [
    String(index + 1),
    { name, label, attribute_value: answers[name] ?? '' },
  ]);
  return {
    id: task.id,
    name: task.name,
    attributes: Object.fromEntries(records),
    frontend_blob: { blocks, nav, ...(intl && { intl }) },
    frontend_intl: texts[language] ?? texts.en ?? {},
  };
}
