import { ChatMessageMedia } from '#/chat/attachment/ChatMessageMedia';
import { ChatMessageText } from '#/chat/markdown/ChatMessageText';
import { findParagraphMedia } from '#/chat/markdown/classifyMediaLink';
import { isTooLong } from '#/chat/markdown/isTooLong';
import type { ChannelType, MessageMetadata } from '#/chat/records';
import { localizeMessageText, type DateTimeFormat } from '#/chat/message/dateTimeFormat';
import { ChatDateInput } from '#/chat/message/inputs/ChatDateInput';
import { ChatTimeInput } from '#/chat/message/inputs/ChatTimeInput';
import { BubbleFrame, type BubblePlace } from './BubbleFrame';
import { ChatMessageExpandable } from './ChatMessageExpandable';

export interface ChatMessageBubbleProps extends BubblePlace {
  /** One paragraph. */
  readonly text: string;
  readonly isTellwyn?: boolean;
  readonly isScoped?: boolean;
  /** What is long shows only its beginning at first. */
  readonly isExpandable?: boolean;
  readonly paramValues?: MessageMetadata['param_values'];
  readonly userId?: number | null;
  readonly channelId?: string;
  readonly channelType?: ChannelType;
  readonly dateTimeFormat?: DateTimeFormat;
  /** Holds the picker, where the message asks for a date or a time. */
  readonly isLastParagraph?: boolean;
}

/** A paragraph of a message. One that is nothing but the address of a picture or a video shows that instead. */
export function ChatMessageBubble({
  text,
  isTellwyn,
  isScoped,
  isExpandable = true,
  paramValues,
  userId,
  channelId = '',
  channelType,
  dateTimeFormat,
  isLastParagraph = true,
  ...place
}: ChatMessageBubbleProps) {
  const media = isTooLong(text, isTellwyn) ? undefined : findParagraphMedia(text);
  if (media) return <ChatMessageMedia text={text} type={media} {...place} />;
  const picker = { channelId, channelType };
  const question = isLastParagraph ? dateTimeFormat?.type : undefined;
  return (
    <BubbleFrame userId={userId} {...place}>
      <ChatMessageExpandable isExpandable={isExpandable} text={text}>
        <ChatMessageText
          text={localizeMessageText(text, dateTimeFormat)}
          isTellwyn={isTellwyn}
          isScoped={isScoped}
          paramValues={paramValues}
          userId={userId}
        />
      </ChatMessageExpandable>
      {question === 'INPUT_DATE' && <ChatDateInput {...picker} />}
      {question === 'INPUT_TIME' && <ChatTimeInput {...picker} />}
    </BubbleFrame>
  );
}
