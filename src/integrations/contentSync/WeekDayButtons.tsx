import { useIntl } from '#/i18n/useIntl';
import { getCalendarWords } from '#/ui/calendar/calendarWords';
import { Button } from '#/ui/kit/Button';
import { Fields, type FieldsProps } from '#/ui/kit/Fields';
import { WEEK_DAY_KEYS } from './weekDays';
import styles from './ScheduleSyncForm.module.css';

interface WeekDayButtonsProps extends Pick<FieldsProps, 'disabled' | 'label' | 'required'> {
  readonly chosen: readonly string[];
  readonly onChange: (days: readonly string[]) => void;
}

/** The days as the server knows them. One that it has added to the seven stands at their end. */
export function WeekDayButtons({ chosen, onChange, ...group }: WeekDayButtonsProps) {
  const { firstWeekday, weekdays } = getCalendarWords(useIntl().locale);
  const names = new Map<string, string | undefined>(
    // Ours begin with Monday.
    WEEK_DAY_KEYS.map((day, index) => [day, weekdays[(index + 8 - firstWeekday) % 7]?.long]),
  );
  const days = [...new Set<string>([...WEEK_DAY_KEYS, ...chosen])];
  return (
    <Fields layout="inline" className={styles.days} {...group}>
      {days.map((day) => {
        const isChosen = chosen.includes(day);
        return (
          <Button
            key={day}
            basic={!isChosen}
            primary={isChosen}
            aria-pressed={isChosen}
            onClick={() =>
              onChange(days.filter((other) => (other === day) !== chosen.includes(other)))
            }
          >
            <span aria-hidden={names.has(day)}>{day}</span>
            <span className="only-heard">{names.get(day)}</span>
          </Button>
        );
      })}
    </Fields>
  );
}
