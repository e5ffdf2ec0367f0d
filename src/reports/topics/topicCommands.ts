import type { Command } from '#/core/store/command';
import { addPercentColumn } from '../jobs/addPercentColumn';
import { makeReport } from '../jobs/makeReport';
import { mergeTopicCounts, type TopicRow } from '../jobs/mergeTopicCounts';
import type { ReportSummary } from '../records';
import { reportActions } from '../reportActions';
import { rowLoads } from '../reportCommands';
import {
  buildComparisonQuery,
  buildOverallQuery,
  buildSummaryQuery,
  type TopicFilters,
} from './buildTopIntentsQuery';

/** A topic with its current count in percent of the one before. */
export type ComparedTopic = TopicRow & { readonly percent: number };

type Dropped = 'dropped';

const TEMPLATE = 'top_intents_report';

export const reportGridThunks = {
  /** The topics that fit the filters, also as `adminReports.data`. Two jobs count them, the whole time and what is compared. */
  aggregateGridData:
    (
      filters: TopicFilters,
      signal: AbortSignal,
    ): Command<Promise<readonly ComparedTopic[] | Dropped>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(reportActions.loadDataStart());
      try {
        const answer = await rowLoads.begin(
          Promise.all([
            makeReport(APIcall, TEMPLATE, buildOverallQuery(filters), signal),
            makeReport(APIcall, TEMPLATE, buildComparisonQuery(filters), signal),
          ]),
        );
        if (answer === 'dropped') return answer;
        const [overall, compared] = answer;
        if (overall === 'dropped' || compared === 'dropped') return 'dropped';
        const rows = addPercentColumn(mergeTopicCounts(overall, compared), 'prev', 'current');
        dispatch(reportActions.loadDataSuccess(rows));
        return rows;
      } catch (error) {
        dispatch(reportActions.loadDataError(error));
        throw error;
      }
    },

  /** The topics of the last week and of this one, also as `adminReports.summary`. */
  loadSummaryData:
    (signal: AbortSignal): Command<Promise<ReportSummary | Dropped>> =>
    async (dispatch, _getState, { APIcall }) => {
      const periods = await makeReport(APIcall, TEMPLATE, buildSummaryQuery(), signal);
      if (periods === 'dropped') return periods;
      const [lastWeek = null, thisWeek = null] = periods.map(({ Values }) => Values?.[0] ?? null);
      const summary = { lastWeek, percent: null, thisWeek };
      dispatch(reportActions.loadSummaryDataSuccess(summary));
      return summary;
    },
};
