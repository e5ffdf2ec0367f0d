import { readDate } from '#/core/dates/readDate';
import { useIntl } from '#/i18n/useIntl';
import { Icon } from '#/ui/kit/Icon';
import type { Faq } from '../records';
import styles from './FaqList.module.css';

/** From this many days before its end on, an answer is marked. */
const SOON = 30;

/** Tells that an answer of a question has ended, or soon will. */
export function FaqExpirationMarker({
  expirationInfo,
}: {
  readonly expirationInfo: Faq['answer_expiry_info'];
}) {
  const { formatMessage } = useIntl();
  const { earliest_answer_expiry: end, total_expired_active_answers: expired = 0 } =
    expirationInfo ?? {};
  // The last day counts, too.
  const days = end ? countDays(end) + 1 : SOON;
  if (expired > 0 || days <= 0) {
    return (
      <span className={styles.expired}>
        <Icon name="exclamation circle" /> {formatMessage({ id: 'console.faq_list.expired' })}
      </span>
    );
  }
  if (!(days < SOON)) return null;
  return (
    <span className={styles.expiring}>
      <Icon name="clock" /> {formatMessage({ id: 'console.faq_list.expiring_soon' })}
    </span>
  );
}

/** Calendar days from today on: where the clocks change, a day has no 24 hours. */
function countDays(date: string): number {
  const toDay = (moment: string | Date) => {
    const day = readDate(moment);
    return Date.UTC(day.year(), day.month(), day.date());
  };
  return (toDay(date) - toDay(new Date())) / 86_400_000;
}
