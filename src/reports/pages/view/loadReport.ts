import { isHttpFailure } from '#/backend/http/httpFailure';
import type { Command } from '#/core/store/command';
import type { ReportQuery } from '../../records';
import { reportThunks } from '../../reportCommands';
import type { ReportDefinition } from '../../reportRecords';
import { tellReportFailure } from '../tellReportFailure';

/** Has the server make a report of a chart. Stores its rows as `adminReports.data`. */
export type ReportLoad = (
  query: ReportQuery,
  signal: AbortSignal,
) => Command<Promise<void | 'dropped'>>;

/**
 * Loads one report as often as its page needs: what a call costs, and where the report's template stands, are asked for
 * the first time only.
 */
export function createReportLoad(definition: ReportDefinition): ReportLoad {
  let callCost: Promise<number> | undefined;
  let isTemplateKnown = definition.custom_url !== undefined;
  const isMoney = definition.header.format === 'currency';
  // Money isn't reckoned with a guess because the server had a bad moment.
  const needsAnswer = (error: unknown) => isMoney && isHttpFailure(error) && error.status !== 404;
  return (query, signal) => async (dispatch) => {
    // Who sees a report for the first time hears that nobody has set the price. The next try goes on without it.
    const ask = () =>
      dispatch(reportThunks.getCallCost()).catch((error: unknown) => {
        // Who may not know it reads at once what has nothing to do with it.
        if (!isMoney && isHttpFailure(error) && error.status === 403) return 1;
        throw error;
      });
    callCost = callCost?.catch((error: unknown) => (needsAnswer(error) ? ask() : 1)) ?? ask();
    await callCost;
    if (signal.aborted) return 'dropped';

    if (!isTemplateKnown) {
      if ((await dispatch(reportThunks.getID(definition.eid ?? ''))) === 'dropped')
        return 'dropped';
      isTemplateKnown = true;
    }
    if (signal.aborted) return 'dropped';

    const start = await dispatch(reportThunks.startJob(query, definition));
    if (start === 'dropped') return start;
    try {
      return await dispatch(reportThunks.updateJobStatus(query, definition));
    } catch (error) {
      if (!signal.aborted) dispatch(tellReportFailure(error));
      throw error;
    }
  };
}
