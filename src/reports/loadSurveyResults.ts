import { dayjs } from '#/core/dates/dateLibrary';
import { DATE_FORMATS } from '#/core/dates/dateFormats';
import type { Command } from '#/core/store/command';
import { reportThunks } from './reportCommands';
import { SURVEY_REPORT } from './surveyReport';

/**
 * What came of a survey in the last thirty days: `adminReports.data`, shaped as `SurveyResults`, and `adminReports.survey`.
 * Rejects when that can't be had; people have heard of it from the client where a call has failed.
 */
export function loadSurveyResults(
  identifier: string,
  signal?: AbortSignal,
): Command<Promise<void>> {
  return async (dispatch) => {
    dispatch(reportThunks.resetReports());
    const survey = await dispatch(reportThunks.getSurveyId(identifier));
    if (!survey || survey === 'dropped' || signal?.aborted) return;
    const today = dayjs.utc();
    const query = {
      start_date: today.subtract(30, 'day').format(DATE_FORMATS.DATE_FORMAT),
      end_date: today.add(1, 'day').format(DATE_FORMATS.DATE_FORMAT),
      freq: 'ALL_TIME',
      survey_id: survey.eid,
    } as const;
    const start = await dispatch(reportThunks.startJob(query, SURVEY_REPORT));
    if (start === 'dropped' || signal?.aborted) return;
    await dispatch(reportThunks.updateJobStatus(query, SURVEY_REPORT, true, signal));
  };
}
