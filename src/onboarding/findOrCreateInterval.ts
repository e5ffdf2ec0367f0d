import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import type { ScheduleInterval } from './records';

/** All schedules share one record for each number of days. Its name is the number as it was typed. */
export function findOrCreateInterval(days: number | string): Command<Promise<ScheduleInterval>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const common = {
      url: apiEndpoints.genPath('qvrTodo.scheduleInterval'),
      token: true,
      preventShowError: true,
    };
    const query = { qvr_filters: `days__EQ=${days}` };
    const { results } = await fetchList<ScheduleInterval>(forChanges(APIcall), {
      ...common,
      query,
    });
    if (results[0]) return results[0];
    const data = { days: Number(days), name: days };
    return readRecord(await forChanges(APIcall).post<ScheduleInterval>({ ...common, data }));
  };
}
