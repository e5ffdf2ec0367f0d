/*
 * Keeps the runs and moves them through the tasks of the book. A run begins without a task; going
 * on enters the first one, and later steps add the task just passed to the trail, choose the next
 * and enter it, or end the run. Answers lie in the run by attribute name, so tasks and workflows
 * share them. Each step may hand the run to another person and brings the feed cards in line.
 * Names, tasks and conditions come from the editable book, while functions such as check, next or
 * assign come from the workflows in the code.
 */
import { mapValues, omit, pick } from 'es-toolkit/object';
import type { WorkflowRequest, WorkflowTask } from '#/workflow/records';
import type { TaskAttribute } from '#/workflow-editor/records';
import { Refusal, Reply } from '../engine/call';
import { isRecord, Table, type Fields } from '../engine/records';
import { nextId } from '../engine/resource';
import { WORKFLOWS } from './all';
import type { Answers, Run, Task, Workflow } from './script';
import { toTaskRow, WorkflowBook, type TaskRow, type WorkflowRow } from './WorkflowBook';
import type { World } from '../world';
import type { Card } from '../feed/cards';
import { createCard } from '../feed/createCard';

/** A run as the company keeps it. */
type RunRow = Run & {
  /**
   * Stays as it was, and gives the cards their title and summary. The current workflow changes
   * when one workflow leads on to another.
   */
  readonly starting_workflow: number;
  readonly current_workflow: number;
  readonly state: 'ACTIVE' | 'ARCHIVED';
  /** Nothing before the first step, and after the last. */
  readonly task: number | null;
  /** The tasks that were passed, for the way back. */
  readonly trail: readonly { readonly workflow: number; readonly task: number }[];
  /**
   * The workflows entered so far, one id in each entry, or null until the first task is entered.
   */
  readonly history: readonly (readonly [number])[] | null;
  /** The company has begun it for somebody, who doesn't come through the sign-in of the workflow. */
  readonly isGiven: boolean;
};

interface NewRun extends Partial<RunRow> {
  readonly workflow: number;
  readonly assigned_to: number;
}

/**
 * Only what the cards and user records need. The whole world, of which these runs are a part, is
 * handed to goOn for the functions of the tasks.
 */
type Surroundings = Pick<World, 'cards' | 'clock' | 'sockets' | 'users'>;

/** Marks what stands in the record of the person whom a run is about. */
const ABOUT = 'workflowrequest.requested_for';

/** The texts of a task's keys, in the language of whoever reads it. */
export type Translate = (keys: readonly string[]) => Readonly<Record<string, string>>;

/** Plays the company's workflows: who is where, what was answered, and what comes next. */
export class WorkflowRuns {
  /**
   * Shared with the editing routes. Tasks are looked up in it at each step and not copied into the
   * run, so edits take effect at once.
   */
  readonly book = new WorkflowBook();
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

  /**
   * Stores the run but enters no task and adds no card. Fields that are given win over the
   * defaults, also when they are null.
   */
  begin({ workflow, ...fields }: NewRun): RunRow {
    const { id } = this.#findWorkflow(workflow);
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

  /**
   * Returns the changed row. Callers must continue with that one, as goOn does when it chooses by
   * the answers.
   */
  change(id: number, fields: Partial<RunRow>): RunRow {
    const changed = this.#runs.change(id, fields);
    if (!changed) throw new Refusal(404, 'Not found.');
    return changed;
  }

  /** Keeps answers, or refuses them all. What was sent as null is as empty as the task's author wants it. */
  answer(run: RunRow, sent: unknown): Reply | undefined {
    const task = this.#findTask(run);
    if (!task || !isRecord(sent)) return undefined;
    // Turns keys into names: if attribute 1 is named visitor, a value sent under "1" is kept as
    // visitor. Keys that the task doesn't have are dropped.
    const entered = Object.entries(sent).flatMap(([key, attribute]) => {
      const known = task.attributes[key];
      return known && isRecord(attribute) ? [[known.name, attribute.attribute_value]] : [];
    });
    const answers = { ...run.answers, ...Object.fromEntries(entered) };
    // The check sees earlier answers together with the new ones. It reports by name, and the page
    // is given the label. Nothing has been stored yet, so one problem refuses all that was sent.
    const errors = Object.entries(findScript(task)?.check?.(answers, run) ?? {}).map(
      ([name, message]) => {
        const attribute = Object.values(task.attributes).find((one) => one.name === name);
        return { message, parameterName: attribute?.label ?? name };
      },
    );
    if (errors.length > 0) return new Reply(400, { errors });
    this.change(run.id, { answers });
    const written = Object.values(task.attributes).filter(
      ({ action, object }) => action === 'write' && object === ABOUT,
    );
    // Attributes marked for writing also go into the record of the person whom the run is about.
    // The values come from the merged answers, so an earlier answer of the same name is written
    // too.
    if (run.requested_for) {
      const names = written.map(({ name }) => name);
      this.#world.users.change(run.requested_for, pick(answers, names));
    }
    return undefined;
  }

  goOn(run: RunRow, world: World): RunRow {
    // An ended run has no task, just like a new one. Without this refusal it would start again at
    // the first task.
    if (run.state === 'ARCHIVED') throw new Refusal(400, 'This workflow is over.');
    const workflow = this.#findWorkflow(run.current_workflow);
    const task = this.#findTask(run);
    const tasks = this.#listTasks(run);
    if (!task) return this.#enter(run, workflow, tasks[0], world);
    const script = findScript(task);
    // Comes before the change, so if it throws, the run stays at its task and the trail doesn't
    // grow.
    script?.work?.(run, world);
    const worked = this.change(run.id, {
      trail: [...run.trail, { workflow: workflow.id, task: task.id }],
    });
    const isSignIn = task.id === findStory(workflow.id)?.signIn?.id;
    // A sign-in stands at place 0 of the list, so the first real task is at 1. Otherwise the
    // function of the task chooses first, and the conditions in the book are asked only if it
    // names no task.
    const chosen = isSignIn
      ? tasks[1]
      : this.book.tasks.get(script?.next?.(worked.answers, worked));
    if (chosen) return this.#enter(worked, workflow, chosen, world);
    const next = this.book.findNext(task, worked.answers);
    if (next.task) return this.#enter(worked, workflow, next.task, world);
    if (!next.workflow) return this.#end(worked);
    // Uses the book's own list, so the next workflow begins after its sign-in. If it has no tasks,
    // #enter gets undefined and ends the run.
    return this.#enter(worked, next.workflow, this.book.listTasks(next.workflow)[0], world);
  }

  goBack(run: RunRow): RunRow {
    const last = run.trail.at(-1);
    if (!last) return run;
    // The trail may cross workflows, so both ids are restored. With 3201 of workflow 32 as its
    // only entry, the run returns there and the trail is empty. The answers stay, and fill the
    // page again.
    return this.change(run.id, {
      trail: run.trail.slice(0, -1),
      current_workflow: last.workflow,
      task: last.task,
    });
  }

  /** The run as its person gets it. Whose turn it isn't gets no task. */
  describe(run: RunRow, userId: number, translate: Translate): WorkflowRequest & Fields {
    const { history } = run;
    const workflow = this.#findWorkflow(run.current_workflow);
    const task = this.#findTask(run);
    const tasks = this.#listTasks(run);
    // Gives -1 before the first step, which counts as 0 steps completed. On the third of four
    // tasks it gives 2, and an archived run reports all 4.
    const at = tasks.findIndex(({ id }) => id === run.task);
    const steps = tasks.length;
    return {
      ...omit(run, ['answers', 'history', 'task', 'trail']),
      current_workflow_name: workflow.name,
      max_steps: steps,
      steps_completed: run.state === 'ARCHIVED' ? steps : Math.max(0, at),
      other_info: history ? { history } : null,
      current_workflowtask:
        task && run.assigned_to === userId
          ? describeTask(task, this.#collectAnswers(run, task), translate)
          : null,
    };
  }

  #enter(run: RunRow, workflow: WorkflowRow, task: TaskRow | undefined, world: World): RunRow {
    if (!task) return this.#end(run);
    const script = findScript(task);
    // History grows only when the workflow differs from the last entry, so further tasks of
    // workflow 32 leave it at [[32]].
    const isNewWorkflow = run.history?.at(-1)?.[0] !== workflow.id;
    const assignee = script?.assign?.(run) ?? run.assigned_to;
    const entered = this.change(run.id, {
      current_workflow: workflow.id,
      task: task.id,
      assigned_to: assignee,
      history: isNewWorkflow ? [...(run.history ?? []), [workflow.id]] : run.history,
      answers: { ...script?.prepare?.(run, world), ...run.answers },
    });
    // Needs the run as it was before the change. The second case gives a card to somebody whose
    // turn it already is but who has none, as after begin.
    if (assignee !== run.assigned_to || !this.#findCard(run.id, assignee)) this.#handOn(entered);
    const header = { text: this.#writeTitle(entered) };
    // Reads the cards again, to include one just added, and sends only those whose title has
    // changed, since answers may now name a person.
    for (const card of this.#cardsOf(run.id)) {
      if (card.header.text !== header.text) this.#push({ ...card, header });
    }
    return entered;
  }

  /**
   * Settles the cards of all recipients, then clears the task. Archived is final for goOn.
   */
  #end(run: RunRow): RunRow {
    for (const card of this.#cardsOf(run.id)) {
      this.#push({ ...card, operation_state: 'RESOLVED', content: [{ text: 'Done.' }] });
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

  /**
   * Doesn't look for an existing card, so callers make sure that the assignee has none. The run's
   * id in object_id is what later finds the card again.
   */
  addCard(run: RunRow): void {
    const { summary = 'You have begun this.' } = findStory(run.starting_workflow) ?? {};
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
    const { name } = this.#findWorkflow(run.starting_workflow);
    const person = findStory(run.starting_workflow)?.findPerson?.(run, this.#world.users);
    return person ? `${name}: ${person}` : name;
  }

  #push(card: Card): void {
    const { cards, clock, sockets } = this.#world;
    // Stored first, so that the recipient is sent the card with its new time.
    const changed = cards.put({ ...card, sys_date_updated: clock.now() });
    sockets.push('cardfeed.QvrCard', changed, [card.recipient]);
  }

  #cardsOf(runId: number): Card[] {
    return this.#world.cards
      .all()
      .filter(({ type, object_id: id }) => type === 'WORKFLOW' && id === runId);
  }

  /**
   * A deleted card counts as none: its owner gets a new one when it is their turn, and it no
   * longer lets them see the run.
   */
  #findCard(runId: number, userId: number): Card | undefined {
    return this.#cardsOf(runId).find(
      ({ recipient, state }) => recipient === userId && state !== 'DELETED',
    );
  }

  #findWorkflow(id: unknown): WorkflowRow {
    const workflow = this.book.workflows.get(Number(id));
    if (!workflow) throw new Refusal(404, 'There is no such workflow.');
    return workflow;
  }

  /**
   * A sign-in is taken from the code, other tasks from the book. A run without a task yields none.
   */
  #findTask(run: RunRow): TaskRow | undefined {
    const signIn = findStory(run.current_workflow)?.signIn;
    return run.task !== null && run.task === signIn?.id
      ? toTaskRow(signIn)
      : this.book.tasks.get(run.task);
  }

  #listTasks({ current_workflow: id, isGiven }: RunRow): readonly TaskRow[] {
    const tasks = this.book.listTasks(this.#findWorkflow(id));
    const signIn = findStory(id)?.signIn;
    // Those who came through the sign-in have one more step than those for whom the run was begun.
    return signIn && !isGiven ? [toTaskRow(signIn), ...tasks] : tasks;
  }

  /** What a task knows already: earlier answers, and what stands in the record of whom it is about. */
  #collectAnswers({ answers, requested_for: about }: RunRow, task: TaskRow): Answers {
    const person: Fields = this.#world.users.get(about) ?? {};
    const known = Object.values(task.attributes)
      .filter(({ object }) => object === ABOUT)
      .map(({ name }) => [name, person[name]]);
    // Answers come last, so what was entered in this run wins over the person's record.
    return { ...Object.fromEntries(known), ...answers };
  }
}

/** What the company has written into its code about a workflow. Those who edit it can't change that. */
export function findStory(id: unknown): Workflow | undefined {
  // Accepts the text from a path as well as a number. A workflow that exists only in the book has
  // no story.
  return WORKFLOWS.find((workflow) => workflow.id === Number(id));
}

function findScript({ id }: TaskRow): Task | undefined {
  // Searches all workflows, so task ids must be unique across them. A task that was added in the
  // editor has no script and follows the conditions alone.
  return WORKFLOWS.flatMap(({ tasks }) => tasks).find((task) => task.id === id);
}

/** A task as its page gets it, with what was entered before under the same names. */
export function describeTask(
  { id, name, attributes, frontend_blob, frontend_intl }: TaskRow,
  answers: Answers,
  translate: Translate,
): WorkflowTask {
  // Only null and undefined fall through to the attribute's own value and then to an empty text.
  // An answer of false, 0 or an empty text is kept.
  const fill = (attribute: TaskAttribute) => ({
    ...attribute,
    attribute_value: answers[attribute.name] ?? attribute.attribute_value ?? '',
  });
  return {
    id,
    name,
    attributes: mapValues(attributes, fill),
    frontend_blob,
    frontend_intl: translate(frontend_intl.keys),
  };
}
