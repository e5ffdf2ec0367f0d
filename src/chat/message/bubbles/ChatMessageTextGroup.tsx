/*
 * Turns the text of one message into a column of bubbles, or into a single bubble with the typing
 * sign while `typing` is set. Otherwise the text is cut into paragraphs, and each bubble gets the
 * shared props, while the marks for first and last go only to the bubbles at the two ends.
 */
import { BubbleFrame } from './BubbleFrame';
import { ChatMessageBubble, type ChatMessageBubbleProps } from './ChatMessageBubble';
import { ChatMessageGroup } from './ChatMessageGroup';
import { ChatMessageTyping } from './ChatMessageTyping';

interface ChatMessageTextGroupProps extends ChatMessageBubbleProps {
  readonly typing?: boolean;
  readonly showTimeStamp?: boolean;
  readonly timeStamp?: string;
}

/** The words of one message: a bubble for each paragraph. */
export function ChatMessageTextGroup({
  text,
  typing = false,
  showTimeStamp,
  timeStamp,
  ...bubble
}: ChatMessageTextGroupProps) {
  const { isMe, isFirstMessage, isLastMessage, hideAvatar } = bubble;
  if (typing) {
    return (
      <ChatMessageGroup isMe={isMe}>
        <BubbleFrame {...{ isMe, isFirstMessage, isLastMessage }} hideAvatar>
          <ChatMessageTyping />
        </BubbleFrame>
      </ChatMessageGroup>
    );
  }
  const paragraphs = splitParagraphs(text);
  return (
    <ChatMessageGroup {...{ isMe, isLastMessage, showTimeStamp, timeStamp }}>
      {paragraphs.map((paragraph, position) => {
        // Also decides where a date or time picker goes, so that a question of several paragraphs
        // shows it once, at its end.
        const isLastParagraph = position === paragraphs.length - 1;
        return (
          <ChatMessageBubble
            key={position}
            {...bubble}
            text={paragraph}
            isFirstMessage={isFirstMessage && position === 0}
            hideAvatar={hideAvatar && position === 0}
            isLastMessage={isLastMessage && isLastParagraph}
            isLastParagraph={isLastParagraph}
          />
        );
      })}
    </ChatMessageGroup>
  );
}

/**
 * "A\n\n B \n\n\n\nC" gives "A", "B" and "C": empty pieces are dropped, so a text of nothing but
 * white space draws no bubble. A single line break stays inside its paragraph.
 */
function splitParagraphs(text: string): readonly string[] {
  return text
    .split('\n\n')
    .map((paragraph) => paragraph.trim())
    .filter(Boolean);
}
