import { Button, type ButtonProps } from '#/ui/kit/Button';
import { WEEK_DAY_KEYS } from './weekDays';
import styles from './ScheduleSyncForm.module.css';

interface WeekDayButtonsProps extends Pick<ButtonProps, 'disabled'> {
  /** Names the buttons together. */
  readonly label: string;
  readonly chosen: readonly string[];
  readonly onChange: (days: readonly string[]) => void;
}

/** The days as the server knows them. One that it has added to the seven stands at their end. */
export function WeekDayButtons({ label, chosen, onChange, disabled }: WeekDayButtonsProps) {
  const days = [...new Set<string>([...WEEK_DAY_KEYS, ...chosen])];
  return (
    <fieldset className={styles.days} aria-label={label} disabled={disabled}>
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
            {day}
          </Button>
        );
      })}
    </fieldset>
  );
}
