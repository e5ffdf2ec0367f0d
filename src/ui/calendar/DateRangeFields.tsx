import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { dayjs, type Dayjs } from '#/core/dates/dateLibrary';
import { readDate } from '#/core/dates/readDate';
import { useIntl } from '#/i18n/useIntl';
import { Field } from '#/ui/kit/Field';
import { Fields, type FieldsProps } from '#/ui/kit/Fields';
import { DateInput, type DateInputProps } from './DateInput';
import type { DateRange, DateSide } from './dateRange';
import styles from './DateRangeFields.module.css';

const { DATE_FORMAT } = DATE_FORMATS;

interface DateRangeFieldsProps extends Pick<DateInputProps, 'disabled' | 'takesBlockedText'> {
  readonly value: DateRange;
  /** Gets the date that somebody has typed or picked, the empty text when they cleared it. What isn't taken over goes again. */
  readonly onChange: (side: DateSide, date: string) => void;
  /** The first day of all. */
  readonly earliest?: string;
  /** The last day to begin with; today if nothing is said. */
  readonly latestStart?: string;
  /** The last day to end with; today if nothing is said. */
  readonly latestEnd?: string;
  readonly startLabel?: string;
  readonly endLabel?: string;
  readonly required?: boolean;
  /** "inline" in a row of filters, otherwise side by side below their labels. */
  readonly layout?: FieldsProps['layout'];
}

/**
 * The first and the last day of a period:
 *
 * `<DateRangeFields value={range} onChange={(side, date) => setRange(moveDateRange(range, side, date, 30))} />`
 */
export function DateRangeFields({
  value: { start, end },
  onChange,
  earliest,
  latestStart,
  latestEnd,
  startLabel,
  endLabel,
  required,
  layout = 'equal',
  ...rest
}: DateRangeFieldsProps) {
  const { formatMessage } = useIntl();
  const today = dayjs().format(DATE_FORMAT);
  const isInline = layout === 'inline';
  const bind = (side: DateSide, first = '', last = today) => ({
    ...rest,
    placeholder: DATE_FORMAT,
    isBlocked: (day: Dayjs) => {
      const text = day.format(DATE_FORMAT);
      return text < first || text > last;
    },
    onChange: (_date: Dayjs | null, text: string) => onChange(side, text),
  });
  return (
    <Fields layout={layout} className={isInline ? styles.row : undefined}>
      <Field
        inline={isInline}
        required={required}
        label={startLabel ?? formatMessage({ id: 'label.start_date' })}
      >
        <DateInput value={readDay(start)} {...bind('start', earliest, latestStart)} />
      </Field>
      <Field
        inline={isInline}
        required={required}
        label={endLabel ?? formatMessage({ id: 'ui.calendar.end_date' })}
      >
        <DateInput value={readDay(end)} {...bind('end', start || earliest, latestEnd)} />
      </Field>
    </Fields>
  );
}

const readDay = (text: string) => readDate(text, { pattern: DATE_FORMAT });
