import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { Dropdown } from '#/ui/kit/Dropdown';
import { Field } from '#/ui/kit/Field';
import { Input } from '#/ui/kit/Input';
import styles from './ImportFrequencyRow.module.css';
import { getFirstDay, INTERVALS, type FrequencyRow } from './scheduleValues';

interface ImportFrequencyRowProps {
  readonly row: FrequencyRow;
  readonly onChange: (row: FrequencyRow) => void;
  /** The last one can't be removed. */
  readonly onRemove?: () => void;
}

/** The first run and how often it comes again. */
export function ImportFrequencyRow({ row, onChange, onRemove }: ImportFrequencyRowProps) {
  const { formatMessage } = useIntl();
  const unit = row.periodicity === 'HOURS' ? 'HOURS' : 'DAYS';
  const { least, most } = INTERVALS[unit];
  const nameInterval = (count: number) =>
    formatMessage({ id: unit === 'HOURS' ? 'console.csv.hours' : 'console.csv.days' }, { count });
  return (
    <div className={styles.row}>
      <Field
        label={formatMessage({ id: 'console.csv.start_date' })}
        required
        error={!row.start_date && formatMessage({ id: 'ui.form.required' })}
      >
        <Input
          type="date"
          min={getFirstDay()}
          value={row.start_date}
          onChange={({ target }) => onChange({ ...row, start_date: target.value })}
        />
      </Field>
      <Field
        label={formatMessage({ id: 'console.csv.start_time' })}
        required
        error={!row.start_time && formatMessage({ id: 'ui.form.required' })}
      >
        <Input
          type="time"
          value={row.start_time}
          onChange={({ target }) => onChange({ ...row, start_time: target.value })}
        />
      </Field>
      <Field label={formatMessage({ id: 'console.csv.frequency' })}>
        <Dropdown
          options={[
            { value: 'DAYS', text: formatMessage({ id: 'console.csv.unit_days' }) },
            { value: 'HOURS', text: formatMessage({ id: 'console.csv.unit_hours' }) },
          ]}
          value={row.periodicity}
          onChange={(periodicity) =>
            onChange({ ...row, periodicity, interval: INTERVALS[periodicity as typeof unit].least })
          }
        />
      </Field>
      <Field label={formatMessage({ id: 'console.csv.every' })}>
        <Dropdown
          search
          options={Array.from({ length: most - least + 1 }, (_, index) => ({
            value: least + index,
            text: nameInterval(least + index),
          }))}
          value={row.interval}
          onChange={(interval) => onChange({ ...row, interval })}
        />
      </Field>
      {onRemove && (
        <Button
          basic
          icon="minus"
          aria-label={formatMessage({ id: 'console.csv.remove_frequency' })}
          onClick={onRemove}
        />
      )}
    </div>
  );
}
