import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { createOnce } from '#/backend/http/createOnce';
import { forChanges } from '#/backend/http/forChanges';
import { isHttpFailure } from '#/backend/http/httpFailure';
import type { ApiClient } from '#/backend/http/httpTypes';
import { addCreated } from '#/backend/http/partlyCreated';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { putById } from '../putById';
import {
  buildSchedulePayload,
  type ImportFrequency,
  type ScheduleSettings,
} from './buildSchedulePayload';
import { csvActions } from './csvActions';
import type { CsvImportSchedule } from './records';

/** Lists that the server fetches by itself. Whoever asks says how it went, also when a call has failed. */
export const csvScheduleThunks = {
  getCSVSchedule:
    (): Command<Promise<'dropped' | void>> =>
    async (dispatch, getState, { APIcall }) => {
      const known = getState().integration.schedules;
      dispatch(csvActions.setCVSSchedulesStart());
      try {
        const schedules = await fetchSchedules(APIcall);
        if (schedules === 'dropped') return schedules;
        // What was changed meanwhile may be missing in the answer.
        if (getState().integration.schedules !== known)
          return await dispatch(csvScheduleThunks.getCSVSchedule());
        dispatch(csvActions.setCVSSchedulesSuccess(schedules));
      } catch (error) {
        dispatch(csvActions.setCVSSchedulesError(error));
        throw error;
      }
    },

  /**
   * A schedule for each frequency; gives the first one. When one is refused, those before it are there: `readCreated` finds
   * them in the failure, and only the next load of the list shows them.
   */
  createCSVSchedule:
    (
      settings: ScheduleSettings,
      frequencies: readonly ImportFrequency[],
    ): Command<Promise<CsvImportSchedule | undefined>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(csvActions.setCVSSchedulesStart());
      const created: CsvImportSchedule[] = [];
      try {
        for (const frequency of frequencies) {
          created.push(await createSchedule(APIcall, { ...settings, ...frequency }));
        }
      } catch (error) {
        dispatch(csvActions.setCVSSchedulesError(error));
        throw addCreated(error, created);
      }
      const { schedules } = getState().integration;
      dispatch(csvActions.setCVSSchedulesSuccess(created.reduce(putById, schedules)));
      return created[0];
    },

  updateCSVSchedule:
    (
      scheduleID: number,
      settings: Partial<ScheduleSettings>,
      frequency?: ImportFrequency,
    ): Command<Promise<CsvImportSchedule>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(csvActions.setCVSSchedulesStart());
      try {
        const answer = await forChanges(APIcall).patch<CsvImportSchedule>({
          url: apiEndpoints.genPath('qvrCSV.remote.instance', { scheduleID }),
          data: buildSchedulePayload({ ...settings, ...frequency }),
          token: true,
          preventShowError: true,
        });
        const known = () => getState().integration.schedules.find(({ id }) => id === scheduleID);
        const schedule = await readChanged(APIcall, answer, { known });
        dispatch(csvActions.updateCVSSchedulesSuccess(schedule));
        return schedule;
      } catch (error) {
        dispatch(csvActions.setCVSSchedulesError(error));
        throw error;
      }
    },

  /** Rejects when the server doesn't get in. */
  newTestCSVSchedule: (scheduleID: number) =>
    test(apiEndpoints.genPath('qvrCSV.remote.instance.testConnection', { scheduleID })),

  /** The same for settings that aren't saved. */
  testCSVSchedule: (settings: ScheduleSettings) =>
    test(apiEndpoints.genPath('qvrCSV.remote.test_connection'), buildSchedulePayload(settings)),

  deleteCsvSchedule:
    (schedule: CsvImportSchedule): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(csvActions.deleteCsvScheduleStart(schedule));
      try {
        const url = apiEndpoints.genPath('qvrCSV.remote.instance', { scheduleID: schedule.id });
        await forChanges(APIcall).del({ url, token: true, preventShowError: true });
      } catch (error) {
        // A colleague may have been quicker.
        if (!isHttpFailure(error) || error.status !== 404) {
          dispatch(csvActions.deleteCsvScheduleFailure(schedule, error));
          throw error;
        }
      }
      dispatch(csvActions.deleteCsvScheduleSuccess());
      const { schedules } = getState().integration;
      dispatch(csvActions.setCVSSchedulesSuccess(schedules.filter(({ id }) => id !== schedule.id)));
    },
};

function createSchedule(APIcall: ApiClient, schedule: ScheduleSettings & ImportFrequency) {
  const common = { token: true, preventShowError: true };
  const url = apiEndpoints.genPath('qvrCSV.remote');
  // Without the password, which people may correct before the next try.
  const { password, ...data } = buildSchedulePayload(schedule);
  const begins = Date.parse(schedule.start_time);
  let isConfirmed = false;
  return createOnce<CsvImportSchedule>({
    url,
    data,
    rewritten: ['start_time', 'parse_now'],
    create: async () => {
      const call = { ...common, url, data: { ...data, password } };
      const answer = await forChanges(APIcall).post<CsvImportSchedule>(call);
      isConfirmed = true;
      return readRecord(answer);
    },
    find: async (isOurs) => {
      const stored = await fetchSchedules(APIcall);
      if (stored === 'dropped') return undefined;
      const made = stored.find((one) => isOurs(one) && Date.parse(one.start_time) === begins);
      if (!made || isConfirmed) return made;
      const place = apiEndpoints.genPath('qvrCSV.remote.instance', { scheduleID: made.id });
      // The first try may have imported nothing for want of the right password.
      const changes = { password, parse_now: schedule.parse_now };
      await forChanges(APIcall).patch({ ...common, url: place, data: changes });
      return made;
    },
  });
}

function fetchSchedules(APIcall: ApiClient) {
  const url = apiEndpoints.genPath('qvrCSV.remote');
  return fetchWholeList<CsvImportSchedule>(APIcall, { url, token: true, preventShowError: true });
}

function test(url: string, data?: object): Command<Promise<void>> {
  return async (dispatch, _getState, { APIcall }) => {
    dispatch(csvActions.setTestCVSSchedulesStart());
    try {
      await forChanges(APIcall).post({ url, data, token: true, preventShowError: true });
      dispatch(csvActions.setTestCVSSchedulesSuccess());
    } catch (error) {
      dispatch(csvActions.setTestCVSSchedulesError());
      throw error;
    }
  };
}
