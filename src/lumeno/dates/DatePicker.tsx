import type { Dayjs } from '#/core/dates/dateLibrary';
import { useIntl } from '#/i18n/useIntl';
import { DateInput, type DateInputProps } from '#/ui/calendar/DateInput';
import { findPickerLocale } from './locales';

export interface DatePickerProps extends Omit<
  DateInputProps,
  'onChange' | 'unit' | 'locale' | 'aria-label'
> {
  /**
   * A tag of `locales`: it decides the words of the calendar and how dates are written. Otherwise the application's
   * language, and "2027-03-31".
   */
  readonly lang?: string;
  /** What is picked in place of a day. */
  readonly picker?: 'month' | 'quarter' | 'week' | 'year' | null;
  /** Gets the date, its text, and the language's own format, whatever `format` says. */
  readonly onChange: (value: Dayjs | null, text: string, format: string | undefined) => void;
}

/** A date in a language of its own: `<DatePicker lang="de" value={from} onChange={handleChange} />`. */
export function DatePicker({ lang, picker, format, onChange, ...rest }: DatePickerProps) {
  const { formatMessage } = useIntl();
  const locale = findPickerLocale(lang)?.lang;
  const ownFormat = lang === undefined ? 'YYYY-MM-DD' : locale?.dateFormat;
  return (
    <DateInput
      {...rest}
      aria-label={formatMessage({ id: 'label.date' })}
      unit={picker ?? 'day'}
      locale={locale?.locale}
      format={format || ownFormat}
      onChange={(value, text) => onChange(value, text, ownFormat)}
    />
  );
}
