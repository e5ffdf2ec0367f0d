import { useCallback } from 'react';
import { platformDetect } from '#/backend/shells/platformDetect';
import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { dayjs } from '#/core/dates/dateLibrary';
import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { writeQueryText } from '#/core/urls/queryText';
import { getCurrentUserIsAdmin } from '#/core/users/currentUser';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { useJobLoad } from '#/reports/jobs/useJobLoad';
import { loadSurveyResults } from '#/reports/loadSurveyResults';
import type { SurveyResults } from '#/reports/records';
import { Button } from '#/ui/kit/Button';
import { Loader } from '#/ui/kit/Loader';
import { Progress } from '#/ui/kit/Progress';
import { LoadFailure } from '#/ui/text/LoadFailure';
import { NoticeMessage } from '#/ui/text/NoticeMessage';
import { FormSection } from '../FormSection';
import styles from '../manage.module.css';

/** What people have answered so far. The server counts it when somebody looks. */
export function AnnouncementSurveyResults({ identifier }: { readonly identifier: string }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { state, reload } = useJobLoad(
    useCallback(
      (signal) => dispatch(loadSurveyResults(identifier, signal)),
      [dispatch, identifier],
    ),
  );
  const results = useAppSelector(({ adminReports }) => adminReports.data?.[0]) as
    | SurveyResults
    | undefined;
  return (
    <FormSection title={formatMessage({ id: 'label.latest_ocurrence_results' })}>
      {state === 'loading' && <Loader />}
      {state === 'failed' && (
        <LoadFailure header={formatMessage({ id: 'ui.announcements.no_results' })} onTry={reload} />
      )}
      {state === 'ready' && results && <Figures results={results} />}
      {state === 'ready' && !results && (
        <NoticeMessage content={formatMessage({ id: 'ui.announcements.no_answers' })} />
      )}
      <ReportLink />
    </FormSection>
  );
}

function Figures({ results }: { readonly results: SurveyResults }) {
  const { formatMessage } = useIntl();
  const { users_surveyed_count: sent, total_users_response_count: answered } = results;
  return (
    <>
      <p>
        {withLabel(formatMessage({ id: 'label.sent' }), sent)}
        {' · '}
        {withLabel(formatMessage({ id: 'label.responses' }), answered)}
      </p>
      {results.questions.map(({ question, responses }, index) => (
        <div key={index} className={styles.question}>
          <h4>{`Q${index + 1}. ${question}`}</h4>
          <ul>
            {responses
              .filter(({ label }) => label !== 'response_count')
              .map(({ label, percentage, value }) => (
                <li key={label}>
                  <span>{`${label} (${percentage || 0}%) ${value}`}</span>
                  <Progress value={percentage || 0} total={100} aria-label={label} />
                </li>
              ))}
          </ul>
        </div>
      ))}
    </>
  );
}

/** The console's page of the survey, for those who can use it. */
function ReportLink() {
  const { formatMessage } = useIntl();
  const survey = useAppSelector(({ adminReports }) => adminReports.survey);
  const isAllowed = useAppSelector(getCurrentUserIsAdmin);
  const isDesktop = platformDetect.isMacOS() || platformDetect.isWindows();
  const isOffered = isAllowed && isDesktop && !platformDetect.isDesktopShell();
  if (!survey || !isOffered) return null;
  const isScheduled = survey.is_scheduled === true;
  const today = dayjs.utc();
  const query = writeQueryText({
    eid: String(survey.eid),
    end_date: today.format(DATE_FORMATS.DATE_FORMAT),
    freq: isScheduled ? 'WEEKLY' : 'ALL_TIME',
    isSurveyScheduled: isScheduled,
    start_date: today.subtract(30, 'day').format(DATE_FORMATS.DATE_FORMAT),
  });
  return (
    <Button basic render={<Link to={`${appRoutes.genPath('admin.reports.survey')}?${query}`} />}>
      {formatMessage({ id: 'label.full_report' })}
    </Button>
  );
}
