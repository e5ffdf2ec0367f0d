/*
 * Draws three dots for the eye and says the same in a translated text, which sits in an
 * `only-heard` span.
 */
import { useIntl } from '#/i18n/useIntl';
import styles from './ChatMessageTyping.module.css';

/** Somebody is writing. */
export function ChatMessageTyping() {
  const { formatMessage } = useIntl();
  return (
    <span className={styles.typing}>
      <span className="only-heard">{formatMessage({ id: 'ui.chat.typing' })}</span>
      <span className={styles.dot} />
      <span className={styles.dot} />
      <span className={styles.dot} />
    </span>
  );
}
