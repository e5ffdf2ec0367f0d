/*
 * Turns one chat message into the rows of the list that draw it. The renderer is picked by
 * `message.type`; it has `checkMessageProps` warn in the console about props that don't fit, then
 * returns its rows whatever the outcome. Text, attachments, options and typing start from
 * `createBaseItem`, which gives key, side and picture, and add their own `message` element. System
 * and widget messages return only a key and children. `isDrawn` answers beforehand whether a
 * message can be drawn, since the table has no entry for an unknown type.
 */
import type { ReactNode } from 'react';
import { checkMessageProps, type MessageSchema } from './checkMessageProps';
import type { Attached } from './getAttached';
import { ChatAttachment } from './kinds/ChatAttachment';
import { ChatAvatar } from './kinds/ChatAvatar';
import { ChatMessage } from './kinds/ChatMessage';
import { ChatOptions } from './kinds/ChatOptions';
import { ChatSystem } from './kinds/ChatSystem';
import { ChatTyping } from './kinds/ChatTyping';
import type { ChatKitAuthor, ChatKitMessage } from './records';
import { isKnownWidget, WidgetSwitch } from './widgets/WidgetSwitch';

export interface ItemProps {
  readonly message: ChatKitMessage;
  readonly attached: Attached;
  readonly isSessionUser: boolean;
  readonly isTranslated: boolean;
  readonly messageAuthor: ChatKitAuthor | undefined;
  readonly handleScrollToBottom: () => void;
}

/** A row of the list: a message beside its author's picture, or something across the whole list. */
export type ChatItem = MessageItem | FreeItem;

interface MessageItem {
  readonly key: string;
  readonly attached: Attached;
  readonly contentPosition: 'start' | 'end';
  readonly gutter: ReactNode;
  readonly message: ReactNode;
}

interface FreeItem {
  readonly key: string;
  readonly children: ReactNode;
}

const MESSAGE: MessageSchema = {
  message: 'record',
  isSessionUser: 'flag?',
  isTranslated: 'flag?',
  messageAuthor: 'record?',
};
const ATTACHMENT: MessageSchema = {
  message: 'record',
  handleScrollToBottom: 'function',
  isSessionUser: 'flag?',
  messageAuthor: 'record?',
};
/**
 * Unlike in `MESSAGE`, the author is required here: an options message without one warns under
 * "Chat.Options", but not again when `createTextItems` checks it.
 */
const AUTHORED: MessageSchema = {
  message: 'record',
  messageAuthor: 'record',
  isSessionUser: 'flag?',
};

/** The rows that a message of each type makes. */
export const chatItemRenderers: Readonly<
  Record<ChatKitMessage['type'], (props: ItemProps) => readonly ChatItem[]>
> = {
  message: createTextItems,

  attachment: (props) => {
    checkMessageProps(ATTACHMENT, props, 'Chat.Attachment');
    const { handleScrollToBottom, message } = props;
    const attachment = (
      <ChatAttachment
        {...message}
        {...nameAuthor(props)}
        handleScrollToBottom={handleScrollToBottom}
      />
    );
    return [{ ...createBaseItem(props), message: attachment }];
  },

  // Gives two rows, the text and then the answers. Both come from one message, so the second needs
  // a key of its own: message "12" gives "12" and "12_buttons".
  options: (props) => {
    checkMessageProps(AUTHORED, props, 'Chat.Options');
    const { message } = props;
    const options = {
      ...createBaseItem(props),
      key: `${message.id}_buttons`,
      message: <ChatOptions {...message} {...nameAuthor(props)} />,
    };
    return [...createTextItems(props), options];
  },

  system: (props) => {
    checkMessageProps({ message: 'record' }, props, 'Chat.System');
    return [{ key: props.message.id, children: <ChatSystem {...props.message} /> }];
  },

  typing: (props) => {
    checkMessageProps(AUTHORED, props, 'Chat.Typing');
    return [
      {
        ...createBaseItem(props),
        message: <ChatTyping isSessionUser={props.isSessionUser} />,
      },
    ];
  },

  widget: (props) => {
    checkMessageProps(AUTHORED, props, 'Widget');
    const { message } = props;
    if (message.user_id !== null) {
      console.error('System widgets should not include a `user_id` key.');
    }
    return [{ key: message.id, children: <WidgetSwitch {...message} /> }];
  },
};

/** The server may know more types and widgets, and a file may have no address. */
export function isDrawn(message: ChatKitMessage): boolean {
  // Without an address there is nothing to show or to name the file by, so an attachment still
  // lacking its `url` is left out.
  if (message.type === 'attachment') return Boolean(message.metadata?.url);
  if (message.type === 'widget') return isKnownWidget(message);
  // Looks at own keys only, so a type such as "toString", which every object inherits, doesn't
  // pass for a renderer.
  return Object.hasOwn(chatItemRenderers, message.type);
}

function createTextItems(props: ItemProps): readonly ChatItem[] {
  checkMessageProps(MESSAGE, props, 'Chat.Message');
  const { isTranslated, message } = props;
  // The order counts: what stands after the spread message wins, so `isTranslated` from the props
  // replaces the field of the same name in the record.
  const text = <ChatMessage {...message} {...nameAuthor(props)} isTranslated={isTranslated} />;
  return [{ ...createBaseItem(props), message: text }];
}

/**
 * Without an author the spread adds no props, and `ChatAvatar` falls back to its icon.
 */
function createBaseItem({ attached, isSessionUser, message, messageAuthor }: ItemProps) {
  return {
    key: message.id,
    attached,
    contentPosition: isSessionUser ? 'end' : 'start',
    gutter: <ChatAvatar {...messageAuthor} />,
  } as const;
}

function nameAuthor({ isSessionUser, messageAuthor }: ItemProps) {
  return { authorName: messageAuthor?.fullName, isSessionUser };
}
