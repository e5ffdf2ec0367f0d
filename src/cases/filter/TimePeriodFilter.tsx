import { CASE_FILTER_VALUES } from '../caseFilterTables';
import type { FilterPartProps } from './filterPart';
import { FilterRadioGroup, type RadioOption } from './FilterRadioGroup';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const PERIODS: readonly RadioOption<string | number>[] = [
  { value: CASE_FILTER_VALUES.ALL, text: 'label.all' },
  { value: 15 * MINUTE, text: 'filter.last_15_minutes' },
  { value: 30 * MINUTE, text: 'filter.last_30_minutes' },
  { value: 4 * HOUR, text: 'filter.last_4_hours' },
  { value: DAY, text: 'filter.last_24_hours' },
  { value: 7 * DAY, text: 'filter.last_7_days' },
  { value: 30 * DAY, text: 'filter.last_30_days' },
];

export function TimePeriodFilter({ selections: { timePeriod }, onChange }: FilterPartProps) {
  return (
    <FilterRadioGroup
      data-testid="period_section"
      label="label.time_period"
      isLabelHidden
      value={timePeriod || CASE_FILTER_VALUES.ALL}
      onChange={(next) => onChange({ timePeriod: next })}
      options={PERIODS}
    />
  );
}
