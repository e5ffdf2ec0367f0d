/*
 * Shows the results of one survey as a chart beside the form that asks for them. Two loads run
 * independently: the list of surveys fills the form, and a report job fills the store with the
 * rows for the chart. What the form holds and what was last submitted are separate states, so
 * editing alone loads nothing. The rows come back through the store, while the load's own answer
 * tells which request they belong to.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { readDate } from '#/core/dates/readDate';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { useIntl } from '#/i18n/useIntl';
import { FigureFrame } from '#/lumeno/admin/page/FigureFrame';
import { LoadFrame } from '#/lumeno/admin/page/LoadFrame';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { useJobLoad } from '../jobs/useJobLoad';
import { ReportColumns } from '../pages/ReportColumns';
import { ReportsBreadcrumb } from '../pages/ReportsBreadcrumb';
import { translatePeriods } from '../pages/translatePeriods';
import { ViewReportForm, type ViewReportValues } from '../pages/ViewReportForm';
import type { ReportQuery } from '../records';
import { reportThunks } from '../reportCommands';
import { REPORT_OPTIONS } from '../reportOptions';
import { translateOptions } from '../translateOptions';
import { SurveyChart } from './SurveyChart';
import { SurveyFileButton } from './SurveyFileButton';
import { surveyReportThunks } from './surveyReportCommands';

const { DATE_FORMAT } = DATE_FORMATS;
/**
 * A shared empty array: a fresh one on each render would defeat the memo that translates the rows.
 */
const NO_ROWS: readonly UnknownRecord[] = [];

interface SurveyReportProps {
  /** What the report begins with: `surveyID`, `startDate`, `endDate`, `display`. Where that is all there, it is shown at once. */
  readonly preset: ViewReportValues;
  /** Whether the preset survey goes out again and again. */
  readonly isScheduled: boolean;
}

/** What was answered to a survey, question by question. */
export function SurveyReport({ preset, isScheduled }: SurveyReportProps) {
  const intl = useIntl();
  const { formatMessage, locale } = intl;
  const dispatch = useAppDispatch();
  const surveys = useAppSelector((state) => state.surveys.surveyTypes);
  const found = useAppSelector(({ adminReports }) => adminReports.data) ?? NO_ROWS;
  const rows = useMemo(() => translatePeriods(found, locale), [found, locale]);
  // Follows each edit in the form. It decides which periods are offered and what the file dialog
  // starts with.
  const [values, setValues] = useState(preset);
  // Set on submit, and undefined until then. The form's values are copied into a new object, so
  // asking for the same again still counts as a change.
  const [asked, setAsked] = useState<ViewReportValues>();

  // What the command returns becomes the return value of the effect, so it has to be a clean-up
  // function or nothing.
  useEffect(() => dispatch(reportThunks.resetReports()), [dispatch]);
  const list = useLoad(
    useCallback(
      () => dispatch(surveyReportThunks.loadSurveyTypes({ limit: 1000, order_by: '-id' })),
      [dispatch],
    ),
  );
  // A new `asked` gives a new callback, and with it a new load. The signal is passed on so that a
  // running job can be given up.
  const chart = useJobLoad(
    useCallback(
      async (signal) => {
        // Before the first submit there is nothing to fetch. The frame below checks `asked` as
        // well, so this empty run doesn't show as loading.
        if (!asked) return 'dropped';
        const end = await dispatch(
          surveyReportThunks.reportDisplayChart(toReportQuery(asked), signal),
        );
        // When the command returns nothing, the answer is the request itself. Otherwise its own
        // result is passed on instead.
        return end ?? asked;
      },
      [dispatch, asked],
    ),
  );

  // Undefined while the list is missing or doesn't have the survey.
  const nameSurvey = (id?: string) => surveys.find(({ eid }) => eid === id)?.name;
  // The list knows whether a survey repeats, but it may not be there yet or may lack the preset
  // one. `isScheduled` fills that gap, and only while the preset survey is still the chosen one.
  const isRepeated =
    surveys.find(({ eid }) => eid === values.surveyID)?.is_scheduled ||
    (isScheduled && values.surveyID === preset.surveyID);
  // A repeated survey is offered days and weeks, but not all time as one period.
  const displays = isRepeated
    ? REPORT_OPTIONS.DAILY_WEEKLY_OPTIONS
    : REPORT_OPTIONS.DAILY_WEEKLY_ALL_TIME_OPTIONS;
  // Title and chart take the survey from `chart.answer` and not from `values`. Otherwise choosing
  // another survey in the form would rename the chart that is already drawn.
  return (
    <ReportsBreadcrumb
      title={formatMessage({ id: 'console.survey_report.title' })}
      actions={
        <SurveyFileButton
          preset={values}
          onOpen={() => {
            // A list that is loaded or still on its way is left alone.
            if (list.state === 'failed') list.reload();
          }}
        />
      }
    >
      <ReportColumns isAskedFor>
        <FigureFrame
          title={chart.answer && nameSurvey(chart.answer.surveyID)}
          // People have heard of a failure. What stood there stays.
          state={chart.state === 'loading' && asked ? 'loading' : 'ready'}
          isEmpty={!chart.answer || rows.length === 0}
          empty={
            <NoticeMessage
              picture="search"
              header={formatMessage({ id: 'console.survey_report.no_survey' })}
              content={formatMessage({ id: 'console.survey_report.no_survey_hint' })}
            />
          }
        >
          <SurveyChart title={nameSurvey(chart.answer?.surveyID) ?? ''} rows={rows} />
        </FigureFrame>
        <div>
          <LoadFrame
            // A later list doesn't touch the form.
            state={surveys.length > 0 && list.answer ? 'ready' : list.state}
            onRetry={list.reload}
            isEmpty={surveys.length === 0 || !list.answer}
          >
            <ViewReportForm
              title={formatMessage({ id: 'console.survey_report.view_options' })}
              buttonName={formatMessage({ id: 'console.survey_report.view' })}
              fields={[
                {
                  name: 'surveyID',
                  label: formatMessage({ id: 'console.survey_report.choose_label' }),
                  placeholder: formatMessage({ id: 'console.survey_report.choose' }),
                  options: surveys.map(({ eid, name = '' }) => ({
                    key: eid,
                    value: eid,
                    text: name,
                  })),
                },
                {
                  name: 'display',
                  label: formatMessage({ id: 'console.reports.display' }),
                  placeholder: formatMessage({ id: 'console.survey_report.choose_display' }),
                  options: translateOptions(displays, intl),
                },
              ]}
              values={preset}
              onChange={(changed) => setValues({ ...values, ...changed })}
              reportDisplayChart={(chosen) => setAsked({ ...chosen })}
            />
          </LoadFrame>
        </div>
      </ReportColumns>
    </ReportsBreadcrumb>
  );
}

/**
 * Only the end date is parsed and formatted anew. The start goes out exactly as the form has it,
 * or as "" where there is none.
 */
function toReportQuery({ surveyID, startDate, endDate, display }: ViewReportValues): ReportQuery {
  // The query carries the day after the chosen end: for 31 March it sends 1 April. Leaving this
  // out would shift the period that is asked for by a day.
  const end = readDate(endDate ?? '', { pattern: DATE_FORMAT }).add(1, 'day');
  // The cast on `display` checks nothing at run time, so the values of the display options have to
  // stay ones that `freq` accepts.
  return {
    start_date: startDate ?? '',
    end_date: end.format(DATE_FORMAT),
    freq: display as ReportQuery['freq'],
    survey_id: surveyID,
  };
}
