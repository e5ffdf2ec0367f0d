import { toLanguageTag } from '#/core/dates/toLanguageTag';
import type { FieldInput } from '#/core/forms/useStoreField';
import { useIntl } from '#/i18n/useIntl';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Fields } from '#/ui/kit/Fields';
import styles from './MonthDayPicker.module.css';

interface MonthDayPickerProps {
  readonly input: FieldInput;
  readonly label?: string;
  /** Of the names of the months; otherwise the person's own. */
  readonly locale?: string;
  /** Opens the lists to the top. */
  readonly upward?: boolean;
  /** Shows that there is no date yet; otherwise it looks like the first of January. */
  readonly isOptional?: boolean;
  /** A day that the next month lacks becomes its last; otherwise its first. */
  readonly keepsMonthEnd?: boolean;
}

/** Has a 29 February. */
const YEAR = 1904;

/** A birthday without its year, stored as "1904-02-29": `<FormField name="date_of_birth" component={MonthDayPicker} label="Birthday" />` */
export function MonthDayPicker({
  input,
  label,
  locale,
  upward,
  isOptional,
  keepsMonthEnd,
}: MonthDayPickerProps) {
  const intl = useIntl();
  const { month, day } = readMonthDay(input.value);
  const isShown = !isOptional || Boolean(input.value);
  const report = (newMonth: number, newDay: number) =>
    input.onChange([YEAR, pad(newMonth + 1), pad(newDay)].join('-'));

  const handleMonth = (next: number) => {
    const last = countDays(next);
    if (day <= last) report(next, day);
    else report(next, keepsMonthEnd ? last : 1);
  };
  const selectMonth = intl.formatMessage({ id: 'ui.profile.select_month' });
  const selectDay = intl.formatMessage({ id: 'ui.profile.select_day' });
  return (
    <Fields label={label} className={styles.parts}>
      <Field label={selectMonth} isLabelHidden controlId={`${input.name}-month`}>
        <Dropdown
          search
          selectOnBlur
          upward={upward}
          placeholder={selectMonth}
          options={listMonths(locale ?? intl.locale)}
          value={isShown ? month : null}
          onChange={handleMonth}
        />
      </Field>
      <Field label={selectDay} isLabelHidden controlId={`${input.name}-day`}>
        <Dropdown
          search
          selectOnBlur
          upward={upward}
          placeholder={selectDay}
          options={Array.from({ length: countDays(month) }, (_, index) => ({
            value: index + 1,
            text: pad(index + 1),
          }))}
          value={isShown ? day : null}
          onChange={(next) => report(month, next)}
        />
      </Field>
    </Fields>
  );
}

/** The month counts from 0. Without a date it is the first of January. */
function readMonthDay(value: unknown) {
  const [, month = 1, day = 1] = /^\d{4}-(\d\d)-(\d\d)/.exec(String(value)) ?? [];
  return { month: Number(month) - 1, day: Number(day) };
}

function countDays(month: number): number {
  return new Date(YEAR, month + 1, 0).getDate();
}

function listMonths(locale: string) {
  const names = new Intl.DateTimeFormat(toLanguageTag(locale), { month: 'long' });
  return Array.from({ length: 12 }, (_, month) => ({
    value: month,
    text: names.format(new Date(YEAR, month, 1)),
  }));
}

function pad(part: number): string {
  return String(part).padStart(2, '0');
}
