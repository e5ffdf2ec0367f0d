import { isEqual } from 'es-toolkit/predicate';
import { useCallback, useState } from 'react';
import { forChanges } from '#/backend/http/forChanges';
import { readChanged } from '#/backend/http/readChanged';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { toText } from '#/lumeno/data/toText';
import { readShaped } from '../readShaped';
import type { ContentSyncSettings, ScheduledSync } from './records';
import type { ScheduleSyncValues } from './ScheduleSyncSettingsForm';
import { shiftScheduleDays } from './shiftScheduleDays';
import { toLocalTime, toUtcTime } from './timeOfDay';

interface ScheduleSource {
  readonly scheduleSyncURL: string;
  /** Where the source's settings keep what is fetched from it; absent where that can't be chosen. */
  readonly spaceFieldName?: string;
  /** How the server wants that. */
  readonly writeSpaces?: (spaces: string) => string;
}

const NO_SCHEDULE: ScheduledSync = { days: [], time: '' };

/** When content is fetched from a source, and what. The server keeps UTC; here stands what people's own clocks show. */
export function useContentSyncSchedule({
  scheduleSyncURL,
  spaceFieldName,
  writeSpaces = (spaces) => spaces,
}: ScheduleSource) {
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
  const selectedDays = shiftScheduleDays({ days, localTime: timeOfDay, fromUtc: true });
  const readSpaces = (settings: ContentSyncSettings | undefined) =>
    spaceFieldName ? toText(settings?.[spaceFieldName]) : '';

  /** The server takes it as a whole. What only a colleague has changed since it was loaded stays as it is there. */
  const writeSettings = (
    { weekDays, timeDay, ...others }: ScheduleSyncValues,
    newest: ContentSyncSettings | undefined,
  ): ContentSyncSettings => {
    const isSameSchedule = timeDay === timeOfDay && isEqual(weekDays, selectedDays);
    const scheduled_sync = (isSameSchedule && newest?.scheduled_sync) || {
      days: shiftScheduleDays({ days: weekDays, localTime: timeDay, toUTC: true }),
      time: toUtcTime(timeDay),
    };
    if (!spaceFieldName) return { scheduled_sync, ...others };
    const typed = toText(others[spaceFieldName]);
    const spaces = typed === readSpaces(answer) ? readSpaces(newest) : typed;
    return { scheduled_sync, ...others, [spaceFieldName]: writeSpaces(spaces) };
  };
  return {
    state,
    reload,
    /** Absent until it is known. */
    scheduleSync: answer && { selectedDays, timeOfDay, spaces: readSpaces(answer) },
    isChanging,
    setSchedule: (values: ScheduleSyncValues) =>
      change(async () => {
        // Without the newest, the one at hand has to do.
        const newest = await dispatch(loadSettings(scheduleSyncURL)).catch(() => answer);
        const settings = writeSettings(values, newest);
        const saved = await dispatch(saveSettings(scheduleSyncURL, settings));
        // Some servers don't say what they have stored.
        setAnswer(saved.scheduled_sync ? saved : settings);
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
    return readShaped(await APIcall.get<ContentSyncSettings>(call), SETTINGS);
  };
}

function saveSettings(
  url: string,
  data: ContentSyncSettings,
): Command<Promise<ContentSyncSettings>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const answer = await forChanges(APIcall).post<ContentSyncSettings>({ url, data, token: true });
    const body = await readChanged(APIcall, answer, { key: 'scheduled_sync' });
    return readShaped({ body }, SETTINGS);
  };
}

function resetSettings(url: string): Command<Promise<unknown>> {
  return (_dispatch, _getState, { APIcall }) =>
    forChanges(APIcall).post({ url, data: { scheduled_sync: NO_SCHEDULE }, token: true });
}
