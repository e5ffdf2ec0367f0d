import { orNotFound } from '../engine/call';
import type { Clock } from '../engine/clock';
import { answerList } from '../engine/list';
import { Table, type Fields } from '../engine/records';
import type { Sockets } from '../engine/sockets';

export type Message = {
  readonly id: string;
  readonly channel: string;
  readonly user_id: number | null;
  readonly type: 'message' | 'attachment' | 'system';
  readonly text: string;
  readonly sys_date_created: string;
  readonly metadata: Fields | null;
};

export type Channel = {
  readonly id: string;
  readonly type: 'direct' | 'scoped' | 'tellwyn';
  readonly name: string;
  readonly participants: readonly number[];
  readonly app_model_context: string | null;
  /** Of a help request: the task behind it. */
  readonly app_model_details: { readonly task_id?: number };
  readonly conversation_id?: string;
  readonly show_to_user: boolean;
  readonly sys_date_created: string;
  readonly sys_date_updated: string;
};

type NewMessage = Partial<Message> & Pick<Message, 'user_id' | 'text'>;
type NewChannel = Partial<Channel> & Pick<Channel, 'type' | 'participants'>;

/** Who talks with whom, what was said, and who has read how much of it. */
export class Conversations {
  /** Messages on one page of a conversation's history. */
  pageSize = 30;
  /** Hears what is said, for those who answer by themselves. */
  onSaid: (channel: Channel, message: Message) => void = () => {};
  /** Who may read a conversation without taking part in it; they join when they say something. */
  mayJoin: (userId: number, channel: Channel) => boolean = () => false;
  /** Hears when somebody has more or less to read in a conversation. */
  onCounted: (channel: Channel, userId: number) => void = () => {};
  readonly #channels = new Table<Channel>();
  readonly #messages = new Map<string, Message[]>();
  readonly #readCounts = new Map<string, number>();
  readonly #clock: Clock;
  readonly #sockets: Sockets;

  constructor(clock: Clock, sockets: Sockets) {
    this.#clock = clock;
    this.#sockets = sockets;
  }

  channelsOf(userId: number, type?: Channel['type']): Channel[] {
    return this.#channels
      .all()
      .filter(
        (channel) =>
          channel.participants.includes(userId) && (type === undefined || channel.type === type),
      );
  }

  /** The channel, for somebody who takes part in it or may. For others it doesn't exist. */
  channelFor(userId: number, channelId: unknown): Channel {
    const channel = this.channelById(channelId);
    const isWelcome = channel.participants.includes(userId) || this.mayJoin(userId, channel);
    return orNotFound(isWelcome ? channel : undefined);
  }

  channelById(channelId: unknown): Channel {
    return orNotFound(this.#channels.get(String(channelId)));
  }

  findByTask(taskId: number): Channel {
    return orNotFound(
      this.#channels.all().find(({ app_model_details: details }) => details.task_id === taskId),
    );
  }

  findDirect(one: number, other: number): Channel | undefined {
    return this.channelsOf(one, 'direct').find(({ participants }) => participants.includes(other));
  }

  messagesIn(channelId: string): readonly Message[] {
    return this.#messages.get(channelId) ?? [];
  }

  /** One page of what was said, newest first. */
  listMessages(channelId: string, address: URL) {
    const messages = this.messagesIn(channelId).toReversed();
    return answerList(messages, address, { pageSize: this.pageSize });
  }

  findMessage(userId: number, messageId: unknown): Message {
    const messages = this.channelsOf(userId).flatMap(({ id }) => this.messagesIn(id));
    return orNotFound(messages.find(({ id }) => id === messageId));
  }

  open(channel: NewChannel, since = this.#clock.now()): Channel {
    const id = this.#clock.newId();
    this.#messages.set(id, []);
    return this.#channels.put({
      id,
      name: '',
      app_model_context: null,
      app_model_details: {},
      show_to_user: true,
      sys_date_created: since,
      sys_date_updated: since,
      ...channel,
    });
  }

  /** Stores a message without telling anybody: for what was said before the company opened. */
  record(channelId: string, message: NewMessage): Message {
    const stored: Message = {
      id: this.#clock.newId(),
      channel: channelId,
      type: 'message',
      sys_date_created: this.#clock.now(),
      metadata: null,
      ...message,
    };
    const messages = this.#messages.get(channelId) ?? [];
    messages.push(stored);
    this.#messages.set(channelId, messages);
    this.#channels.change(channelId, { sys_date_updated: stored.sys_date_created });
    if (stored.user_id !== null) this.#setRead(channelId, stored.user_id, messages.length);
    return stored;
  }

  /** Stores a message and pushes it, with the channel's new counts, to everybody who takes part. */
  say(channelId: string, message: NewMessage): Message {
    const stored = this.record(channelId, message);
    const known = orNotFound(this.#channels.get(channelId));
    const participants = [...new Set([...known.participants, message.user_id ?? 0])].filter(
      Boolean,
    );
    // What was said to somebody has to be found again, also where nobody spoke before.
    const channel = this.change(channelId, { participants, show_to_user: true });
    this.#sockets.push('chat.Message', stored, channel.participants);
    this.pushChannel(channel);
    for (const userId of channel.participants) this.onCounted(channel, userId);
    this.onSaid(channel, stored);
    return stored;
  }

  changeMessage(message: Message, metadata: Fields): Message {
    const messages = this.#messages.get(message.channel) ?? [];
    const changed = { ...message, metadata: { ...message.metadata, ...metadata } };
    messages.splice(messages.indexOf(message), 1, changed);
    return changed;
  }

  pushChannel(channel: Channel, type = 'chat.Channel', userIds = channel.participants): void {
    for (const userId of userIds) this.#sockets.push(type, this.show(channel, userId), [userId]);
  }

  markRead(channel: Channel, userId: number): void {
    this.#setRead(channel.id, userId, this.messagesIn(channel.id).length);
    this.pushChannel(channel, 'chat.ChannelReadCount', [userId]);
    this.onCounted(channel, userId);
  }

  countUnread(channel: Channel, userId: number): number {
    const read = this.#readCounts.get(`${channel.id}:${userId}`) ?? 0;
    return this.messagesIn(channel.id).length - read;
  }

  change(channelId: string, fields: Partial<Channel>): Channel {
    return orNotFound(this.#channels.change(channelId, fields));
  }

  /** The channel as one of its people sees it. */
  show(channel: Channel, userId: number) {
    const messages = this.messagesIn(channel.id);
    const last = messages.at(-1);
    return {
      ...channel,
      participant_count: channel.participants.length,
      message_count: messages.length,
      read_message_count: messages.length - this.countUnread(channel, userId),
      last_message: last ?? null,
      last_message_date: last?.sys_date_created ?? channel.sys_date_created,
    };
  }

  /** Leaves the newest messages unread. */
  leaveUnread(channelId: string, userId: number, count: number): void {
    this.#setRead(channelId, userId, this.messagesIn(channelId).length - count);
  }

  #setRead(channelId: string, userId: number, count: number): void {
    this.#readCounts.set(`${channelId}:${userId}`, count);
  }
}
