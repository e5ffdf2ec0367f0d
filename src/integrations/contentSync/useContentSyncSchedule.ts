import { useCallback, useState } from 'react';
import { forChanges } from '#/backend/http/forChanges';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { toText } from '#/lumeno/data/toText';
import { readSyncAnswer } from './readSyncAnswer';
import type { ContentSyncSettings, ScheduledSync } from './records';
import type { ScheduleSyncValues } from './ScheduleSyncSettingsForm';
import { shiftScheduleDays } from './shiftScheduleDays';
import { toLocalTime, toUtcTime } from './timeOfDay';

interface ScheduleSource {
  readonly scheduleSyncURL: string;
  /** Where the source's settings keep what is fetched from it; absent where that can't be chosen. */
  readonly spaceFieldName?: string;
}

const NO_SCHEDULE: ScheduledSync = { days: [], time: '' };

/** When content is fetched from a source, and what. The server keeps UTC; here stands what people's own clocks show. */
export function useContentSyncSchedule({ scheduleSyncURL, spaceFieldName }: ScheduleSource) {
  const dispatch = useAppDispatch();
  const { state, answer, setAnswer, reload } = useLoad(
    useCallback(() => dispatch(loadSettings(scheduleSyncURL)), [dispatch, scheduleSyncURL]),
  );
  const [isChanging, setChanging] = useState(false);
  /** Of a failure people hear from the client. */
  const change = async (run: () => Promise<void>) => {
    setChanging(true);
    await run().finally(() => setChanging(false));
  };
  const { days, time } = answer?.scheduled_sync ?? NO_SCHEDULE;
  const timeOfDay = toLocalTime(time);
  return {
    state,
    reload,
    /** Absent until it is known. */
    scheduleSync: answer && {
      selectedDays: shiftScheduleDays({ days, localTime: timeOfDay, fromUtc: true }),
      timeOfDay,
      spaces: spaceFieldName ? toText(answer[spaceFieldName]) : '',
    },
    isChanging,
    setSchedule: ({ weekDays, timeDay, ...others }: ScheduleSyncValues) =>
      change(async () => {
        const scheduled_sync = {
          days: shiftScheduleDays({ days: weekDays, localTime: timeDay, toUTC: true }),
          time: toUtcTime(timeDay),
        };
        const saved = await dispatch(saveSettings(scheduleSyncURL, { scheduled_sync, ...others }));
        if (saved.scheduled_sync) setAnswer(saved);
      }),
    resetSchedule: (resetSyncURL: string) =>
      change(async () => {
        await dispatch(resetSettings(resetSyncURL));
        setAnswer({ ...answer, scheduled_sync: null });
      }),
  };
}

const SETTINGS = { scheduled_sync: { days: ['text'], time: 'text' } } as const;

function loadSettings(url: string): Command<Promise<ContentSyncSettings>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const call = { url, token: true, preventShowError: true };
    return readSyncAnswer(await APIcall.get<ContentSyncSettings>(call), SETTINGS);
  };
}

function saveSettings(
  url: string,
  data: ContentSyncSettings,
): Command<Promise<ContentSyncSettings>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const call = { url, data, token: true };
    return readSyncAnswer(await forChanges(APIcall).post<ContentSyncSettings>(call), SETTINGS);
  };
}

function resetSettings(url: string): Command<Promise<unknown>> {
  return (_dispatch, _getState, { APIcall }) =>
    forChanges(APIcall).post({ url, data: { scheduled_sync: NO_SCHEDULE }, token: true });
}
