import { memo, useMemo } from 'react';
import { selectEntity } from '#/core/entities/entitySelectors';
import { appRoutes } from '#/core/routes/appRoutes';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { withLabel } from '#/i18n/withLabel';
import { UserAvatar } from '#/people/avatars/UserAvatar';
import { EntryButtons } from '#/ui/actions/EntryButtons';
import { ListCard } from '#/ui/lists/ListCard';
import { ListCardLink } from '#/ui/lists/ListCardLink';
import { caseActions } from '../caseActions';
import { TASK_STATUSES, TASK_TYPES, type Task } from '../records';
import { getTaskIcon } from '../taskIcons';
import { genCasePath, keepTeam } from '../taskPath';
import { writeApprovalNumber } from '../taskTexts';
import { ApprovalCardContent } from './ApprovalCardContent';
import { CaseCardContent } from './CaseCardContent';
import { listTaskEntries } from './taskMenu';
import styles from './TaskList.module.css';
import { TaskNote } from './TaskNote';
import { useTaskSurroundings } from './TaskSurroundings';
import { TaskViewButton } from './TaskViewButton';

interface TaskListCardProps {
  readonly taskId: number;
  /** The detail shows it. */
  readonly isActive: boolean;
  /** Something is being done about all of them. */
  readonly isLoading: boolean;
}

const APPROVALS: readonly unknown[] = [
  TASK_TYPES.APPROVAL_MANAGER,
  TASK_TYPES.APPROVAL_TEAM,
  TASK_TYPES.EXTERNAL_APPROVALS,
];

const COMPLETE: readonly unknown[] = [
  TASK_STATUSES.APPROVED,
  TASK_STATUSES.REJECTED,
  TASK_STATUSES.RESOLVED,
];

/** A case or an approval in its list. It knows the store itself, so that a change of one task draws no other. */
export const TaskListCard = memo(function TaskListCard({
  taskId,
  isActive,
  isLoading,
}: TaskListCardProps) {
  const dispatch = useAppDispatch();
  const { history, isServiceRequestEnabled, onAssign, query } = useTaskSurroundings();
  const task = useAppSelector((state) => selectEntity(state, 'tasks', taskId));
  const { isOpen = false, isDoingAction = false } =
    useAppSelector(({ cases }) => cases.cardsState[taskId]) ?? {};
  const entries = useMemo(
    () => (task && !isLoading ? listTaskEntries(task) : []),
    [isLoading, task],
  );
  if (!task) return null;

  const isApproval = APPROVALS.includes(task.type);
  const path = isApproval
    ? keepTeam(appRoutes.genPath('app.approvalsFeed.detail', { caseID: taskId }), query)
    : genCasePath(taskId, query);
  return (
    <ListCard
      id={taskId}
      active={isActive}
      isLoading={isLoading}
      isComplete={COMPLETE.includes(task.status)}
      icon={isServiceRequestEnabled ? getTaskIcon(task.type) : undefined}
      header={
        <ListCardLink to={path}>
          <span className={styles.title}>{writeHeader(task)}</span>
        </ListCardLink>
      }
      image={<UserAvatar userId={task.author} isProfileLink />}
      unreadCount={task.owner_unread_message_count}
      content={isApproval ? <ApprovalCardContent task={task} /> : <CaseCardContent task={task} />}
      meta={<TaskNote task={task} isApproval={isApproval} />}
      action={<TaskViewButton task={task} to={path} />}
      menu={
        entries.length > 0 ? (
          <EntryButtons
            entries={entries}
            subject={{ task, history, onAssign }}
            isBusy={isDoingAction}
          />
        ) : null
      }
      menuSize={entries.length}
      isOpen={entries.length > 0 && isOpen}
      onMenuClick={() => dispatch(caseActions.toggleCardIsOpen(taskId))}
    />
  );
});

function writeHeader(task: Task): string {
  const { ref_num: number, title = '', type } = task;
  if (type === TASK_TYPES.EXTERNAL_APPROVALS) {
    return withLabel(writeApprovalNumber(task), `- ${title}`);
  }
  return number ? withLabel(number, title) : title;
}
