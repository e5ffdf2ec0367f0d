import type { History } from 'history';
import { toastActions } from '#/backend/toasts/toastActions';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { approvalThunks } from '../approvalCommands';
import { rejectApprovalWithReason } from '../approvals/rejectApproval';
import { CASE_ACTION_ITEMS, getMenusForTask } from '../caseActionItems';
import { caseChangeThunks } from '../caseChangeCommands';
import { guardTask } from '../guardTask';
import { leaveTask } from '../leaveTask';
import type { Task } from '../records';

/** What the entries of a task's menu have to know. */
export interface TaskMenuSubject {
  readonly task: Task;
  readonly history: History;
  /** Opens the dialog in which somebody is chosen for the task. */
  readonly onAssign: (taskId: number) => void;
}

type TaskEntry = MenuEntry<TaskMenuSubject>;

const { APPROVE, ASSIGN, DISCARD, REJECT, RESOLVE, RE_OPEN } = CASE_ACTION_ITEMS;

const act =
  (createCommand: (taskId: number) => Command<Promise<unknown>>): TaskEntry['run'] =>
  ({ task: { id } }) =>
    guardTask(id, createCommand(id));

/** What `getMenusForTask` names, and how it is done. */
const ENTRIES = new Map<unknown, TaskEntry>([
  [APPROVE, { ...APPROVE, run: act(approvalThunks.approveTask) }],
  [
    ASSIGN,
    {
      ...ASSIGN,
      opensDialog: true,
      run:
        ({ onAssign, task }) =>
        async () =>
          onAssign(task.id),
    },
  ],
  [DISCARD, { ...DISCARD, run: discard }],
  [REJECT, { ...REJECT, run: ({ task }) => rejectAndTell(task) }],
  [RESOLVE, { ...RESOLVE, run: act(caseChangeThunks.resolveTask) }],
  [RE_OPEN, { ...RE_OPEN, run: act(caseChangeThunks.reOpenTask) }],
]);

/** The menu of a task as matters stand. */
export function listTaskEntries(task: Task): readonly TaskEntry[] {
  return getMenusForTask(task)
    .map((item) => ENTRIES.get(item))
    .filter((entry) => entry !== undefined);
}

function discard({ task: { id }, history }: TaskMenuSubject): Command<Promise<void>> {
  return async (dispatch) => {
    if (await dispatch(guardTask(id, caseChangeThunks.discardTask(id)))) leaveTask(id, history);
  };
}

function rejectAndTell(task: Task): Command<Promise<void>> {
  return async (dispatch) => {
    const message = await dispatch(rejectApprovalWithReason(task));
    const title = formatMessage({ id: 'label.error' });
    if (message) dispatch(toastActions.error({ title, message }));
  };
}
