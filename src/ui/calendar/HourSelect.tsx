/*
 * Offers the hours of the day in `date` and reports the same day at the chosen hour. The clock is
 * read at each render, so the choice for today shrinks as time passes.
 */
import { dayjs, type Dayjs } from '#/core/dates/dateLibrary';
import { useIntl } from '#/i18n/useIntl';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import type { IconName } from '#/ui/kit/icons';
import { toLanguageTag } from '#/core/dates/toLanguageTag';

interface HourSelectProps {
  readonly date: Dayjs;
  readonly disabled: boolean;
  readonly icon?: IconName;
  readonly placeholder?: string;
  /**
   * Gets a full hour, counted from the start of the day: 09:30 with a choice of 14 becomes 14:00.
   */
  readonly onChange: (date: Dayjs) => void;
}

const HOURS = Array.from({ length: 24 }, (_, hour) => hour);

/** The whole hours of a day, as the language writes them; of today only those to come. */
export function HourSelect({
  date,
  disabled,
  icon = 'clock',
  placeholder,
  onChange,
}: HourSelectProps) {
  const intl = useIntl();
  const now = dayjs();
  const isToday = date.isSame(now, 'day');
  const format = new Intl.DateTimeFormat(toLanguageTag(intl.locale), { hour: 'numeric' });
  // The chosen hour stays in the list even when it has passed, or the field would have no text for
  // its value. Today at 14:20 with 9 chosen, the list holds 9, disabled, and 15 to 23; the running
  // hour counts as past.
  const options = HOURS.filter((hour) => !isToday || hour > now.hour() || hour === date.hour()).map(
    (hour) => ({
      value: hour,
      text: format.format(date.startOf('day').hour(hour).toDate()),
      icon,
      disabled: isToday && hour <= now.hour(),
    }),
  );
  const label = placeholder || intl.formatMessage({ id: 'label.time' });
  return (
    <Field label={label}>
      <Dropdown
        options={options}
        value={date.hour()}
        disabled={disabled}
        placeholder={label}
        onChange={(hour) => onChange(date.startOf('day').hour(hour))}
      />
    </Field>
  );
}
