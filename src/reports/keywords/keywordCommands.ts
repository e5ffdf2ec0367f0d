/*
 * Loads the keyword groups through a report job and tells the report store of its start, success
 * or failure. `buildKeywordQuery` turns the chosen filters into the query, and the groups go both
 * to the store and back to the caller.
 */
import type { Query } from '#/backend/http/httpTypes';
import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { dayjs } from '#/core/dates/dateLibrary';
import type { Command } from '#/core/store/command';
import { makeReport } from '../jobs/makeReport';
import { reportActions } from '../reportActions';
import { rowLoads } from '../reportCommands';
import type { FilterValues } from './useChosenFilters';
import type { KeywordGroup } from './records';

export const keywordReportThunks = {
  /** The groups of phrases that fit what is chosen, also as `adminReports.data`. */
  loadGroups:
    (
      values: FilterValues,
      signal: AbortSignal,
    ): Command<Promise<readonly KeywordGroup[] | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      dispatch(reportActions.loadDataStart());
      try {
        const periods = await rowLoads.begin(
          makeReport(APIcall, 'keyword_interactions_report', buildKeywordQuery(values), signal),
        );
        // Leaves before the success action, so a dropped load puts no rows into the store.
        if (periods === 'dropped') return periods;
        const groups: readonly KeywordGroup[] = periods[0]?.Values ?? [];
        dispatch(reportActions.loadDataSuccess(groups));
        return groups;
      } catch (error) {
        dispatch(reportActions.loadDataError(error));
        // Thrown on, because the caller has to see the failure as well as the store.
        throw error;
      }
    },
};

/** Thirty or sixty days, today included. */
export function buildKeywordQuery({
  time_period: period,
  num_top_keywords: limit,
  ...others
}: FilterValues): Query {
  const { DATE_FORMAT } = DATE_FORMATS;
  const today = dayjs();
  // Any period but `LAST_30_DAYS` counts as 60 days. With 30 on 31 March, the query starts on 2
  // March, 29 days back, and ends on 1 April, which makes 30 days between them.
  const days = period === 'LAST_30_DAYS' ? 30 : 60;
  return {
    ...others,
    ...(limit !== 'ALL' && { num_top_keywords: limit }),
    num_days: days,
    start_date: today.subtract(days - 1, 'day').format(DATE_FORMAT),
    end_date: today.add(1, 'day').format(DATE_FORMAT),
    freq: 'CUSTOM',
  };
}
