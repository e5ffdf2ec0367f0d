/*
 * Draws the dots of somebody who is writing, in a `Bubble` that gets neither name nor time; for
 * the person's own, it says "you" to screen readers only.
 */
import { useIntl } from '#/i18n/useIntl';
import { Icon } from '#/ui/kit/Icon';
import { Bubble } from './Bubble';
import styles from './ChatTyping.module.css';

export function ChatTyping({ isSessionUser }: { readonly isSessionUser?: boolean }) {
  const { formatMessage } = useIntl();
  return (
    <Bubble name="Chat.Typing" isSessionUser={isSessionUser}>
      <Icon
        name="ellipsis horizontal"
        size="large"
        title={formatMessage({ id: 'ui.chat.typing' })}
        className={styles.dots}
      />
    </Bubble>
  );
}
