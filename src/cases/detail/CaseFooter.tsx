/*
 * Chooses the buttons that fit the status of a case and shows them in a footer, with a note on
 * what stands in the way. useCaseActions turns the task into a list of actions, and CaseFooter
 * draws that list, keeping in mind which button was pressed so that only this one shows the work
 * in progress. Discarding and cancelling ask for confirmation first, while resolving is handed to
 * onResolve, which decides when it runs. An empty list means no footer.
 */
import { useState, type ReactNode } from 'react';
import { askToConfirm } from '#/backend/shells/askToConfirm';
import { useHistory } from '#/core/routes/routerContext';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getCurrentUser } from '#/core/users/currentUser';
import { isAdmin, isFaqAdmin } from '#/core/users/userRoleHelpers';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { CASE_ACTION_ITEMS } from '../caseActionItems';
import { HIGH_LEVEL_TASK_TYPES, TASK_STATUSES, type Task } from '../records';
import { teachThunks } from '../teachCommands';
import { caseDetailThunks } from './caseDetailCommands';
import { selectTypedNote, selectTypedSummary } from './caseForm';
import styles from './CaseDetail.module.css';
import { blocksCancelling, isFinished, listSubtasks } from './subtasks';

const { CANCEL, DISCARD, RESOLVE, RE_OPEN, TEACH_TELLWYN } = CASE_ACTION_ITEMS;

interface CaseAction {
  readonly text: MessageId;
  readonly isMain?: boolean;
  /** Why it can't be done now. */
  readonly obstacle?: MessageId;
  readonly isRunning?: boolean;
  readonly run: () => void;
}

interface CaseFooterProps {
  readonly task: Task;
  readonly isBusy: boolean;
  /** Nothing can be done about the case now. */
  readonly isWaiting: boolean;
  /** Runs what resolves the case, or what has to be done before. */
  readonly onResolve: (resolve: () => void) => void;
}

/** How a case ends, and how it begins again. */
export function CaseFooter({ task, isBusy, isWaiting, onResolve }: CaseFooterProps) {
  const { formatMessage } = useIntl();
  // Kept because isBusy tells only that something is under way for the case, not what. The text id
  // stands for the action, here and as the React key, so two actions in one list mustn't share a
  // text.
  const [pressed, setPressed] = useState<MessageId>();
  const actions = useCaseActions(task, onResolve);
  // Text typed as a note or a summary but not saved is only pointed out. It disables no button.
  const hasUnsaved = useAppSelector((state) =>
    Boolean(selectTypedNote(state, task.id) || selectTypedSummary(state, task.id)),
  );
  if (actions.length === 0) return null;
  // There is room for one note, so the last action with an obstacle supplies it. An obstacle also
  // takes precedence over the hint about unsaved text.
  const obstacle = actions.findLast((action) => action.obstacle)?.obstacle;
  const note = obstacle ?? (hasUnsaved ? 'ui.cases.text_unsaved' : undefined);
  return (
    <Footer note={note && formatMessage({ id: note })}>
      {actions.map((action) => (
        <Button
          key={action.text}
          primary={action.isMain}
          basic={!action.isMain}
          // The pressed one keeps the focus while it is busy.
          loading={action.isRunning || (isBusy && action.text === pressed)}
          disabled={
            isWaiting || action.obstacle !== undefined || (isBusy && action.text !== pressed)
          }
          onClick={() => {
            // Set before the action runs, so that this button is already the pressed one when
            // isBusy turns true.
            setPressed(action.text);
            action.run();
          }}
        >
          {formatMessage({ id: action.text })}
        </Button>
      ))}
    </Footer>
  );
}

interface FooterProps {
  readonly note?: ReactNode;
  /** The main button last. */
  readonly children: ReactNode;
}

/** Buttons that stay in sight below what they are about. */
export function Footer({ note, children }: FooterProps) {
  return (
    <footer className={styles.footer}>
      {note && <span className={styles.note}>{note}</span>}
      <div className={styles.buttons}>{children}</div>
    </footer>
  );
}

/** What fits the state of a case. */
function useCaseActions(
  task: Task,
  onResolve: CaseFooterProps['onResolve'],
): readonly CaseAction[] {
  const dispatch = useAppDispatch();
  const history = useHistory();
  const { id, owner, parent_info: parent, status, type } = task;
  const subtasks = listSubtasks(task);
  // A hook, so it has to be called before the returns below, even for an open case that doesn't
  // use its result.
  const teach = useTeaching(id);
  const run = (command: Command<Promise<unknown>>) => void dispatch(command);
  const ask = async (text: MessageId, command: Command<Promise<unknown>>) => {
    // If the question is declined, the command is never dispatched.
    if (await askToConfirm({ text, content: 'label.are_you_sure' })) run(command);
  };

  // A case without subtasks passes, because every() is true for an empty list. With two subtasks,
  // one finished and one not, the button is disabled and the note says that subtasks come first.
  const resolve = {
    ...RESOLVE,
    isMain: true,
    obstacle: subtasks.every((subtask) => isFinished(subtask.status))
      ? undefined
      : ('ui.cases.subtasks_first' as const),
    run: () => onResolve(() => run(caseDetailThunks.resolve(id))),
  };
  if (status === TASK_STATUSES.OPEN) {
    if (!owner) {
      // This only builds the command, on each render. Nothing is sent until ask dispatches it
      // after confirmation.
      const discard = caseDetailThunks.discard(id, history);
      return [{ ...DISCARD, run: () => void ask('label.case_discard', discard) }, resolve];
    }
    // Cancelling has its own test, blocksCancelling, so a subtask can stand in the way of
    // resolving without standing in the way of cancelling.
    const cancel = caseDetailThunks.cancel(id, history);
    return [
      {
        ...CANCEL,
        obstacle: subtasks.some(blocksCancelling) ? 'ui.cases.subtasks_first' : undefined,
        run: () => void ask('label.case_cancel', cancel),
      },
      resolve,
    ];
  }
  const isEnded = REOPENED.includes(status);
  const isPurchase = type === HIGH_LEVEL_TASK_TYPES.CATALOG_REQUEST;
  // A status that is neither OPEN nor in REOPENED gets no buttons, and neither does a resolved
  // purchase request. A discarded purchase request can still be opened again.
  if (!isEnded || (status === TASK_STATUSES.RESOLVED && isPurchase)) return [];
  return [
    ...teach,
    {
      ...RE_OPEN,
      isMain: true,
      obstacle: isFinished(parent?.status) ? 'ui.cases.parent_finished' : undefined,
      // A finished parent disables this. Without a parent, the status passed to isFinished is
      // undefined.
      run: () => run(caseDetailThunks.reOpen(id)),
    },
  ];
}

/** Whoever looks after the virtual agent's answers can teach it what the case has shown. */
function useTeaching(taskId: number): readonly CaseAction[] {
  const dispatch = useAppDispatch();
  const mayTeach = useAppSelector((state) => {
    const user = getCurrentUser(state);
    return isAdmin(user) || isFaqAdmin(user);
  });
  // Teaching reports its progress through the workflow modal's flag, not through the isBusy of the
  // case.
  const isRunning = useAppSelector(({ appUI }) => appUI.workflowModal.isLaunching);
  const run = () => dispatch(teachThunks.teachFromCase(taskId));
  return mayTeach ? [{ ...TEACH_TELLWYN, isRunning, run }] : [];
}

/**
 * Typed as unknown so that includes() accepts whatever status a task has.
 */
const REOPENED: readonly unknown[] = [
  TASK_STATUSES.CANCELLED_BY_AGENT,
  TASK_STATUSES.CLOSED,
  TASK_STATUSES.DISCARDED,
  TASK_STATUSES.RESOLVED,
];
