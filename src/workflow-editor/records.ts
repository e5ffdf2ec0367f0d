import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { InputValue, WorkflowBlock, WorkflowNav } from '#/workflow/records';

/** One piece of data that a task reads or writes. Blocks reach it by its number. */
export interface TaskAttribute {
  readonly name: string;
  readonly label?: string;
  /** The kind of record that has the field, or "temp_data" for what only the workflow keeps. */
  readonly app_label: string;
  readonly action: 'readonly' | 'write' | 'validate';
  /** Whose field it is: "self", "workflowrequest.requested_for" or "temp_data". */
  readonly object: string;
  readonly storage: 'scratch' | null;
  readonly attribute_value?: unknown;
  readonly mandatory?: boolean;
  readonly object_filter?: UnknownRecord;
}

/** By number: "1", "2" ... */
export type TaskAttributes = Readonly<Record<string, TaskAttribute>>;

/** The inputs of a block that has several, as its form edits them: `map0`, `value0`, `mapDefault0`, `map1` ... */
export type FlatInputs = UnknownRecord;

/** A block as its form edits it. */
export interface EditedBlock extends WorkflowBlock {
  readonly inputValue?: InputValue | FlatInputs | readonly unknown[];
}

export interface EditedBlob {
  readonly blocks?: readonly EditedBlock[];
  readonly nav?: WorkflowNav;
}

/** A task as those who write workflows get it. */
export interface EditedTask {
  readonly id: number;
  readonly eid?: string;
  readonly url: string;
  readonly name: string;
  readonly attributes?: TaskAttributes | null;
  readonly frontend_blob?: EditedBlob | null;
  /** The keys of its translated texts. */
  readonly frontend_intl?: { readonly keys?: readonly string[] } | null;
  /** What follows. The first condition names the next task of the chain. */
  readonly post_condition_group?: ConditionSet | null;
  /** The address of that set. */
  readonly related_workflow_condition?: string | null;
}

export interface EditedWorkflow {
  readonly id: number;
  readonly url: string;
  readonly name: string;
  /** The first condition names the first task. */
  readonly post_condition_group?: ConditionSet | null;
}

/** What has to hold for somebody to go on, one condition after the other. */
export interface ConditionSet {
  readonly url: string;
  readonly name: string;
  /** Where people go when no condition holds. */
  readonly failure_workflow?: string | null;
  readonly failure_workflow_task?: string | null;
  readonly condition_entry?: readonly WorkflowCondition[];
}

export interface WorkflowCondition {
  readonly url: string;
  readonly eid: string;
  readonly description?: string | null;
  /** A filter over the answers; an empty one always holds. */
  readonly conditions?: string | null;
  readonly ordering?: number | string | null;
  readonly success_workflow?: string | null;
  /** The address of the task that follows. */
  readonly success_workflow_task?: string | null;
  readonly workflow_condition_set?: string;
  /** By place: "0", "1" ... */
  readonly object_instances?: Readonly<Record<string, ObjectInstance>> | null;
}

/** A record that a condition asks about. */
export interface ObjectInstance {
  readonly instance_name?: string;
  readonly object?: string;
  readonly app_label?: string | null;
  readonly object_filter?: {
    readonly assigned_to?: string;
    readonly requester?: string;
    readonly requested_for?: string;
    readonly status?: string;
  };
}

/** A kind of record whose fields tasks may use, with what they may do with each. */
export interface ObjectMapping {
  readonly app_label: string;
  readonly attributes: Readonly<Record<string, string>>;
}
