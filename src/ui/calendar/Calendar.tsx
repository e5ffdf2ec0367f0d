/*
 * Draws one page of a calendar as a grid and moves through it. The date last reached decides which
 * page is drawn and which cell the Tab key stops at. Keys and the heading pass through `reach`,
 * which also asks for the focus; the effect gives it once the new cells are drawn. The two arrow
 * buttons change the date alone, so the focus stays on them. A pressed cell ends in `pick`, which
 * either goes one level down or tells the owner.
 */
import { useEffect, useId, useMemo, useRef, useState, type KeyboardEvent } from 'react';
import { dayjs, type Dayjs } from '#/core/dates/dateLibrary';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import styles from './Calendar.module.css';
import { CalendarCell } from './CalendarCell';
import {
  addPages,
  getPageRows,
  getPageStart,
  getUnitBelow,
  getUnitStart,
  UNIT_SHAPES,
  type CalendarUnit,
} from './calendarUnits';
import { getCalendarWords } from './calendarWords';
import { findNextDate } from './findNextDate';

export interface CalendarProps {
  /** What can be picked; days if nothing is said. */
  readonly unit?: CalendarUnit;
  /**
   * Null, an invalid date and nothing at all count alike: no cell is marked as picked, and the
   * first page is that of the present moment.
   */
  readonly value?: Dayjs | null;
  /** Gets the first moment of what was picked, in local time. */
  readonly onChange: (value: Dayjs) => void;
  /** What can't be picked; asked with the first moment of each. */
  readonly isBlocked?: (start: Dayjs) => boolean;
  /** Also shows the days of the weeks around that belong to other months. */
  readonly hasOutsideDays?: boolean;
  /** Another language than the application's. */
  readonly locale?: string;
  /** Takes the focus when it appears. */
  readonly takesFocus?: boolean;
}

/**
 * A page of a calendar. Arrow keys, Home, End and the page keys move in it, Enter picks, and its heading leads to other
 * months and years.
 *
 * `<Calendar value={date} onChange={setDate} isBlocked={(day) => day.isBefore(today)} />`
 */
export function Calendar({
  unit = 'day',
  value: givenValue,
  onChange,
  isBlocked,
  hasOutsideDays = false,
  locale: ownLocale,
  takesFocus = false,
}: CalendarProps) {
  const intl = useIntl();
  const locale = ownLocale ?? intl.locale;
  const words = useMemo(() => getCalendarWords(locale), [locale]);
  const titleId = useId();
  const grid = useRef<HTMLTableElement>(null);
  // A ref, since changing it must not render again. `reach` sets it before the states change, and
  // the effect clears it.
  const isFocusDue = useRef(takesFocus);
  const [view, setView] = useState(unit);
  const value = givenValue?.isValid() ? givenValue : undefined;
  const [reached, setReached] = useState(() => value ?? dayjs());
  const [shownMoment, setShownMoment] = useState(value?.valueOf());
  // Compared by milliseconds, because an owner may build a new but equal object at each render;
  // comparing objects would throw the reader back to the value's page every time. A value that
  // becomes empty leaves the page where it is.
  if (value && value.valueOf() !== shownMoment) {
    setShownMoment(value.valueOf());
    setReached(value);
  }

  const { firstWeekday } = words;
  const { above } = UNIT_SHAPES[view];
  const page = getPageStart(reached, view);
  const isOutside = (start: Dayjs) => view === 'day' && !start.isSame(page, 'month');
  // The comparison is exact to the millisecond, so the date is first taken back to the start of
  // its unit: 5 March 09:30 has to become 00:00 to match its day.
  const isSame = (start: Dayjs, date: Dayjs | undefined) =>
    date !== undefined && start.isSame(getUnitStart(date, view, firstWeekday));

  // Waits for the new page, as the cell to focus may not exist before. Without the check of the
  // ref, a new value from the owner would pull the focus out of another field.
  useEffect(() => {
    if (!isFocusDue.current) return;
    isFocusDue.current = false;
    grid.current?.querySelector<HTMLElement>('[tabindex="0"]')?.focus();
  }, [reached, view]);

  const reach = (date: Dayjs, nextView = view) => {
    isFocusDue.current = true;
    setReached(date);
    setView(nextView);
  };
  // With days to pick, pressing 2026 among the years shows its months, and pressing February there
  // shows its days. Nothing is reported until the view is back at the asked unit.
  const pick = (start: Dayjs) => {
    if (view !== unit) {
      reach(start, getUnitBelow(view, unit));
      return;
    }
    // Comes before the check, so a blocked cell is still reached and the arrow keys go on from it.
    setReached(start);
    if (!isBlocked?.(start)) onChange(start);
  };
  const handleKeyDown = (event: KeyboardEvent) => {
    const next = findNextDate(event, reached, view, firstWeekday);
    // A key without a next date keeps its usual effect, which is how Enter and Space press the
    // focused cell.
    if (!next) return;
    event.preventDefault();
    reach(next);
  };

  const title = above === 'month' ? words.nameMonth(page) : nameYears(page, view);
  return (
    <div className={styles.calendar} data-component="Calendar">
      <div className={styles.head}>
        <Button
          transparent
          size="small"
          icon="chevron left"
          aria-label={intl.formatMessage({ id: 'ui.calendar.earlier' })}
          onClick={() => setReached(addPages(reached, view, -1))}
        />
        <span id={titleId} aria-live="polite">
          {above ? (
            <Button transparent size="small" onClick={() => reach(reached, above)}>
              {title}
            </Button>
          ) : (
            title
          )}
        </span>
        <Button
          transparent
          size="small"
          icon="chevron right"
          aria-label={intl.formatMessage({ id: 'ui.calendar.later' })}
          onClick={() => setReached(addPages(reached, view, 1))}
        />
      </div>
      <table
        ref={grid}
        // oxlint-disable-next-line jsx-a11y/no-noninteractive-element-to-interactive-role -- the arrow keys walk through it
        role="grid"
        aria-labelledby={titleId}
        className={styles.grid}
        data-unit={view}
        onKeyDown={handleKeyDown}
      >
        {above === 'month' && (
          <thead>
            <tr>
              {words.weekdays.map(({ short, long }) => (
                <th key={long} scope="col" abbr={long}>
                  {short}
                </th>
              ))}
            </tr>
          </thead>
        )}
        <tbody>
          {getPageRows(reached, view, firstWeekday).map((row) => (
            <tr key={row[0]?.valueOf()}>
              {row.map((start) => {
                // A hidden day keeps its empty table cell, so that the others stay below their
                // weekdays.
                const isHidden = isOutside(start) && !hasOutsideDays;
                const isPicked = isSame(start, value);
                return (
                  <td
                    key={start.valueOf()}
                    colSpan={view === 'week' ? 7 : undefined}
                    aria-selected={isHidden ? undefined : isPicked}
                  >
                    {!isHidden && (
                      <CalendarCell
                        start={start}
                        unit={view}
                        words={words}
                        isPicked={isPicked}
                        isNow={isSame(start, dayjs())}
                        isReached={isSame(start, reached)}
                        isBlocked={view === unit && isBlocked?.(start) === true}
                        isFaint={isOutside(start)}
                        takesFocus={takesFocus}
                        onPick={pick}
                      />
                    )}
                  </td>
                );
              })}
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  );
}

/**
 * The last year is the one before the next page begins: if that page starts with 2032, this one
 * ends with 2031.
 */
function nameYears(page: Dayjs, view: CalendarUnit): string {
  const first = page.year();
  return view === 'year' ? `${first} – ${addPages(page, view, 1).year() - 1}` : String(first);
}
