import { appRoutes } from '#/core/routes/appRoutes';
import { shorten } from '#/core/utilities/shorten';
import { getReadableFileName } from '../attachment/attachmentKind';
import { CHANNEL_TYPES, CHAT_MESSAGE_TYPES, type Channel, type Message } from '../records';

const LONGEST_SUMMARY = 140;

/** With whom the signed-in person talks; 0 when it is nobody. In a larger round it is whoever wrote last. */
export function findOtherPerson(channel: Channel, viewerId: number | null): number {
  const lastMessage = channel.last_message;
  const participants = Array.isArray(channel.participants) ? channel.participants : [];
  const [first = 0] = participants;
  if (participants.length < 2) return first;
  const writer = lastMessage?.user_id;
  if (participants.length > 2 && writer && writer !== viewerId) return writer;
  return participants.find((id) => id !== viewerId) ?? first;
}

export function getChannelPath({ id, type }: Channel, otherId: number): string | undefined {
  if (type === CHANNEL_TYPES.SCOPED_CHANNEL)
    return appRoutes.genPath('app.messages.scoped.channel', { channelID: id });
  if (type !== CHANNEL_TYPES.DIRECT_CHANNEL || !otherId) return undefined;
  return appRoutes.genPath('app.messages.direct.user', { userID: otherId });
}

/** The words of a message, cut to a line or two, or the name of its file. */
export function summarizeMessage({ metadata, text, type }: Message): string {
  if (type === CHAT_MESSAGE_TYPES.ATTACHMENT) return getReadableFileName(metadata?.url ?? '');
  return shorten(text ?? '', LONGEST_SUMMARY, LONGEST_SUMMARY - 3);
}
