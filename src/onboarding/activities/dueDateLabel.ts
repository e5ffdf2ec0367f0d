import type { ViewIntl } from '#/i18n/useIntl';
import type { ActivityTemplate } from '../records';

type Deadline = Pick<ActivityTemplate, 'enable_deadline' | 'deadline_days' | 'deadline_hours'>;

/** How long people have for an activity: "Due in 2 days and 1 hour". */
export function dueDateLabel(
  { enable_deadline: hasDeadline, deadline_days: days, deadline_hours: hours }: Deadline,
  formatMessage: ViewIntl['formatMessage'],
): string {
  if (!hasDeadline) return formatMessage({ id: 'label.no_due_date' });
  const values = { days: Number(days) || 0, hours: Number(hours) || 0 };
  if (values.days > 0 && values.hours > 0) {
    return formatMessage({ id: 'console.activities.due_days_hours' }, values);
  }
  if (values.days > 0) return formatMessage({ id: 'console.activities.due_days' }, values);
  if (values.hours > 0) return formatMessage({ id: 'console.activities.due_hours' }, values);
  return formatMessage({ id: 'console.activities.due_never' });
}
