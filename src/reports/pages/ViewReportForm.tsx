import { useEffectEvent, useEffect, useState, type MouseEvent } from 'react';
import { DATE_FORMATS } from '#/core/dates/dateFormats';
import { dayjs } from '#/core/dates/dateLibrary';
import { isWholeDate, readDate } from '#/core/dates/readDate';
import { Section } from '#/lumeno/Section';
import { moveDateRange, type DateSide } from '#/ui/calendar/dateRange';
import { DateRangeFields } from '#/ui/calendar/DateRangeFields';
import { focusWrongField } from '#/ui/calendar/focusWrongField';
import { Button } from '#/ui/kit/Button';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import type { ReportOption } from '../translateOptions';

const { DATE_FORMAT } = DATE_FORMATS;

/** So many days a report can have. */
const LONGEST = 30;

/** By the names of the fields. */
export type ViewReportValues = Readonly<Record<string, string>>;

interface ViewField {
  readonly name: string;
  readonly label: string;
  readonly placeholder: string;
  readonly options: readonly ReportOption[];
}

interface ViewReportFormProps {
  readonly title: string;
  readonly buttonName: string;
  /** The first choice stands above the dates, the others below. */
  readonly fields: readonly ViewField[];
  /** What the form begins with. Where it is whole, the report is shown at once. */
  readonly values?: ViewReportValues;
  /** Gets each change, with both dates where one of them has changed: `startDate` and `endDate`. */
  readonly onChange?: (changed: ViewReportValues) => void;
  readonly reportDisplayChart: (values: ViewReportValues) => void;
  /** Somebody has asked for the report, after it was asked for. */
  readonly onClickViewReport?: (values: ViewReportValues) => void;
}

/** Says which report is wanted, of which days. */
export function ViewReportForm({
  title,
  buttonName,
  fields,
  values: given = {},
  onChange,
  reportDisplayChart,
  onClickViewReport,
}: ViewReportFormProps) {
  const [chosen, setChosen] = useState(given);
  // A choice that isn't offered, or no longer, is none.
  const values = Object.fromEntries([
    ...Object.entries(chosen),
    ...fields.map(({ name, options }) => {
      const isOffered = options.some(({ value }) => value === chosen[name]);
      return [name, isOffered ? chosen[name] : ''];
    }),
  ]) as ViewReportValues;
  const range = { start: values.startDate ?? '', end: values.endDate ?? '' };
  const isWhole = fields.every(({ name }) => values[name]) && Object.values(range).every(isDay);

  const showAtOnce = useEffectEvent(() => {
    if (isWhole) reportDisplayChart(values);
  });
  useEffect(() => showAtOnce(), []);

  const change = (changed: ViewReportValues) => {
    setChosen({ ...values, ...changed });
    onChange?.(changed);
  };
  const handleDate = (side: DateSide, date: string) => {
    const moved = moveDateRange(range, side, date, LONGEST);
    if (moved !== range) change({ startDate: moved.start, endDate: moved.end });
  };
  const handleView = ({ currentTarget }: MouseEvent<HTMLElement>) => {
    if (focusWrongField(currentTarget.closest('section'))) return;
    reportDisplayChart(values);
    onClickViewReport?.(values);
  };
  const drawField = ({ name, label, placeholder, options }: ViewField) => (
    <Field key={name} label={label}>
      <Dropdown
        placeholder={placeholder}
        disabled={options.length === 0}
        options={options}
        value={values[name]}
        onChange={(value) => change({ [name]: value })}
      />
    </Field>
  );
  return (
    <Section title={title}>
      {fields.slice(0, 1).map(drawField)}
      <DateRangeFields
        value={range}
        latestEnd={dayjs().add(1, 'day').format(DATE_FORMAT)}
        onChange={handleDate}
      />
      {fields.slice(1).map(drawField)}
      <Button primary fluid disabled={!isWhole} onClick={handleView}>
        {buttonName}
      </Button>
    </Section>
  );
}

const isDay = (text: string) =>
  isWholeDate(text, DATE_FORMAT) && readDate(text, { pattern: DATE_FORMAT }).isValid();
