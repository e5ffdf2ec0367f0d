import { formatMessage } from '#/i18n/formatMessage';
import type { ActivityProgress } from './records';

/** How long until an activity is due, or since: "2 days 3 Hours Remaining". */
export function formatDeadlineLabel({ deadline }: Pick<ActivityProgress, 'deadline'>): string {
  if (!deadline) return formatMessage({ id: 'label.no_due_date' });
  const left = new Date(deadline).getTime() - Date.now();
  const minutes = Math.floor(Math.abs(left) / 60_000);
  const days = Math.floor(minutes / 1440);
  const hours = Math.floor((minutes % 1440) / 60);
  const parts = [
    days > 0 && formatMessage({ id: 'label.day', values: { days } }),
    hours > 0 && formatMessage({ id: 'label.hour', values: { hours } }),
    days + hours === 0 && formatMessage({ id: 'label.few_minutes' }),
  ];
  const time = parts.filter(Boolean).join(' ');
  return formatMessage({
    id: left < 0 ? 'ui.deadline.over' : 'ui.deadline.left',
    values: { time },
  });
}
