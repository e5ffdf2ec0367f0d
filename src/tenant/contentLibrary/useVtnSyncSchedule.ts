import { useCallback } from 'react';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import { readChanged } from '#/backend/http/readChanged';
import { pickChanges } from '#/core/forms/pickChanges';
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
  /** As people here read the clock. */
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
    scheduleSync: answer,
    /** A schedule that is off stays as it was. */
    updateSchedule: async ({ scheduleSyncCheckbox, weekDays, timeDay }: ScheduleSyncValues) => {
      if (!scheduleSyncCheckbox) return;
      const known = answer ?? NO_SCHEDULE;
      const typed = { days_of_week: weekDays, scheduled_time: timeDay };
      // A colleague may have changed the rest meanwhile. So an earlier try is found, too, whose answer was lost.
      const found = await dispatch(loadSchedule()).catch(() => known);
      const latest = found.eid ? found : known;
      const schedule = { ...latest, ...pickChanges<VtnSyncSchedule>(typed, known) };
      setAnswer({ ...schedule, eid: await dispatch(saveSchedule(schedule)) });
    },
  };
}

function loadSchedule(): Command<Promise<VtnSyncSchedule>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrTellwyn.scheduledVtnSync');
    const call = { url, token: true, preventShowError: true };
    const [found] = (await fetchList<VtnSyncSchedule>(APIcall, call)).results;
    const schedule = {
      ...NO_SCHEDULE,
      ...fitShape(found, { days_of_week: ['text'], scheduled_time: 'text' }),
    };
    return { ...schedule, scheduled_time: toLocalTime(schedule.scheduled_time) };
  };
}

function saveSchedule({
  eid: EID,
  days_of_week,
  scheduled_time: time,
}: VtnSyncSchedule): Command<Promise<string | undefined>> {
  return async (dispatch, _getState, { APIcall }) => {
    const data = { days_of_week, scheduled_time: toUtcTime(time) };
    if (EID) {
      const url = apiEndpoints.genPath('qvrTellwyn.scheduledVtnSync.instance', { EID });
      await forChanges(APIcall).patch({ url, data, token: true });
      return EID;
    }
    const url = apiEndpoints.genPath('qvrTellwyn.scheduledVtnSync');
    const answer = await forChanges(APIcall).post<VtnSyncSchedule>({ url, data, token: true });
    const find = () => dispatch(loadSchedule());
    return (await readChanged(APIcall, answer, { key: 'eid', find })).eid;
  };
}
