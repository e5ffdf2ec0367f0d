import type { ConditionSet, ObjectInstance, WorkflowCondition } from './records';

/** A condition as its form holds it: with a list of instances, and without an address while it is new. */
export type EditedCondition = Partial<Omit<WorkflowCondition, 'object_instances'>> & {
  readonly object_instances?: readonly ObjectInstance[] | null;
};

export type ConditionValues = {
  readonly name: string;
  readonly failure_workflow: string;
  readonly failure_workflow_task: string;
  /** An empty text as long as there is no set. */
  readonly condition_entry: readonly EditedCondition[] | '';
};

/** What the form of the conditions begins with. */
export function toConditionValues(set: Partial<ConditionSet>): ConditionValues {
  return {
    name: set.name ?? '',
    failure_workflow: set.failure_workflow ?? '',
    failure_workflow_task: set.failure_workflow_task ?? '',
    condition_entry: set.condition_entry?.map(listInstances) ?? '',
  };
}

/** The server keeps instances by their place: "0", "1" ... */
export function listInstances({
  object_instances: instances,
  ...condition
}: WorkflowCondition): EditedCondition {
  const byPlace = Object.entries(instances ?? {}).toSorted(([a], [b]) => Number(a) - Number(b));
  return { ...condition, object_instances: byPlace.map(([, instance]) => instance) };
}
