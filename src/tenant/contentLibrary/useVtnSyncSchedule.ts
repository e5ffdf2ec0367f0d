import { useCallback } from 'react';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { fitShape } from '#/core/utilities/fitShape';
import type { ScheduleSyncValues } from '#/integrations/contentSync/ScheduleSyncSettingsForm';
import { toLocalTime, toUtcTime } from '#/integrations/contentSync/timeOfDay';

interface VtnSyncSchedule {
  /** Absent as long as the company has no schedule. */
  readonly eid?: string;
  readonly days_of_week: readonly string[];
  readonly scheduled_time: string;
}

const NO_SCHEDULE: VtnSyncSchedule = { days_of_week: [], scheduled_time: '' };

/** When the platform's library of answers is fetched. The time is kept in UTC, the days stay as they were chosen. */
export function useVtnSyncSchedule() {
  const dispatch = useAppDispatch();
  const { state, answer, setAnswer, reload } = useLoad(
    useCallback(() => dispatch(loadSchedule()), [dispatch]),
  );
  return {
    state,
    reload,
    scheduleSync: answer && { ...answer, scheduled_time: toLocalTime(answer.scheduled_time) },
    /** A schedule that is off stays as it was. */
    updateSchedule: async ({ scheduleSyncCheckbox, weekDays, timeDay }: ScheduleSyncValues) => {
      if (!scheduleSyncCheckbox) return;
      const values = { days_of_week: weekDays, scheduled_time: toUtcTime(timeDay) };
      const eid = await dispatch(saveSchedule(answer?.eid, values));
      setAnswer({ eid, ...values });
    },
  };
}

function loadSchedule(): Command<Promise<VtnSyncSchedule>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrTellwyn.scheduledVtnSync');
    const call = { url, token: true, preventShowError: true };
    const [found] = (await fetchList<VtnSyncSchedule>(APIcall, call)).results;
    return {
      ...NO_SCHEDULE,
      ...fitShape(found, { days_of_week: ['text'], scheduled_time: 'text' }),
    };
  };
}

function saveSchedule(EID: string | undefined, data: VtnSyncSchedule): Command<Promise<string>> {
  return async (_dispatch, _getState, { APIcall }) => {
    if (EID) {
      const url = apiEndpoints.genPath('qvrTellwyn.scheduledVtnSync.instance', { EID });
      await forChanges(APIcall).patch({ url, data, token: true });
      return EID;
    }
    const url = apiEndpoints.genPath('qvrTellwyn.scheduledVtnSync');
    const answer = await forChanges(APIcall).post<{ eid: string }>({ url, data, token: true });
    return readRecord(answer, 'eid').eid;
  };
}
