import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { DateTools } from '#/core/dates/DateTools';
import type { MessageId } from '#/i18n/messageIds';

/** Days. */
export const DATE_RANGE_LIMITS = { MAX: 365, MAX_BEFORE_DEPLOYMENT_DATE: 30, MIN: 0 } as const;

export type DateField = 'end_date' | 'start_date';

interface TypedRange {
  readonly startDate: string;
  readonly endDate: string;
  /** The first day for which there can be figures. */
  readonly deploymentDate?: string;
}

/** What is wrong with a range of days, after one of them has changed. */
export function dateRangeErrors({
  startDate: start,
  endDate: end,
  deploymentDate: first,
  type,
}: TypedRange & { readonly type?: DateField }): readonly MessageId[] {
  if (!end || !start) {
    return [
      ...listIf(!end, 'console.interactions.end_invalid'),
      ...listIf(!start, 'console.interactions.start_invalid'),
    ];
  }
  if (type === 'end_date') {
    return [
      ...listIf(first && isBefore(end, first), 'console.interactions.end_before_deployment'),
      ...listIf(isBefore(end, start), 'console.interactions.end_before_start'),
      ...listIf(isBefore(DateTools.getTodaysDate(), end), 'console.interactions.end_after_today'),
    ];
  }
  return [
    ...listIf(first && isBefore(start, first), 'console.interactions.start_before_deployment'),
    ...listIf(type && isBefore(end, start), 'console.interactions.start_after_end'),
  ];
}

/** The date as a change of filters; nothing where it can't be taken over. */
export function acceptDateValue({
  value,
  type,
  startDate: start,
  endDate: end,
  deploymentDate: first,
}: TypedRange & { readonly value: string; readonly type: DateField }): {
  readonly [Field in DateField]?: string;
} {
  const isOrdered = type === 'end_date' ? !isBefore(value, start) : !isBefore(end, value);
  const isPossible =
    value.length === DATE_FORMATS.DATE_FORMAT.length &&
    [value, start, end].every((day) => day && !(first && isBefore(day, first)));
  return isPossible && isOrdered ? { [type]: value } : {};
}

/** Whether a whole day or more lies between them. */
function isBefore(day: string, other: string): boolean {
  return DateTools.getDiffInDays(day, other) < DATE_RANGE_LIMITS.MIN;
}

function listIf(isWrong: unknown, message: MessageId): readonly MessageId[] {
  return isWrong ? [message] : [];
}
