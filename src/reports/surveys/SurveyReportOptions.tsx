/*
 * Collects a survey, a range of days and two choices about content, then asks for a file with
 * them. Survey and dates start from the preset and live in local state from then on, while the
 * list of surveys and the progress of the file come from the store. Submitting first checks the
 * fields, then dispatches the download without waiting for it.
 */
import { useRef, useState } from 'react';
import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { dayjs } from '#/core/dates/dateLibrary';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useIntl } from '#/i18n/useIntl';
import { FormDialog } from '#/lumeno/admin/page/FormDialog';
import { moveDateRange } from '#/ui/calendar/dateRange';
import { DateRangeFields } from '#/ui/calendar/DateRangeFields';
import { focusWrongField } from '#/ui/calendar/focusWrongField';
import { Checkbox } from '#/ui/kit/Checkbox';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Fields } from '#/ui/kit/Fields';
import { Message } from '#/ui/kit/Message';
import type { ViewReportValues } from '../pages/ViewReportForm';
import { surveyReportThunks } from './surveyReportCommands';

/** So many days a file can have. */
const LONGEST = 30;

interface SurveyReportOptionsProps {
  readonly open: boolean;
  readonly preset: ViewReportValues;
  readonly onClose: () => void;
}

/** Says of which survey somebody wants a file, and what it has. It stays open for the next one. Give each opening a key. */
export function SurveyReportOptions({ open, preset, onClose }: SurveyReportOptionsProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  // `isLoadingReportSurvey` is in the store, so it outlives this dialog: closed and opened again,
  // it still says that a file is being made and allows no second request.
  const { isLoading, isLoadingReportSurvey, surveyTypes } = useAppSelector(
    ({ surveys }) => surveys,
  );
  // Wraps all the fields, so that the check on submit can look through them.
  const fields = useRef<HTMLDivElement>(null);
  // useState reads the preset only on mounting. That is why a new key is needed: without one, a
  // later opening would keep the earlier choices.
  const [surveyID, setSurveyID] = useState(preset.surveyID ?? '');
  // Both dates are in one object because `moveDateRange` takes the whole range along with the
  // limit in days, and gives back a whole range.
  const [range, setRange] = useState({ start: preset.startDate ?? '', end: preset.endDate ?? '' });
  const [isAnonymous, setAnonymous] = useState(false);
  // Undefined until the box is first touched, then true or false. The box looks unticked for both
  // undefined and false, but the query tells them apart.
  const [hasInteractions, setInteractions] = useState<boolean>();

  const generate = () => {
    // A true result ends the submit here, and nothing is sent.
    if (focusWrongField(fields.current)) return;
    // The dates are handed on as chosen. No day is added to the end here, unlike in the query for
    // the chart.
    const query = {
      surveyID,
      startDate: range.start,
      endDate: range.end,
      anonymize_users: isAnonymous,
      interaction_data: hasInteractions,
    };
    // Not awaited, so the dialog stays usable while the file is made. The catch keeps a failed
    // download from becoming an unhandled rejection.
    dispatch(surveyReportThunks.downloadSurveyReport(query)).catch(passOver);
  };
  // Submitting needs a survey, both dates and no file in the making. The latest end on offer is
  // tomorrow, and `onDone` does nothing, so the choices stay for another file.
  return (
    <FormDialog
      open={open}
      size="small"
      title={formatMessage({ id: 'console.survey_report.download_title' })}
      submitLabel={formatMessage({
        id: isLoadingReportSurvey ? 'console.reports.generating' : 'console.reports.generate',
      })}
      canSubmit={Boolean(surveyID && range.start && range.end) && !isLoadingReportSurvey}
      // The file goes its own way: meanwhile the dialog can be closed.
      onSubmit={generate}
      onDone={() => undefined}
      onClose={onClose}
    >
      <div ref={fields}>
        <Message kind="warning" size="tiny">
          {formatMessage(
            { id: 'console.reports.longest_range' },
            { length: formatMessage({ id: 'console.reports.thirty_days' }) },
          )}
        </Message>
        <Field label={formatMessage({ id: 'console.survey_report.title' })}>
          <Dropdown
            placeholder={formatMessage({ id: 'console.survey_report.choose' })}
            loading={isLoading}
            options={surveyTypes.map(({ eid, name = '' }) => ({ value: eid, text: name }))}
            value={surveyID}
            onChange={setSurveyID}
          />
        </Field>
        <DateRangeFields
          value={range}
          latestEnd={dayjs().add(1, 'day').format(DATE_FORMATS.DATE_FORMAT)}
          onChange={(side, date) => setRange(moveDateRange(range, side, date, LONGEST))}
        />
        <Fields>
          <Checkbox
            label={formatMessage({ id: 'console.survey_report.anonymous' })}
            checked={isAnonymous}
            onChange={(event) => setAnonymous(event.target.checked)}
          />
          <Checkbox
            label={formatMessage({ id: 'console.survey_report.interactions' })}
            checked={hasInteractions ?? false}
            onChange={(event) => setInteractions(event.target.checked)}
          />
        </Fields>
      </div>
    </FormDialog>
  );
}
