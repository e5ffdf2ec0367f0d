import { useIntl } from '#/i18n/useIntl';
import { Progress } from '#/ui/kit/Progress';
import { OVERALL_PROGRESS_STATES } from '../records';
import styles from './OnboardProgressBar.module.css';

interface OnboardProgressBarProps {
  readonly progress?: { readonly completed: number; readonly total: number };
  /** One of `OVERALL_PROGRESS_STATES`. */
  readonly overallState?: string;
  /** Whose progress it is, for screen readers. */
  readonly 'aria-label': string;
}

const NOTHING = { completed: 0, total: 0 };

/** How many of somebody's activities are done. Its colour says whether they need help. */
export function OnboardProgressBar({
  progress: { completed, total } = NOTHING,
  overallState,
  ...rest
}: OnboardProgressBarProps) {
  const { formatMessage } = useIntl();
  if (completed === 0 && total === 0) {
    return <span className={styles.none}>{formatMessage({ id: 'label.no_tasks' })}</span>;
  }
  const isAtRisk = overallState === OVERALL_PROGRESS_STATES.AT_RISK;
  const isLate = overallState === OVERALL_PROGRESS_STATES.LATE;
  return (
    <Progress
      {...rest}
      value={completed}
      total={total}
      tone={isLate ? 'warning' : 'positive'}
      className={isAtRisk ? styles.atRisk : undefined}
    >
      {`${completed}/${total}`}
    </Progress>
  );
}
