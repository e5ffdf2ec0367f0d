import type { FormErrors } from '#/core/forms/formRecord';
import { formatMessage } from '#/i18n/formatMessage';
import type { TimingKind } from '../placementCommands';
import type { ScheduleInterval } from '../records';

/** The choices, as they stand below each other. */
export const TIMINGS = ['day_before', 'first_day', 'day_after'] as const satisfies TimingKind[];

/** One of the boxes is ticked at most. Days are texts, as they were typed. */
export interface TimingValues {
  readonly day_before_selected: boolean;
  readonly first_day_selected: boolean;
  readonly day_after_selected: boolean;
  readonly day_before: string;
  readonly first_day: 1;
  readonly day_after: string;
}

/** When an activity comes now, or nothing for one that is being added. */
export function toTimingForm(interval?: ScheduleInterval): TimingValues {
  const days = interval?.days;
  const isBefore = days !== undefined && days < 0;
  const isAfter = days !== undefined && days >= 0 && days !== 1;
  return {
    day_before_selected: isBefore,
    first_day_selected: days === 1,
    day_after_selected: isAfter,
    day_before: isBefore ? String(-days) : '',
    first_day: 1,
    day_after: isAfter ? String(days) : '',
  };
}

export function findTiming(values: TimingValues): TimingKind | undefined {
  return TIMINGS.find((timing) => values[`${timing}_selected`]);
}

/** What keeps a timing from being stored. An empty field and a missing choice speak for themselves. */
export function checkTiming(values: TimingValues): FormErrors {
  const timing = findTiming(values);
  if (!timing) return { timing: true };
  const text = String(values[timing]).trim();
  if (!text) return { [timing]: true };
  const days = Number(text);
  if (days <= 0) return { [timing]: formatMessage({ id: 'console.timing.not_positive' }) };
  if (!Number.isInteger(days)) {
    return { [timing]: formatMessage({ id: 'console.timing.not_a_number' }) };
  }
  return {};
}
