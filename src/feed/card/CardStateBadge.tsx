import { useSyncExternalStore } from 'react';
import { minuteClock } from '#/core/dates/minuteClock';
import { writeTimeAgo } from '#/core/dates/writeTimeAgo';
import { useIntl } from '#/i18n/useIntl';
import { PROGRESS_STATES } from '#/onboarding/records';
import { Label } from '#/ui/kit/Label';
import { CARD_OPERATION_STATES, type Card } from '../records';
import styles from './card.module.css';

export const CARD_THRESHOLDS = {
  THRESHOLD_DANGER: 'OVERDUE',
  THRESHOLD_DEFAULT: 'DEFAULT',
  THRESHOLD_WARNING: 'LATE',
} as const;

type Threshold = (typeof CARD_THRESHOLDS)[keyof typeof CARD_THRESHOLDS];

/** Says when something last happened, and whether the person is late. */
export function CardStateBadge({ card }: { readonly card: Card }) {
  const { formatMessage, locale } = useIntl();
  const { sys_date_updated: date } = card;
  const time = useSyncExternalStore(minuteClock.subscribe, () => writeTimeAgo(date, locale));
  const threshold = useSyncExternalStore(minuteClock.subscribe, () => findThreshold(card));
  return (
    <span className={styles.state}>
      {threshold === CARD_THRESHOLDS.THRESHOLD_DANGER && (
        <Label tone="negative" size="small">
          {formatMessage({ id: 'label.overdue' })}
        </Label>
      )}
      {threshold === CARD_THRESHOLDS.THRESHOLD_WARNING && (
        <Label tone="warning" size="small">
          {formatMessage({ id: 'label.late' })}
        </Label>
      )}
      <time dateTime={date}>{time}</time>
    </span>
  );
}

const OVERDUE_STATES: readonly unknown[] = [PROGRESS_STATES.OVERDUE, PROGRESS_STATES.DELINQUENT];

/** Nobody is late with what is done. */
function findThreshold({ due_date: dueDate, operation_state, state }: Card): Threshold {
  const isDone =
    state === PROGRESS_STATES.COMPLETE ||
    operation_state === CARD_OPERATION_STATES.OPERATION_STATE_RESOLVED;
  if (isDone) return CARD_THRESHOLDS.THRESHOLD_DEFAULT;
  if (OVERDUE_STATES.includes(state) || isPast(dueDate)) return CARD_THRESHOLDS.THRESHOLD_DANGER;
  return state === PROGRESS_STATES.WARNING
    ? CARD_THRESHOLDS.THRESHOLD_WARNING
    : CARD_THRESHOLDS.THRESHOLD_DEFAULT;
}

/** A day without a time ends at midnight, where the person is. */
function isPast(date: string | null | undefined): boolean {
  const isDay = date?.length === 10;
  return Date.parse(isDay ? `${date}T23:59:59` : (date ?? '')) < Date.now();
}
