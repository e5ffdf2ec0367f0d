/*
 * Chooses the component that draws one entry of the conversation. The type of the message decides
 * first; a plain message can then become a workflow offer, a form or ordinary bubbles. Options
 * shown as buttons are a second `ChatMessage` under the text or the attachment, built before the
 * choice and used only by those two. Where they are present, no time is shown for the entry.
 */
import { memo, useMemo } from 'react';
import { chatMessageActions } from '#/chat/chatMessageActions';
import { ChatMessage } from '#/chat/message/ChatMessage';
import { ChatWidgetForm } from '#/chat/message/ChatWidgetForm';
import { getDateTimeFormat } from '#/chat/message/dateTimeFormat';
import { getWorkflowRequestWidget } from '#/chat/message/getWorkflowRequestWidget';
import type { ChatInput } from '#/chat/message/inputKinds';
import { SystemNotice } from '#/chat/message/SystemNotice';
import { WorkflowLaunchWidget } from '#/chat/message/WorkflowLaunchWidget';
import {
  CHAT_MESSAGE_TYPES,
  MAX_INLINE_OPTIONS,
  type ChannelType,
  type Message,
} from '#/chat/records';
import { useAppDispatch } from '#/core/store/hooks';
import type { DownloadHandler } from '../bubbles/BubbleFrame';
import type { EntryMarks } from './markEntry';
import { refreshDownload } from './refreshDownload';

export interface FeedEntryProps extends EntryMarks {
  readonly message: Message;
  readonly isMe: boolean;
  readonly isTellwyn: boolean;
  readonly authorName?: string;
  readonly avatarUrl?: string;
  /** The newest of the whole conversation. */
  readonly isNewest: boolean;
  /** It arrived while the conversation was open. */
  readonly isNew: boolean;
  /** Its options are offered as buttons. */
  readonly hasButtons: boolean;
  readonly channelId: string;
  readonly channelType?: ChannelType;
  readonly isCaseMgmt: boolean;
  readonly isScoped: boolean;
  readonly isExpandable: boolean;
  readonly isProfileLink: boolean;
  readonly position: number;
  readonly checked: boolean;
  /**
   * Gets the position as an argument, so that one function can serve all entries. A new function
   * on each drawing of the parent would make `memo` useless. Without it no checkbox props are
   * passed on.
   */
  readonly onCheckboxClick?: (position: number) => void;
}

/** What a message looks like, by its type. It draws again only when it, or its place in the run, has changed. */
export const FeedEntry = memo(function FeedEntry({
  message,
  hasButtons,
  isNewest,
  position,
  checked,
  onCheckboxClick,
  channelId,
  channelType,
  ...entry
}: FeedEntryProps) {
  const dispatch = useAppDispatch();
  const { id, metadata, sys_date_created: timeStamp, text, type } = message;
  // `readButtons` builds a new object on each call; this keeps the same one until the message or
  // the flag changes.
  const buttons = useMemo(
    () => (hasButtons ? readButtons(message) : undefined),
    [message, hasButtons],
  );

  const offer = getWorkflowRequestWidget(message);
  // Spread first in each `ChatMessage` below, so that what is written after it wins: a typing
  // entry, for instance, turns off `isNew` and `showTimeStamp` whatever the marks say.
  const common = {
    ...entry,
    isTabStop: isNewest,
    userId: Number(message.user_id),
    paramValues: metadata?.param_values,
  };
  const checkbox = onCheckboxClick && {
    checked,
    onCheckboxClick: () => onCheckboxClick(position),
  };
  const options = buttons && (
    <ChatMessage
      {...common}
      input={buttons}
      channelId={channelId}
      isFirstMessage
      hideAvatar
      showTimeStamp={false}
    />
  );

  switch (type) {
    case CHAT_MESSAGE_TYPES.SYSTEM:
      return <SystemNotice comment={message} />;
    case CHAT_MESSAGE_TYPES.TYPING:
      return <ChatMessage {...common} typing isNew={false} showTimeStamp={false} />;
    case CHAT_MESSAGE_TYPES.ATTACHMENT: {
      const handleDownload: DownloadHandler = (event) => {
        // The browser must not follow the link itself, because the dispatched `refreshDownload`
        // takes over. It is dispatched only for a message that has an id.
        event.preventDefault();
        if (id) void dispatch(refreshDownload(message));
      };
      return (
        <>
          <ChatMessage
            {...common}
            {...checkbox}
            attachment={metadata}
            timeStamp={timeStamp}
            showTimeStamp={entry.showTimeStamp && !options}
            onDownload={handleDownload}
            onImageLoaded={(address) => dispatch(chatMessageActions.imageLoaded(address))}
          />
          {options}
        </>
      );
    }
    case CHAT_MESSAGE_TYPES.MESSAGE:
      if (offer && !offer.display_bottom) {
        return <WorkflowLaunchWidget offer={offer} inline={{ timeStamp }} />;
      }
      // An offer with `display_bottom` passes both conditions by: it is not launched from here,
      // and its widget is not taken for a form, so its text is drawn as ordinary bubbles.
      if (metadata?.widget && !offer) {
        return <ChatWidgetForm comment={message} isCaseMgmt={entry.isCaseMgmt} />;
      }
      // The words count as the last of their run when options follow, since the buttons start a
      // run of their own. Only the newest entry is handed on as the last message, which is what
      // lets a question show its date or time picker.
      return (
        <>
          <ChatMessage
            {...common}
            {...checkbox}
            messageText={text}
            isLastMessage={entry.isLastMessage || options !== undefined}
            timeStamp={options ? undefined : timeStamp}
            dateTimeFormat={getDateTimeFormat(message, isNewest ? message : undefined)}
            channelId={channelId}
            channelType={channelType}
          />
          {options}
        </>
      );
    default:
      return null;
  }
});

/** Few options of the agent are buttons; the room offers more of them in another way. */
function readButtons({ metadata }: Message): ChatInput | undefined {
  const defaults = metadata?.default_options;
  // A list that is too long is not cut: it is passed over whole, and `user_input.select` is tried
  // instead. An empty default list is still chosen here, and then gives no buttons.
  const options =
    defaults && defaults.length <= MAX_INLINE_OPTIONS ? defaults : metadata?.user_input?.select;
  return options?.length ? { type: 'BUTTON', options, value: '' } : undefined;
}
