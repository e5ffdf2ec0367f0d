import { useSyncExternalStore } from 'react';
import { minuteClock } from '#/core/dates/minuteClock';
import { Link } from '#/core/routes/Link';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { CASE_ACTION_ITEMS } from '../caseActionItems';
import { TASK_STATUSES, type Task } from '../records';
import { isTaskBreached } from '../taskDeadlines';

interface TaskViewButtonProps {
  readonly task: Task;
  readonly to: string;
}

const SETTLED: readonly unknown[] = [
  TASK_STATUSES.DISCARDED,
  TASK_STATUSES.CANCELLED_BY_USER,
  TASK_STATUSES.CANCELLED_BY_AGENT,
  TASK_STATUSES.RESOLVED,
];

/** Opens a task beside the list. The button of a late one stands out. */
export function TaskViewButton({ task, to }: TaskViewButtonProps) {
  const { formatMessage } = useIntl();
  const isSettled = SETTLED.includes(task.status);
  const isLate = useSyncExternalStore(minuteClock.subscribe, () =>
    isTaskBreached(task, Date.now()),
  );
  return (
    <Button
      size="small"
      primary={!isSettled}
      basic={isSettled || !isLate}
      render={<Link to={to} />}
    >
      {formatMessage({ id: CASE_ACTION_ITEMS.VIEW.text })}
    </Button>
  );
}
