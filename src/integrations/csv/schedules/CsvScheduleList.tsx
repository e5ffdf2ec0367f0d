import { useMemo } from 'react';
import { askToConfirm } from '#/backend/shells/askToConfirm';
import { tellFailure } from '#/backend/toasts/tellFailure';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { readDate } from '#/core/dates/readDate';
import type { Command } from '#/core/store/command';
import { useIntl } from '#/i18n/useIntl';
import { Table } from '#/lumeno/table/Table';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import type { DropdownOption } from '#/ui/kit/dropdownTypes';
import { Header } from '#/ui/kit/Header';
import { csvScheduleThunks } from '../csvScheduleCommands';
import type { CsvImportSchedule } from '../records';

interface CsvScheduleListProps {
  readonly schedules: readonly CsvImportSchedule[];
  /** What lists can hold. */
  readonly objects: readonly DropdownOption<number>[];
  readonly onEdit: (schedule: CsvImportSchedule) => void;
  readonly onTest: (schedule: CsvImportSchedule) => void;
}

const COLUMNS = {
  remote_file_path: 'console.csv.file_info',
  business_object: 'console.csv.mapping',
  sys_date_updated: 'console.csv.last_import',
} as const;

export function CsvScheduleList({ schedules, objects, onEdit, onTest }: CsvScheduleListProps) {
  const { formatMessage, locale } = useIntl();
  const columns = useTextColumns(COLUMNS);
  const cells = useMemo(
    () => ({
      remote_file_path: ({ remote_file_path: path }: CsvImportSchedule) => (
        <Header as="h3" size="small" sub={path}>
          {(path ?? '').split('/').at(-1)}
        </Header>
      ),
      business_object: ({ business_object: id }: CsvImportSchedule) =>
        objects.find(({ value }) => value === id)?.text ?? '',
      sys_date_updated: ({ sys_date_updated: time }: CsvImportSchedule) =>
        time ? readDate(time, { locale }).format('LLLL') : '',
    }),
    [objects, locale],
  );
  const menu = useMemo<readonly MenuEntry<CsvImportSchedule>[]>(
    () => [
      {
        icon: 'plug',
        text: 'console.common.test',
        opensDialog: true,
        run: (schedule) => async () => onTest(schedule),
      },
      {
        icon: 'edit',
        text: 'label.edit',
        opensDialog: true,
        run: (schedule) => async () => onEdit(schedule),
      },
      { icon: 'trash', text: 'console.csv.unschedule', isNegative: true, run: unschedule },
    ],
    [onEdit, onTest],
  );
  return (
    <Table
      aria-label={formatMessage({ id: 'console.integrations.schedule' })}
      data={schedules}
      dataDisplay={columns}
      cells={cells}
      menu={menu}
      uniqueIdAttribute="id"
    />
  );
}

function unschedule(schedule: CsvImportSchedule): Command<Promise<void>> {
  return async (dispatch) => {
    const isMeant = await askToConfirm({
      text: 'console.csv.unschedule_question',
      subject: schedule.remote_file_path,
      title: 'console.csv.unschedule',
      agree: 'console.csv.unschedule',
    });
    if (!isMeant) return;
    try {
      await dispatch(csvScheduleThunks.deleteCsvSchedule(schedule));
      dispatch(tellSuccess('console.csv.unscheduled', { title: 'console.integrations.schedule' }));
    } catch (error) {
      dispatch(tellFailure('console.integrations.schedule', error));
    }
  };
}
