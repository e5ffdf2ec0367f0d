/*
 * Draws the button inside a cell of the grid and hands its `start` back when pressed. It keeps no
 * state: the calendar decides what is picked, reached or blocked. Just the reached cell has tab
 * index 0, which is also how the calendar finds the one to focus.
 */
import type { Dayjs } from '#/core/dates/dateLibrary';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import styles from './CalendarCell.module.css';
import type { CalendarUnit } from './calendarUnits';
import type { CalendarWords } from './calendarWords';

interface CalendarCellProps {
  /**
   * A week counts its seven numbers from here, across the end of a month: from 26 February 2024
   * they are 26, 27, 28, 29, 1, 2, 3.
   */
  readonly start: Dayjs;
  readonly unit: CalendarUnit;
  readonly words: CalendarWords;
  readonly isPicked: boolean;
  /** Holds the present moment. */
  readonly isNow: boolean;
  /** Where the arrow keys have come to. */
  readonly isReached: boolean;
  /**
   * Set as `aria-disabled`, not `disabled`, so the button can still be focused and pressed; the
   * calendar's `pick` holds the date back.
   */
  readonly isBlocked: boolean;
  readonly isFaint: boolean;
  readonly takesFocus: boolean;
  readonly onPick: (start: Dayjs) => void;
}

/** What can be pressed in a cell of a `Calendar`. */
export function CalendarCell({
  start,
  unit,
  words,
  isPicked,
  isNow,
  isReached,
  isBlocked,
  isFaint,
  takesFocus,
  onPick,
}: CalendarCellProps) {
  const intl = useIntl();
  // Months count from 0, so October gives 9 / 3 + 1 = 4. The number is whole just for the first
  // month of a quarter, and is used for quarters alone.
  const quarter = { number: start.month() / 3 + 1, year: String(start.year()) };
  const isQuarter = unit === 'quarter';
  return (
    <button
      type="button"
      tabIndex={isReached ? 0 : -1}
      // Where a dialog around the calendar puts the focus when it opens.
      data-autofocus={(takesFocus && isReached) || undefined}
      aria-label={
        isQuarter
          ? intl.formatMessage({ id: 'ui.calendar.quarter_of_year' }, quarter)
          : words.describeCell(start, unit)
      }
      aria-current={isNow ? 'date' : undefined}
      aria-disabled={isBlocked || undefined}
      className={classNames(
        styles.cell,
        styles[unit],
        isPicked && styles.picked,
        isNow && styles.now,
        isFaint && styles.faint,
      )}
      onClick={() => onPick(start)}
    >
      {unit === 'week'
        ? Array.from({ length: 7 }, (_, day) => (
            <span key={day}>{start.add(day, 'day').date()}</span>
          ))
        : isQuarter
          ? intl.formatMessage({ id: 'ui.calendar.quarter' }, quarter)
          : words.nameCell(start, unit)}
    </button>
  );
}
