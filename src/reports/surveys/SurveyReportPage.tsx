import type { RouteViewProps } from '#/core/routes/routeView';
import { SurveyReport } from './SurveyReport';

/** What was answered to a survey. The address may say to which, and when. */
export function SurveyReportPage({ location }: RouteViewProps<'admin.reports.survey'>) {
  const { eid, start_date, end_date, freq, isSurveyScheduled } = location.query;
  return (
    <SurveyReport
      key={location.search}
      preset={{
        surveyID: readText(eid),
        startDate: readText(start_date),
        endDate: readText(end_date),
        display: readText(freq),
      }}
      isScheduled={isSurveyScheduled === 'true'}
    />
  );
}

const readText = (value: unknown) => (typeof value === 'string' ? value : '');
