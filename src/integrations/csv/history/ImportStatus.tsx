import { useState } from 'react';
import { describeFailure } from '#/backend/http/describeFailure';
import { toastActions } from '#/backend/toasts/toastActions';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { csvUploadThunks } from '../csvUploadCommands';
import type { CsvImportRecord } from '../records';
import { CsvImportReportModal } from './CsvImportReportModal';
import styles from './ImportStatus.module.css';
import { describeImport, IMPORT_STATES, isImportFine } from './readImport';

interface ImportStatusProps {
  readonly record: CsvImportRecord;
  readonly onCancelled: () => void;
}

/** How the reading of a list stands: with its report once it has ended, and with a way to end it before that. */
export function ImportStatus({ record, onCancelled }: ImportStatusProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isCancelling = useAppSelector(({ integration }) => integration.isLoadingCVSParsing);
  const [isReportOpen, setReportOpen] = useState(false);
  const said = describeImport(record);
  const known = IMPORT_STATES[said];
  const status = known ? formatMessage({ id: known }) : said;
  const isFine = isImportFine(record);

  const cancel = async () => {
    try {
      const { body } = await dispatch(csvUploadThunks.cancelCSVParsing(record.id));
      dispatch(toastActions.success({ message: body?.result }));
    } catch (error) {
      dispatch(toastActions.error({ message: describeFailure(error) }));
      return;
    }
    onCancelled();
  };
  const isFailed = record.parsed === true && !isFine;
  const title = isFine
    ? formatMessage({ id: 'console.csv.report' })
    : status || formatMessage({ id: 'console.csv.error_report' });
  return (
    <span className={styles.status} data-failed={isFailed || undefined}>
      <span>{status}</span>
      {record.parsed && (
        <Button
          transparent
          size="small"
          negative={isFailed}
          icon="info circle"
          aria-label={formatMessage({
            id: isFine ? 'console.csv.report' : 'console.csv.error_report',
          })}
          onClick={() => setReportOpen(true)}
        />
      )}
      {!record.parsed && record.parse_status === 'IN_PROGRESS' && (
        <Button basic size="small" loading={isCancelling} onClick={() => void cancel()}>
          {formatMessage({ id: 'console.csv.cancel_import' })}
        </Button>
      )}
      {isReportOpen && (
        <CsvImportReportModal
          instanceId={record.id}
          title={title}
          negative={isFailed}
          onClose={() => setReportOpen(false)}
        />
      )}
    </span>
  );
}
