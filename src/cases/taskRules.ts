import type { EntityId, EntityTable } from '#/core/entities/entityRecords';
import { entityRules } from '#/core/entities/entityRules';
import {
  changeRecord,
  EMPTY_TABLE,
  mergeRecordsDeep,
  putRecords,
  removeRecord,
  replaceRecords,
} from '#/core/entities/entityTable';
import type { Task, TaskNote } from './records';

interface OneTask {
  readonly task: Task;
}
interface Tasks {
  readonly tasks: readonly Task[];
}

const REQUEST_TYPES: readonly unknown[] = ['qvr_service_request', 'service_request'];

export const taskRules = entityRules<Task>({
  RESET_TASKS: () => EMPTY_TABLE,
  CASE_FEED_SUCCESS: (tasks, { tasks: loaded }: Tasks) => mergeRecordsDeep(tasks, loaded),
  APPROVAL_FEED_SUCCESS: (tasks, { tasks: loaded }: Tasks) => mergeRecordsDeep(tasks, loaded),
  CREATE_CASE_SUCCESS: (tasks, { task }: OneTask) => mergeRecordsDeep(tasks, task),
  CASE_TASK_SUCCESS: putTask,
  CASE_TASK_UPDATE: putTask,
  POST_CASE_NOTE_SUCCESS: (
    tasks,
    { taskId, note }: { readonly taskId: EntityId; readonly note: TaskNote },
  ) =>
    changeRecord(tasks, taskId, (stored) => {
      const notes = stored.task_notes ?? [];
      return { task_notes: notes.some(({ id }) => id === note.id) ? notes : [...notes, note] };
    }),
  DELETE_CASE: (tasks, { taskId }: { readonly taskId: EntityId }) => removeRecord(tasks, taskId),
});

export const requestRules = entityRules<Task>({
  GET_REQUESTS_SUCCESS: (requests, { requests: loaded }: { readonly requests: readonly Task[] }) =>
    replaceRecords(requests, loaded),
  CASE_TASK_UPDATE: (requests, { task }: OneTask) =>
    REQUEST_TYPES.includes(task.type) ? putRecords(requests, task) : requests,
});

/** Updates of a task may come without its conditions, which then still hold. */
function putTask(tasks: EntityTable<Task>, { task }: OneTask): EntityTable<Task> {
  return putRecords(tasks, task, (incoming, stored) =>
    stored && 'task_conditions' in stored && !('task_conditions' in incoming)
      ? { ...incoming, task_conditions: stored.task_conditions }
      : incoming,
  );
}
