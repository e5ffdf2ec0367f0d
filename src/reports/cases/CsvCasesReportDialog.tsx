import { describeFailure } from '#/backend/http/describeFailure';
import { toastActions } from '#/backend/toasts/toastActions';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { formatMessage } from '#/i18n/formatMessage';
import { useIntl } from '#/i18n/useIntl';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { Dialog } from '#/ui/kit/Dialog';
import { CloseButton } from '#/ui/modals/CloseButton';
import { CsvCasesReportForm } from './CsvCasesReportForm';
import { csvCasesReportThunks } from './csvCasesReportCommands';

interface CsvCasesReportDialogProps {
  readonly open: boolean;
  readonly onClose: () => void;
}

/** Offers the cases of the person's teams as a file. Who closes it while that is being made needs none. */
export function CsvCasesReportDialog({ open, onClose }: CsvCasesReportDialogProps) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const close = () => {
    void dispatch(cancelReport);
    onClose();
  };
  return (
    <Dialog
      open={open}
      header={intl.formatMessage({ id: 'label.export_csv_report' })}
      closeButton={
        <CloseButton text="label.cancel" aria-label={undefined} className="close" onClick={close} />
      }
      onClose={close}
    >
      <Boundaries>
        <CsvCasesReportForm />
      </Boundaries>
    </Dialog>
  );
}

const cancelReport: Command<Promise<void>> = async (dispatch, getState) => {
  const { isLoading, jobID } = getState().csvCasesReport;
  if (!isLoading || jobID === null) return;
  try {
    const { msg } = await dispatch(csvCasesReportThunks.cancelCsvCasesReport(jobID));
    const title = formatMessage({ id: 'label.success' });
    dispatch(toastActions.success({ title, message: msg }));
  } catch (error) {
    const title = formatMessage({ id: 'label.error' });
    dispatch(toastActions.error({ title, message: describeFailure(error) }));
  }
};
