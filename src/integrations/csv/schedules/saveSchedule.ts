import { tellSuccess } from '#/backend/toasts/tellSuccess';
import { areValuesEqual } from '#/core/forms/areValuesEqual';
import { pickChanges } from '#/core/forms/pickChanges';
import type { Command } from '#/core/store/command';
import type { ScheduleSettings } from '../buildSchedulePayload';
import { csvScheduleThunks } from '../csvScheduleCommands';
import type { CsvImportSchedule } from '../records';
import { readFrequency, toScheduleValues, type ScheduleValues } from './scheduleValues';

/**
 * Saves what the form holds, of a `stored` schedule what has changed, and tells of each step that has worked. Gives the
 * schedule to be tested.
 */
export function saveSchedule(
  values: ScheduleValues,
  stored?: CsvImportSchedule,
): Command<Promise<CsvImportSchedule | undefined>> {
  return async (dispatch) => {
    const { settings, frequencies } = readSchedule(values);
    const create = async (wanted: typeof frequencies) => {
      const first = await dispatch(csvScheduleThunks.createCSVSchedule(settings, wanted));
      dispatch(tellSuccess('console.csv.schedule_created'));
      return first;
    };
    if (!stored) return create(frequencies);
    const [first, ...others] = frequencies;
    const before = readSchedule(toScheduleValues(stored));
    const changes = pickChanges(settings, before.settings);
    const isSameTime = stored.start_time && areValuesEqual(first, before.frequencies[0]);
    const saved = await dispatch(
      csvScheduleThunks.updateCSVSchedule(
        stored.id,
        // A wish for this save.
        { ...changes, parse_now: settings.parse_now },
        isSameTime ? undefined : first,
      ),
    );
    dispatch(tellSuccess('console.csv.schedule_updated'));
    return others.length > 0 ? create(others) : saved;
  };
}

function readSchedule({
  import_frequency: rows,
  password,
  port_number: port,
  ...values
}: ScheduleValues) {
  const settings: ScheduleSettings = {
    ...values,
    port_number: String(port ?? ''),
    ...(password && { password }),
  };
  return { settings, frequencies: rows.map(readFrequency) };
}
