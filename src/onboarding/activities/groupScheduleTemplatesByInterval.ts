import { formatMessage } from '#/i18n/formatMessage';
import type { MessageId } from '#/i18n/messageIds';
import {
  OFFBOARDING,
  type ActivityTemplate,
  type ScheduledTemplateEntry,
  type ScheduleInterval,
} from '../records';

/** An activity at its place in a schedule. */
export interface ScheduledActivity extends ActivityTemplate {
  readonly key: string;
  readonly interval: ScheduleInterval;
  readonly templateID: number;
}

/** The activities of a schedule that come at the same time. */
export interface IntervalGroup {
  readonly id: number;
  /** The time in words. */
  readonly title: string;
  readonly activities: readonly ScheduledActivity[];
  /** Its first entry's days. */
  readonly sortId: number;
}

/** What comes first stands first. The titles are in the language of the moment: call it when drawing. */
export function groupScheduleTemplatesByInterval(
  entries: readonly ScheduledTemplateEntry[],
): readonly IntervalGroup[] {
  const groups = new Map<string, IntervalGroup & { readonly isLastDay: boolean }>();
  for (const entry of entries) {
    const { interval, template } = entry;
    const isLastDay = isDepartureDay(entry);
    const title = writeTiming(entry, isLastDay);
    const group = groups.get(title) ?? {
      id: groups.size + 1,
      title,
      activities: [],
      sortId: interval.days,
      isLastDay,
    };
    const key = `${template.eid}${title}`;
    const activity = { ...template, key, interval, templateID: template.id };
    groups.set(title, { ...group, activities: [...group.activities, activity] });
  }
  return [...groups.values()]
    .toSorted(
      (one, other) => one.sortId - other.sortId || Number(other.isLastDay) - Number(one.isLastDay),
    )
    .map(({ isLastDay: _isLastDay, ...group }) => group);
}

/** Until then the last day was stored as 1, and the day after it could not be chosen. */
const LAST_DAY_IS_ZERO_SINCE = new Date(2022, 7, 5);

function isDepartureDay({
  interval,
  schedule_type: type,
  scheduleToTemplate,
}: ScheduledTemplateEntry) {
  if (type !== OFFBOARDING) return false;
  const created = new Date(scheduleToTemplate.sys_date_created ?? Number.NaN);
  return interval.days === 0 || (interval.days === 1 && created < LAST_DAY_IS_ZERO_SINCE);
}

function writeTiming(
  { interval, schedule_type: type }: ScheduledTemplateEntry,
  isLastDay: boolean,
) {
  const days = Math.abs(interval.days);
  const write = (id: MessageId) => formatMessage({ id, values: { days } });
  if (type === OFFBOARDING) {
    if (isLastDay) return write('console.timing.departure_day');
    return write(
      interval.days < 0 ? 'console.timing.before_departure' : 'console.timing.after_departure',
    );
  }
  if (interval.days === 1) return write('console.timing.first_day');
  return write(interval.days < 0 ? 'console.timing.before_start' : 'console.timing.after_start');
}
