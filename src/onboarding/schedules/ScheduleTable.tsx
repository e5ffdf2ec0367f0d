import { useMemo } from 'react';
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import { Link } from '#/core/routes/Link';
import { useHistory } from '#/core/routes/routerContext';
import type { Command } from '#/core/store/command';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { Table } from '#/lumeno/table/Table';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import type { ActivitySchedule } from '../records';
import styles from './schedules.module.css';

interface ScheduleTableProps {
  readonly schedules: readonly ActivitySchedule[];
  /** The address of a schedule, or of a copy of it. */
  readonly genPath: (schedule: ActivitySchedule, action?: 'copy') => string;
  /** Tells people itself when it fails. */
  readonly onDelete: (schedule: ActivitySchedule) => Command<Promise<unknown>>;
}

const COLUMNS = {
  name: 'label.title',
  sys_date_updated: 'label.updated',
  status: 'label.status',
} as const;

const STATUSES: Readonly<Record<string, MessageId>> = {
  DRAFT: 'console.schedules.draft',
  PUBLISHED: 'console.schedules.published',
  ARCHIVED: 'console.activities.archived',
};

/** Schedules, and what can be done with each. Keep what it gets in a `useCallback`. */
export function ScheduleTable({ schedules, genPath, onDelete }: ScheduleTableProps) {
  const { formatMessage, locale } = useIntl();
  const history = useHistory();
  const columns = useTextColumns(COLUMNS);
  const cells = useMemo(
    () => ({
      name: (schedule: ActivitySchedule) => (
        <>
          <Link to={genPath(schedule)}>{schedule.name || `#${schedule.id}`}</Link>
          {schedule.description && <p className={styles.about}>{schedule.description}</p>}
        </>
      ),
      sys_date_updated: ({ sys_date_updated: updated }: ActivitySchedule) =>
        formatLocalizedDate(updated, true, locale),
      status: ({ status = '' }: ActivitySchedule) => {
        const id = STATUSES[status];
        return id ? formatMessage({ id }) : status;
      },
    }),
    [formatMessage, genPath, locale],
  );
  const menu = useMemo<readonly MenuEntry<ActivitySchedule>[]>(
    () => [
      {
        icon: 'eye',
        text: 'label.view',
        opensPage: true,
        run: (schedule) => async () => history.push(genPath(schedule)),
      },
      {
        icon: 'copy',
        text: 'console.common.copy',
        opensPage: true,
        run: (schedule) => async () => history.push(genPath(schedule, 'copy')),
      },
      { icon: 'trash', text: 'label.delete', isNegative: true, run: onDelete },
    ],
    [genPath, history, onDelete],
  );
  return (
    <Table
      aria-label={formatMessage({ id: 'console.activities.schedule' })}
      data={schedules}
      dataDisplay={columns}
      cells={cells}
      menu={menu}
      uniqueIdAttribute="id"
    />
  );
}
