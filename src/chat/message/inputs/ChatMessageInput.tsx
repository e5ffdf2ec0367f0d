import { ChatMessageText } from '#/chat/markdown/ChatMessageText';
import type { ChatInput } from '#/chat/message/inputKinds';
import { ChatMessageGroup } from '#/chat/message/bubbles/ChatMessageGroup';
import { ChatMessageButton } from './ChatMessageButton';
import styles from './ChatMessageInput.module.css';

interface ChatMessageInputProps {
  readonly input: ChatInput;
  /** What is said once the answer was given. */
  readonly inputResponse?: string;
  /** The question. */
  readonly messageText?: string;
  readonly channelId?: string;
  readonly isCaseMgmt?: boolean;
  readonly isLastMessage?: boolean;
  readonly showTimeStamp?: boolean;
  readonly timeStamp?: string;
}

/** A question with the answers to choose from. */
export function ChatMessageInput({
  input,
  inputResponse,
  messageText,
  channelId = '',
  isCaseMgmt = false,
  ...group
}: ChatMessageInputProps) {
  return (
    <ChatMessageGroup isWide={input.type !== 'BUTTON'} {...group}>
      <div data-component="ChatMessageBubbleDashed" className={styles.frame}>
        {messageText && (
          <div className={styles.question}>
            <ChatMessageText text={messageText} isTellwyn />
          </div>
        )}
        <ChatMessageButton
          // Another question, or the stored answer, can be answered or locked anew.
          key={JSON.stringify([input.type, input.value, input.readOnly, input.options])}
          input={input}
          label={messageText}
          channelId={channelId}
          isCaseMgmt={isCaseMgmt}
        />
        {inputResponse && <p className={styles.response}>{inputResponse}</p>}
      </div>
    </ChatMessageGroup>
  );
}
