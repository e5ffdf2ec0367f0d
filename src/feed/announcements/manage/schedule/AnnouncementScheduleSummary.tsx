/*
 * Lists a schedule as read-only facts. The start is always there, while the end, the weekdays and
 * the expiry each add a line only if they are set.
 */
import { formatLocalizedDate } from '#/core/dates/formatLocalizedDate';
import { WEEKDAYS } from '#/core/dates/recurrenceDays';
import { joinNames } from '#/i18n/joinNames';
import { useIntl } from '#/i18n/useIntl';
import { FactList } from '#/lumeno/admin/page/FactList';
import { getCalendarWords } from '#/ui/calendar/calendarWords';
import { readMoment, type AnnouncementFormValues } from '../../announcementForm';
import { FormSection } from '../FormSection';

/** When it is sent, in words. */
export function AnnouncementScheduleSummary({
  schedule,
}: Pick<AnnouncementFormValues, 'schedule'>) {
  const { formatMessage, locale } = useIntl();
  const { recurrence, auto_expire_days: days } = schedule;
  const { firstWeekday, weekdays } = getCalendarWords(locale);
  // The names come in the order of the language's week, but recurrence holds keys from WEEKDAYS,
  // so each position is shifted by firstWeekday and wraps round. With firstWeekday 1, the last
  // name, index 6, belongs to WEEKDAYS[(1 + 6) % 7], which is WEEKDAYS[0]. The result follows the
  // week, not the order in which days were chosen.
  const names = weekdays
    .filter((_, index) => recurrence.includes(WEEKDAYS[(firstWeekday + index) % WEEKDAYS.length]!))
    .map(({ short }) => short);
  const end = readMoment(schedule.end_date, schedule.end_time);
  const facts = [
    {
      label: formatMessage({ id: 'label.start_date' }),
      value: formatLocalizedDate(readMoment(schedule.start_date, schedule.start_time), true),
    },
  ];
  if (end) {
    const value = formatLocalizedDate(end, true);
    facts.push({ label: formatMessage({ id: 'label.end_date' }), value });
  }
  if (names.length > 0) {
    facts.push({ label: formatMessage({ id: 'label.recurring' }), value: joinNames(names) });
  }
  // 0 stands for no expiry and gets no line.
  if (days > 0) {
    const unit = formatMessage({ id: days === 1 ? 'label.day_2' : 'label.days' });
    const value = `${formatMessage({ id: 'label.after' })} ${days} ${unit}`;
    facts.push({ label: formatMessage({ id: 'label.expire_card_occurence' }), value });
  }
  return (
    <FormSection title={formatMessage({ id: 'label.scheduling' })}>
      <FactList facts={facts} />
    </FormSection>
  );
}
