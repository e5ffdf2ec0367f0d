import { TASK_STATUSES, type Task } from '../records';

export type Subtask = ReturnType<typeof listSubtasks>[number];

/** In the order in which they were made. */
export function listSubtasks({ children_info: children }: Task) {
  const summaries = (children?.count && children.brief_info) || {};
  return Object.entries(summaries).map(([id, summary]) => ({ ...summary, id: Number(id) }));
}

const { CANCELLED_BY_AGENT, CANCELLED_BY_USER, CLOSED, DISCARDED, RESOLVED } = TASK_STATUSES;
const ENDED: readonly unknown[] = [CANCELLED_BY_AGENT, CANCELLED_BY_USER, CLOSED, DISCARDED];

export function isFinished(status: string | undefined): boolean {
  return status === RESOLVED || ENDED.includes(status);
}

/** A resolved subtask keeps a case from being cancelled, though not from being resolved. */
export function blocksCancelling({ status }: Subtask): boolean {
  return !ENDED.includes(status);
}
