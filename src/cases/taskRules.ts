import type { EntityTable } from '#/core/entities/entityRecords';
import { entityRules } from '#/core/entities/entityRules';
import {
  changeRecord,
  EMPTY_TABLE,
  mergeRecordsDeep,
  putRecords,
  removeRecord,
  replaceRecords,
} from '#/core/entities/entityTable';
import { fitShape } from '#/core/utilities/fitShape';
import type { caseActions } from './caseActions';
import type { Task } from './records';

const REQUEST_TYPES: readonly unknown[] = ['qvr_service_request', 'service_request'];

/** Cards and pages of tasks compare these and look up words for them. A null elsewhere has a meaning, and stays. */
const SHAPE = {
  category_name: 'text',
  ref_num: 'text',
  status: 'text',
  task_notes: [{ notes: 'text' }],
  title: 'text',
  type: 'text',
} as const;

export const taskRules = entityRules<Task, typeof caseActions>({
  RESET_TASKS: () => EMPTY_TABLE,
  CASE_FEED_SUCCESS: mergeLoaded,
  APPROVAL_FEED_SUCCESS: mergeLoaded,
  CREATE_CASE_SUCCESS: (tasks, { task }) => mergeRecordsDeep(tasks, task),
  CASE_TASK_SUCCESS: putTask,
  CASE_TASK_UPDATE: putTask,
  POST_CASE_NOTE_SUCCESS: (tasks, { taskId, note }) =>
    changeRecord(tasks, taskId, (stored) => {
      const notes = stored.task_notes ?? [];
      // One that nobody has read back comes with the task's next answer.
      const isKnown = note.id === undefined || notes.some(({ id }) => id === note.id);
      return { task_notes: isKnown ? notes : [...notes, note] };
    }),
  DELETE_CASE: (tasks, { taskId }) => removeRecord(tasks, taskId),
});

export const requestRules = entityRules<Task, typeof caseActions>({
  GET_REQUESTS_SUCCESS: (requests, { requests: loaded }: { readonly requests: readonly Task[] }) =>
    replaceRecords(requests, loaded, readTask),
  CASE_TASK_UPDATE: (requests, { task }) =>
    REQUEST_TYPES.includes(task.type) ? putRecords(requests, task, keepNewer) : requests,
});

function mergeLoaded(
  tasks: EntityTable<Task>,
  { tasks: loaded }: { readonly tasks: readonly Task[] },
): EntityTable<Task> {
  const current = loaded.map((task) => keepNewer(task, tasks.entities[task.id]));
  return mergeRecordsDeep(tasks, current);
}

/** Updates of a task may come without what only a full read asks for, which then still holds. */
function putTask(tasks: EntityTable<Task>, { task }: { readonly task: Task }): EntityTable<Task> {
  const changed = putRecords(tasks, task, (incoming, stored) => ({
    ...(stored && 'task_conditions' in stored && { task_conditions: stored.task_conditions }),
    ...(stored && 'related_responses' in stored && { related_responses: stored.related_responses }),
    ...keepNewer(incoming, stored),
  }));
  const stored = changed.entities[task.id];
  return stored ? tellRelatives(changed, stored) : changed;
}

/** A case shows how its subtasks stand, and they how it does. Which of them can be resolved or opened again hangs on it. */
function tellRelatives(tasks: EntityTable<Task>, task: Task): EntityTable<Task> {
  const { id, parent, status, title } = task;
  if (!status || !title) return tasks;
  const told = changeRecord(tasks, parent ?? undefined, ({ children_info: children }) => {
    const known = children?.brief_info?.[id];
    if (!known || (known.status === status && known.title === title)) return {};
    const brief_info = { ...children.brief_info, [id]: { ...known, status, title } };
    return { children_info: { ...children, brief_info } };
  });
  return Object.keys(task.children_info?.brief_info ?? {}).reduce(
    (table, child) =>
      changeRecord(table, child, ({ parent_info: known }) =>
        known?.id === id ? { parent_info: { ...known, status, title } } : {},
      ),
    told,
  );
}

/** An answer may be older than what was pushed meanwhile. It then only fills in what is missing. */
function keepNewer(answered: Task, stored: Task | undefined): Task {
  const incoming = readTask(answered);
  const isOlder =
    stored?.sys_date_updated &&
    Date.parse(incoming.sys_date_updated ?? '') < Date.parse(stored.sys_date_updated);
  return isOlder ? { ...incoming, ...stored } : incoming;
}

function readTask(task: Task): Task {
  return fitShape(task, SHAPE) ?? task;
}
