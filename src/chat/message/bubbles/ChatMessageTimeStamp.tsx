/*
 * Writes the time of a message relative to the current day and in the reader's language. The day
 * comes from `useToday`, so "2:30 PM" gains its weekday after midnight without a reload.
 */
import { useIntl } from '#/i18n/useIntl';
import { useDateLocale } from '#/ui/calendar/useDateLocale';
import styles from './ChatMessageTimeStamp.module.css';
import { formatMessageTime } from './formatMessageTime';
import { useToday } from './useToday';

/** When the last message of a run was written. */
export function ChatMessageTimeStamp({ timeStamp }: { readonly timeStamp: string }) {
  const { locale } = useIntl();
  useDateLocale(locale);
  const text = formatMessageTime(timeStamp, useToday(), locale);
  return (
    <time className={styles.time} dateTime={timeStamp}>
      {text}
    </time>
  );
}
