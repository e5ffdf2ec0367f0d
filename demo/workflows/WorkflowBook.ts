/*
 * Turns the scripted workflows into rows in four tables, and answers which tasks a workflow has,
 * what follows a task, and how a row is described with its addresses. Rows hang together in a
 * chain: a workflow or task holds the number of a set, the conditions of that set carry the
 * address of the next task or workflow, and readId takes the id back out of that address. The
 * constructor fills the tables. Nothing is cached beside them, so lookups go by what the tables
 * hold at that moment.
 */
import type { FrontendBlob } from '#/workflow/records';
import type { ObjectInstance, TaskAttributes } from '#/workflow-editor/records';
import { parseFilter } from '../engine/filter';
import { Table, toText, type Fields, type Id } from '../engine/records';
import { nextId } from '../engine/resource';
import { WORKFLOWS } from './all';
import type { Answers, Task, Workflow } from './script';

export type WorkflowRow = {
  readonly id: number;
  readonly eid: string;
  readonly name: string;
  /** The set whose first condition names the first task. */
  readonly set: number | null;
};

export type TaskRow = {
  readonly id: number;
  readonly eid: string;
  readonly name: string;
  readonly attributes: TaskAttributes;
  readonly frontend_blob: FrontendBlob;
  readonly frontend_intl: { readonly keys: readonly string[] };
  /** What follows. */
  readonly set: number | null;
};

/**
 * The failure addresses count only when none of the set's conditions holds.
 */
export type SetRow = {
  readonly id: number;
  readonly name: string;
  readonly failure_workflow: string | null;
  readonly failure_workflow_task: string | null;
};

export type ConditionRow = {
  readonly id: number;
  readonly eid: string;
  readonly set: number | null;
  readonly description: string;
  readonly conditions: string;
  readonly ordering: unknown;
  readonly success_workflow: string | null;
  readonly success_workflow_task: string | null;
  readonly object_instances: Readonly<Record<string, ObjectInstance>> | null;
};

const API = '/api/workflow/v0.1';

/** The workflows as they are now, whoever has written them. What the company begins with can be edited, too. */
export class WorkflowBook {
  readonly workflows = new Table<WorkflowRow>();
  readonly tasks = new Table<TaskRow>();
  readonly sets = new Table<SetRow>();
  readonly conditions = new Table<ConditionRow>();

  constructor() {
    for (const script of WORKFLOWS) this.#add(script);
  }

  /** In the words of whoever asks for it. */
  findByName(name: string): WorkflowRow | undefined {
    const wanted = name.trim().toLowerCase();
    // If several workflows share a name, the last one in the table wins.
    return this.workflows.all().findLast((workflow) => workflow.name.toLowerCase() === wanted);
  }

  /** The tasks in their order, as long as nobody takes another way. */
  listTasks({ set: first }: WorkflowRow): readonly TaskRow[] {
    const tasks: TaskRow[] = [];
    let set = first;
    for (;;) {
      // Filters are not evaluated here, and failure addresses are ignored: the first condition
      // stands for the usual way. One that leads to a workflow instead of a task ends the list.
      const [condition] = this.listConditions(set);
      const task = this.findTask(condition?.success_workflow_task);
      // Whoever writes workflows may lead people in a ring.
      if (!task || tasks.includes(task)) return tasks;
      tasks.push(task);
      ({ set } = task);
    }
  }

  listConditions(set: number | null): readonly ConditionRow[] {
    // Without the check for null, conditions that belong to no set would all match. The order is
    // that of the table, not of the "ordering" field, and both listTasks and findNext depend on
    // it.
    return set === null ? [] : this.conditions.all().filter((condition) => condition.set === set);
  }

  /** Where the first condition leads that holds. */
  findNext(
    { set }: TaskRow,
    answers: Answers,
  ): { readonly task?: TaskRow; readonly workflow?: WorkflowRow } {
    // A condition that holds settles the matter even if it names no target; the failure addresses
    // are not tried after it.
    const condition = this.listConditions(set).find((one) => parseFilter(one.conditions)(answers));
    const { failure_workflow, failure_workflow_task } = this.sets.get(set) ?? {};
    const [task, workflow] = condition
      ? [condition.success_workflow_task, condition.success_workflow]
      : [failure_workflow_task, failure_workflow];
    return { task: this.findTask(task), workflow: this.workflows.get(readId(workflow)) };
  }

  findTask(address: unknown): TaskRow | undefined {
    return this.tasks.get(readId(address));
  }

  describeWorkflow({ set, ...workflow }: WorkflowRow): Fields {
    return {
      ...workflow,
      url: getUrl('workflow', workflow.id),
      post_condition_group: this.describeSet(set),
    };
  }

  describeTask({ set, ...task }: TaskRow): Fields {
    return {
      ...task,
      url: getUrl('workflowtask', task.id),
      post_condition_group: this.describeSet(set),
      related_workflow_condition: set && getUrl('workflowconditionset', set),
    };
  }

  describeSet(id: number | null): Fields | null {
    // Conditions keep their targets as addresses and do not unfold them, so tasks that form a ring
    // cannot make a description endless.
    const set = this.sets.get(id);
    if (!set) return null;
    return {
      ...set,
      url: getUrl('workflowconditionset', set.id),
      condition_entry: this.listConditions(id).map(describeCondition),
    };
  }

  #add(script: Workflow): void {
    const { id, eid, name, tasks, leadsTo } = script;
    const rows = tasks.map(toTaskRow);
    // This address is only text until findNext looks it up, so a script may lead to a workflow
    // that is added later.
    const last = leadsTo ? this.#lead({ success_workflow: getUrl('workflow', leadsTo) }) : null;
    // Goes from the last task to the first, because a task can only store a set that exists
    // already. With tasks A and B and no leadsTo, B gets null, a set leading to B goes into A, and
    // a set leading to A becomes the workflow's own.
    const first = rows.reduceRight<number | null>((set, task) => {
      this.tasks.put({ ...task, set });
      return this.#lead({ success_workflow_task: getUrl('workflowtask', task.id) });
    }, last);
    this.workflows.put({ id, eid, name, set: first });
  }

  /** A set with one condition, which always holds. */
  #lead(target: Partial<ConditionRow>): number {
    const set = nextId(this.sets);
    this.sets.put({
      id: set,
      name: `Condition Group ${set}`,
      failure_workflow: null,
      failure_workflow_task: null,
    });
    const id = nextId(this.conditions);
    // The target is spread last, so that its address replaces the null above it.
    this.conditions.put({
      id,
      eid: toEid('c', id),
      set,
      description: `Condition ${id}`,
      conditions: '',
      ordering: null,
      success_workflow: null,
      success_workflow_task: null,
      object_instances: null,
      ...target,
    });
    return set;
  }
}

/** A task that somebody has written into the code, as it is kept. */
export function toTaskRow({
  id,
  name,
  attributes = {},
  blocks,
  nav = {},
  intl,
  texts = {},
}: Task): TaskRow {
  // Attributes are numbered from "1" in the order in which the script writes them: { mentor:
  // 'Mentor' } becomes record "1" with the name "mentor". Changing that order moves the numbers
  // that blocks refer to.
  const records = Object.entries(attributes).map(([attribute, label], index) => [
    String(index + 1),
    {
      name: attribute,
      label,
      app_label: 'temp_data',
      action: 'write',
      object: 'temp_data',
      storage: 'scratch',
      attribute_value: '',
      mandatory: true,
      object_filter: {},
    },
  ]);
  return {
    id,
    eid: toEid('a', id),
    name,
    attributes: Object.fromEntries(records) as TaskAttributes,
    frontend_blob: { blocks, nav, ...(intl && { intl }) },
    frontend_intl: { keys: Object.keys(texts.en ?? {}) },
    set: null,
  };
}

export function describeCondition({ set, ...condition }: ConditionRow): Fields {
  return {
    ...condition,
    url: getUrl('condition', condition.id),
    workflow_condition_set: set && getUrl('workflowconditionset', set),
  };
}

/**
 * The kind has to be one hexadecimal letter: with eleven digits it fills the twelve places of a
 * UUID's last group. Kind "a" and id 6101 end in "a00000006101".
 */
export function toEid(kind: string, id: number): string {
  return `3c0d9a52-6a55-4d0a-9d0e-${kind}${String(id).padStart(11, '0')}`;
}

/** The number at the end of a record's address. */
export function readId(address: unknown): Id | null {
  // An address ending in "/workflowtask/6101/" gives "6101", as text and not as a number. The last
  // slash may be missing, but a bare "6101" gives null.
  return /\/(\d+)\/?$/.exec(toText(address))?.[1] ?? null;
}

function getUrl(kind: string, id: number): string {
  return `${API}/${kind}/${id}/`;
}
