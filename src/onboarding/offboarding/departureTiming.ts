import type { FormErrors } from '#/core/forms/formRecord';
import { formatMessage } from '#/i18n/formatMessage';

/** The choices, as they stand below each other, and on which side of the last day they lie. */
const DEPARTURE_TIMINGS = {
  days_before_departure_day: -1,
  day_of_departure: 0,
  days_after_departure_day: 1,
} as const;

export type DepartureTiming = keyof typeof DEPARTURE_TIMINGS;

export const TIMING_NAMES = Object.keys(DEPARTURE_TIMINGS) as DepartureTiming[];

/** One of the boxes is ticked at most. Days are texts, as they were typed. */
export interface DepartureTimingValues {
  readonly days_before_departure_day_selected: boolean;
  readonly day_of_departure_selected: boolean;
  readonly days_after_departure_day_selected: boolean;
  readonly days_before_departure_day: string;
  readonly days_after_departure_day: string;
}

export const NO_TIMING: DepartureTimingValues = {
  days_before_departure_day_selected: false,
  day_of_departure_selected: false,
  days_after_departure_day_selected: false,
  days_before_departure_day: '',
  days_after_departure_day: '',
};

/** The distance to the last day. Nothing typed is the day itself. */
export function readDays(values: DepartureTimingValues): number {
  const timing = findTiming(values);
  if (!timing || timing === 'day_of_departure') return 0;
  return DEPARTURE_TIMINGS[timing] * Number(values[timing]) || 0;
}

export function checkDepartureTiming(values: DepartureTimingValues): FormErrors {
  const timing = findTiming(values);
  if (!timing) return { timing: true };
  if (timing === 'day_of_departure' || /^\s*\d*\s*$/.test(values[timing])) return {};
  return { [timing]: formatMessage({ id: 'console.timing.whole_days' }) };
}

function findTiming(values: DepartureTimingValues): DepartureTiming | undefined {
  return TIMING_NAMES.find((timing) => values[`${timing}_selected`]);
}
