import { getOwnLocale } from '#/core/dates/getOwnLocale';
import { nativeDialogs } from '#/backend/shells/nativeDialogs';
import { fitShape, type Shape } from '#/core/utilities/fitShape';
import type { ChatKitMessage, ChatKitOption } from '#/lumeno/chat/records';
import { ChatMarkdown } from '../markdown/ChatMarkdown';
import type { Message, MessageOption } from '../records';

/** Messages as the chat kit draws them, in the other order: it begins with the oldest, lists of ours with the newest. */
export function toChatKitMessages(messages: readonly Message[]): readonly ChatKitMessage[] {
  return messages.map(convertMessage).reverse();
}

function convertMessage(message: Message): ChatKitMessage {
  const { sys_date_created: date, text } = message;
  return {
    ...message,
    ...readKind(message),
    text: text ? <ChatMarkdown text={text} /> : undefined,
    timestamp: date ? new Date(date).toLocaleString(getOwnLocale()) : undefined,
  };
}

/** People can write what they like into an answer. One without words is none. */
const OPTION: Shape = { label: 'text', actual_text: 'text' };

/** What the kit needs besides for some kinds of message. */
function readKind({ metadata, type }: Message): Partial<ChatKitMessage> {
  if (type === 'attachment') return { handleDownloadAttachment };
  const { select, select_special: special } = metadata?.user_input ?? {};
  // An answer carries the one option that was chosen, a question all that it offers.
  const offer: MessageOption | readonly MessageOption[] | undefined =
    metadata?.select || select || special;
  if (type !== 'message' || !offer) return {};
  const isAnswer = !isList(offer);
  const options = (fitShape(isAnswer ? [offer] : offer, [OPTION]) ?? []).map((option) =>
    createOption(option, (isAnswer && option.actual_text) || option.label),
  );
  return { type: 'options', options: options.filter(({ content }) => content) };
}

function createOption({ eid, index, value }: MessageOption, content = ''): ChatKitOption {
  return { content, key: eid || index, onClick: handleOptionClick, value };
}

function isList(
  offer: MessageOption | readonly MessageOption[],
): offer is readonly MessageOption[] {
  return Array.isArray(offer);
}

const handleDownloadAttachment = () => nativeDialogs.alert('This is the default handleDownload()');
const handleOptionClick = () => nativeDialogs.alert('This is the default handleOptionClick()');
