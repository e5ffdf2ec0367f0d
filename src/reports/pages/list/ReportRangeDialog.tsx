import { useRef, useState } from 'react';
import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { dayjs } from '#/core/dates/dateLibrary';
import { readDate } from '#/core/dates/readDate';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useIntl } from '#/i18n/useIntl';
import { FormDialog } from '#/lumeno/admin/page/FormDialog';
import { DateRangeFields } from '#/ui/calendar/DateRangeFields';
import { focusWrongField } from '#/ui/calendar/focusWrongField';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Message } from '#/ui/kit/Message';
import { reportThunks } from '../../reportCommands';
import { tellReportFailure } from '../tellReportFailure';
import { changeReportRange, type ReportRange } from './changeReportRange';

const { DATE_FORMAT } = DATE_FORMATS;
const NO_RANGE: ReportRange = { start: '', end: '', isValid: false };

interface ReportRangeDialogProps {
  readonly open: boolean;
  readonly onClose: () => void;
}

/** Asks for which days people want a file of all interactions. It stays open for the next one. */
export function ReportRangeDialog({ open, onClose }: ReportRangeDialogProps) {
  const { formatMessage, locale } = useIntl();
  const dispatch = useAppDispatch();
  const { deploymentDate, isLoadingReport } = useAppSelector(({ adminReports }) => adminReports);
  const [range, setRange] = useState(NO_RANGE);
  const [isLegacy, setLegacy] = useState(false);
  const fields = useRef<HTMLDivElement>(null);
  /** Another one after each time that somebody has closed the dialog. */
  const opening = useRef({});

  const firstDay = readDate(deploymentDate.date, { pattern: DATE_FORMAT, locale });
  const earliest = firstDay.isValid() ? firstDay.subtract(30, 'day') : undefined;
  const isLong = dayjs().diff(firstDay, 'day') >= 360;
  const limits = { isLegacy, earliest: isLegacy ? undefined : earliest?.format(DATE_FORMAT) };
  const isBusy = isLoadingReport || deploymentDate.isLoading;

  const tellLongest = (length: 'one_year' | 'thirty_days') =>
    formatMessage(
      { id: 'console.reports.longest_range' },
      { length: formatMessage({ id: `console.reports.${length}` }) },
    );
  const notes = isLegacy
    ? [tellLongest('thirty_days')]
    : [
        earliest &&
          formatMessage(
            { id: 'console.reports.start_after' },
            { date: earliest.subtract(1, 'day').format('L') },
          ),
        isLong && tellLongest('one_year'),
      ].filter((note) => typeof note === 'string');

  const close = () => {
    opening.current = {};
    setRange(NO_RANGE);
    onClose();
  };
  const generate = async () => {
    if (focusWrongField(fields.current)) return;
    const { start, end } = range;
    const before = opening.current;
    try {
      await dispatch(reportThunks.downloadReportByType(start, end, isLegacy ? 9 : 11));
    } catch (error) {
      dispatch(tellReportFailure(error));
      if (opening.current === before) onClose();
    }
  };
  return (
    <FormDialog
      open={open}
      size="small"
      title={formatMessage({ id: 'console.reports.range' })}
      submitLabel={formatMessage({
        id: isBusy ? 'console.reports.generating' : 'console.reports.generate',
      })}
      canSubmit={range.isValid && !isBusy}
      // The file goes its own way: meanwhile the dialog can be closed.
      onSubmit={() => void generate()}
      onDone={() => undefined}
      onClose={close}
    >
      {notes.length > 0 && (
        <Message kind="warning" size="tiny">
          {notes.map((note) => (
            <div key={note}>{note}</div>
          ))}
        </Message>
      )}
      <div ref={fields}>
        <DateRangeFields
          value={range}
          earliest={limits.earliest}
          latestEnd={dayjs().add(1, 'day').format(DATE_FORMAT)}
          takesBlockedText
          onChange={(side, date) => setRange(changeReportRange(range, side, date, limits))}
        />
        <Checkbox
          name="legacy_button"
          label={formatMessage({ id: 'console.reports.legacy' })}
          checked={isLegacy}
          onChange={(event) => {
            setRange(NO_RANGE);
            setLegacy(event.target.checked);
          }}
        />
      </div>
    </FormDialog>
  );
}
