import { useMemo } from 'react';
import { getReadableFileName } from '#/chat/attachment/attachmentKind';
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import { useIntl } from '#/i18n/useIntl';
import { Table } from '#/lumeno/table/Table';
import { useTextColumns } from '#/lumeno/table/useTextColumns';
import type { CsvImportRecord } from '../records';
import styles from './CsvImportHistoryRows.module.css';
import { ImportStatus } from './ImportStatus';

interface CsvImportHistoryRowsProps {
  readonly imports: readonly CsvImportRecord[];
  readonly onCancelled: () => void;
}

const COLUMNS = {
  csv_file: 'console.common.file',
  parse_status: 'console.common.status',
  sys_created_by: 'console.csv.created_by',
  is_scheduled: 'console.csv.is_scheduled',
  sys_date_created: 'console.csv.date',
} as const;

export function CsvImportHistoryRows({ imports, onCancelled }: CsvImportHistoryRowsProps) {
  const { formatMessage, locale } = useIntl();
  const columns = useTextColumns(COLUMNS);
  const cells = useMemo(
    () => ({
      csv_file: ({ csv_file: file }: CsvImportRecord) => getReadableFileName(file ?? ''),
      parse_status: (record: CsvImportRecord) => (
        <ImportStatus record={record} onCancelled={onCancelled} />
      ),
      is_scheduled: ({ is_scheduled: isScheduled }: CsvImportRecord) =>
        formatMessage({ id: isScheduled ? 'console.csv.yes' : 'console.csv.no' }),
      sys_date_created: ({ sys_date_created: time }: CsvImportRecord) => (
        <span className={styles.date}>{formatLocalizedDate(time, true, locale)}</span>
      ),
    }),
    [formatMessage, locale, onCancelled],
  );
  return (
    <div className={styles.history}>
      <Table
        aria-label={formatMessage({ id: 'console.integrations.history' })}
        data={imports}
        dataDisplay={columns}
        cells={cells}
        uniqueIdAttribute="id"
      />
    </div>
  );
}
