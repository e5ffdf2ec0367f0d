import { useMemo } from 'react';
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import { Link } from '#/core/routes/Link';
import { useHistory } from '#/core/routes/routerContext';
import type { Command } from '#/core/store/command';
import type { User } from '#/core/users/records';
import { useIntl } from '#/i18n/useIntl';
import { Table } from '#/lumeno/table/Table';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import { UserAvatar } from '#/people/avatars/UserAvatar';
import { formatUserName } from '#/people/names/formatUserName';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import { OnboardProgressBar } from '../progress/OnboardProgressBar';
import { OverallState } from '../progress/OverallState';
import { OVERALL_PROGRESS_STATES, type ProgressSummary } from '../records';
import { escalateProgress } from './escalateProgress';
import styles from './performance.module.css';

/** A summary with the record of the person it is about. */
export interface PerformanceRow extends Omit<ProgressSummary, 'user'> {
  readonly user: User;
}

interface PerformanceTableProps {
  readonly rows: readonly PerformanceRow[];
  /** The address of all that somebody has to do. */
  readonly genPath: (row: PerformanceRow) => string;
  /** Tells people itself when it fails. */
  readonly onArchive: (row: PerformanceRow) => Command<Promise<unknown>>;
}

const COLUMNS = {
  user: 'console.notifications.employee',
  overall_state: 'label.status',
  user_start_date_time: 'ui.people.start_date',
} as const;

/** People, and how far they are with what they have to do. */
export function PerformanceTable({ rows, genPath, onArchive }: PerformanceTableProps) {
  const { formatMessage, locale } = useIntl();
  const history = useHistory();
  const columns = useTextColumns(COLUMNS);
  const cells = useMemo(
    () => ({
      user: (row: PerformanceRow) => (
        <Link to={genPath(row)} className={styles.person}>
          <span className={styles.face}>
            <UserAvatar userId={row.user.id} />
          </span>
          {formatUserName(row.user)}
        </Link>
      ),
      overall_state: (row: PerformanceRow) => (
        <div className={styles.status}>
          <OverallState state={row.overall_state} />
          <OnboardProgressBar
            aria-label={formatUserName(row.user)}
            progress={countAll(row)}
            overallState={row.overall_state}
          />
        </div>
      ),
      user_start_date_time: ({ user, user_start_date_time: start }: PerformanceRow) =>
        formatLocalizedDate(user.start_date ?? start, false, locale),
    }),
    [genPath, locale],
  );
  const menu = useMemo<readonly MenuEntry<PerformanceRow>[]>(
    () => [
      {
        icon: 'eye',
        text: 'label.view',
        opensPage: true,
        run: (row) => async () => history.push(genPath(row)),
      },
      {
        icon: 'bullhorn',
        text: 'console.progress.escalate',
        isOffered: canEscalate,
        run: ({ user }) => escalateProgress(user.id),
      },
      { icon: 'archive', text: 'label.archive', run: onArchive },
    ],
    [genPath, history, onArchive],
  );
  return (
    <Table
      aria-label={formatMessage({ id: 'console.activities.performance' })}
      data={rows}
      dataDisplay={columns}
      cells={cells}
      menu={menu}
      uniqueIdAttribute="id"
    />
  );
}

/** Those who plan count what is still to come, too. */
function countAll(row: PerformanceRow) {
  const completed = row.complete_state_count ?? 0;
  const others = [
    row.delinquent_state_count,
    row.normal_state_count,
    row.overdue_state_count,
    row.scheduled_state_count,
    row.warning_state_count,
  ];
  return { completed, total: others.reduce<number>((sum, count = 0) => sum + count, completed) };
}

function canEscalate(row: PerformanceRow): boolean {
  const { delinquent_state_count: delinquent = 0, overdue_state_count: overdue = 0 } = row;
  return delinquent + overdue > 0 && row.overall_state !== OVERALL_PROGRESS_STATES.ON_TRACK;
}
