import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { forChanges } from '#/backend/http/forChanges';
import type { Command } from '#/core/store/command';

/** Publishes a schedule, or archives it. The page says why that has failed. */
export function postScheduleStatus(scheduleID: number, status: string): Command<Promise<void>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrTodo.schedule.instance.changeStatus', { scheduleID });
    const call = { url, data: { status }, token: true, preventShowError: true };
    await forChanges(APIcall).post(call);
  };
}
