import { tellFailure } from '#/backend/toasts/tellFailure';
import { tellSuccess } from '#/backend/toasts/tellSuccess';
import type { Command } from '#/core/store/command';
import type { ScheduleSettings } from '../buildSchedulePayload';
import { csvScheduleThunks } from '../csvScheduleCommands';
import type { CsvImportSchedule } from '../records';
import { readFrequency, type ScheduleValues } from './scheduleValues';

/** Saves what the form holds, and tells how it went. Gives the schedule to be tested, and nothing when a step has failed. */
export function saveSchedule(
  { import_frequency: rows, password, port_number: port, ...values }: ScheduleValues,
  savedID?: number,
): Command<Promise<CsvImportSchedule | undefined>> {
  return async (dispatch) => {
    const settings: ScheduleSettings = {
      ...values,
      port_number: String(port ?? ''),
      ...(password && { password }),
    };
    const frequencies = rows.map(readFrequency);
    const create = async (wanted: typeof frequencies) => {
      const first = await dispatch(csvScheduleThunks.createCSVSchedule(settings, wanted));
      dispatch(tellSuccess('console.csv.schedule_created'));
      return first;
    };
    try {
      if (savedID === undefined) return await create(frequencies);
      const [first, ...others] = frequencies;
      const saved = await dispatch(csvScheduleThunks.updateCSVSchedule(savedID, settings, first));
      dispatch(tellSuccess('console.csv.schedule_updated'));
      return others.length > 0 ? await create(others) : saved;
    } catch (error) {
      dispatch(tellFailure('label.error', error));
      return undefined;
    }
  };
}
