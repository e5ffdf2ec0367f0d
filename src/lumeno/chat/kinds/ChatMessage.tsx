/*
 * Draws a text message in a `Bubble`, with a remark and an icon beside the time when the text has
 * been translated.
 */
import type { ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Icon } from '#/ui/kit/Icon';
import { Bubble, type BubbleProps } from './Bubble';
import styles from './ChatMessage.module.css';

interface ChatMessageProps extends BubbleProps {
  readonly text?: ReactNode;
  readonly isTranslated?: boolean;
}

export function ChatMessage({ text, isTranslated = false, ...props }: ChatMessageProps) {
  const { formatMessage } = useIntl();
  // Is `false` for an untranslated message, which React draws as nothing, so the head of the
  // bubble stays without a remark.
  const details = isTranslated && (
    <span className={styles.translated}>
      {formatMessage({ id: 'ui.chat_kit.translated' })} <Icon name="language" />
    </span>
  );
  return (
    <Bubble {...props} name="Chat.Message" details={details}>
      {text}
    </Bubble>
  );
}
