/*
 * Draws a toggle button for each weekday and reports the new choice as a whole list. It keeps no
 * state: the pressed look comes from chosen, so the caller has to store what onChange hands it.
 */
import { WEEKDAYS } from '#/core/dates/recurrenceDays';
import { useIntl } from '#/i18n/useIntl';
import { getCalendarWords } from '#/ui/calendar/calendarWords';
import { Button } from '#/ui/kit/Button';
import styles from '../manage.module.css';

interface WeekdayButtonsProps {
  /** Such as "mon", whatever the language. */
  readonly chosen: readonly string[];
  readonly onChange: (days: readonly string[]) => void;
}

/** The days on which it is sent again, in the order of the language's week. */
export function WeekdayButtons({ chosen, onChange }: WeekdayButtonsProps) {
  const { formatMessage, locale } = useIntl();
  const { firstWeekday, weekdays } = getCalendarWords(locale);
  // A newly chosen day goes to the end, so the list follows the clicks and not the week. The old
  // list is left untouched.
  const toggle = (day: string) =>
    onChange(chosen.includes(day) ? chosen.filter((other) => other !== day) : [...chosen, day]);
  return (
    <div>
      <fieldset className={styles.weekdays} aria-label={formatMessage({ id: 'label.recurring' })}>
        {weekdays.map(({ short, long }, index) => {
          // The label follows the language, the stored key does not: index 0 is the day at
          // firstWeekday, and the modulo wraps past the end of WEEKDAYS.
          const day = WEEKDAYS[(firstWeekday + index) % WEEKDAYS.length]!;
          const isChosen = chosen.includes(day);
          return (
            <Button
              key={day}
              size="small"
              basic={!isChosen}
              primary={isChosen}
              aria-label={long}
              aria-pressed={isChosen}
              onClick={() => toggle(day)}
            >
              {short}
            </Button>
          );
        })}
      </fieldset>
      <p className={styles.hint}>{formatMessage({ id: 'label.recurring_description' })}</p>
    </div>
  );
}
