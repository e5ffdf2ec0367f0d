/*
 * Lets somebody put a time together from list boxes and hands it over once, when the button is
 * pressed. Until then each choice changes only the state in here. The hour is kept as 0 to 23
 * throughout; with halves, only the offered range and the texts differ.
 */
import { useState } from 'react';
import { dayjs, type Dayjs } from '#/core/dates/dateLibrary';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import styles from './TimeColumns.module.css';

interface TimeColumnsProps {
  readonly value?: Dayjs;
  /** Twelve hours in the morning and twelve in the afternoon. */
  readonly hasHalves: boolean;
  /**
   * Gets the time with seconds and milliseconds set to zero.
   */
  readonly onPick: (time: Dayjs) => void;
}

/** Hours and minutes to choose from; "Ok" takes them. */
export function TimeColumns({ value, hasHalves, onPick }: TimeColumnsProps) {
  const { formatMessage } = useIntl();
  // Read on the first render only, so a later `value` doesn't move the columns. Without one they
  // start at the current hour, with minute 0.
  const [time, setTime] = useState(() => value ?? dayjs().startOf('hour'));
  // Follows from the hour and has no state of its own. At 14:30 it is 12, so the hours offered are
  // 12 to 23, written 12, 1, 2 up to 11. A change to "AM" computes 14 % 12 + 0 and gives 2:30.
  const half = time.hour() < 12 ? 0 : 12;
  const hours = hasHalves ? countFrom(half, 12) : countFrom(0, 24);
  return (
    <div className={styles.columns}>
      <Column
        name={formatMessage({ id: 'ui.time.hour' })}
        value={time.hour()}
        options={hours.map((hour) => [hour, hasHalves ? String(hour % 12 || 12) : pad(hour)])}
        onChange={(hour) => setTime(time.hour(hour))}
      />
      <Column
        name={formatMessage({ id: 'ui.time.minute' })}
        value={time.minute()}
        options={countFrom(0, 60).map((minute) => [minute, pad(minute)])}
        onChange={(minute) => setTime(time.minute(minute))}
      />
      {hasHalves && (
        <Column
          name={formatMessage({ id: 'ui.time.half' })}
          value={half}
          options={[
            [0, 'AM'],
            [12, 'PM'],
          ]}
          onChange={(next) => setTime(time.hour((time.hour() % 12) + next))}
        />
      )}
      <Button primary size="small" onClick={() => onPick(time.second(0).millisecond(0))}>
        {formatMessage({ id: 'label.ok' })}
      </Button>
    </div>
  );
}

interface ColumnProps {
  readonly name: string;
  readonly value: number;
  readonly options: readonly (readonly [value: number, text: string])[];
  readonly onChange: (value: number) => void;
}

/** The platform's list box: arrow keys and digits choose, and phones show it in their way. */
function Column({ name, value, options, onChange }: ColumnProps) {
  return (
    <select
      className={styles.column}
      aria-label={name}
      size={7}
      value={value}
      onChange={(event) => onChange(Number(event.target.value))}
    >
      {options.map(([option, text]) => (
        <option key={option} value={option}>
          {text}
        </option>
      ))}
    </select>
  );
}

/**
 * Counts upwards: `countFrom(12, 12)` gives 12 to 23.
 */
function countFrom(first: number, count: number): readonly number[] {
  return Array.from({ length: count }, (_, index) => first + index);
}

function pad(number: number): string {
  return String(number).padStart(2, '0');
}
