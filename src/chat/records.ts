import type { UnknownRecord } from '#/core/entities/entityRecords';

export const CHANNEL_TYPES = {
  /** Between people. */
  DIRECT_CHANNEL: 'direct',
  /** About a case or request. */
  SCOPED_CHANNEL: 'scoped',
  /** With the virtual agent. */
  SUPPORT_CHANNEL: 'tellwyn',
} as const;

export type ChannelType = (typeof CHANNEL_TYPES)[keyof typeof CHANNEL_TYPES];

export interface Message {
  readonly id: string;
  readonly channel: string;
  /** Nobody's for a notice of the system. */
  readonly user_id: number | null;
  readonly type: 'attachment' | 'message' | 'system' | 'typing';
  readonly text: string;
  /** ISO 8601 in UTC; messages are ordered by it as text. */
  readonly sys_date_created: string;
  readonly metadata?: UnknownRecord | null;
}

/** A conversation. One that is known only by its newest message has no `type` yet. */
export interface Channel {
  readonly id: string;
  readonly type?: ChannelType;
  readonly name?: string;
  readonly participants?: readonly number[];
  readonly message_count?: number;
  readonly read_message_count?: number;
  readonly last_message?: Message | null;
  readonly last_message_date?: string | null;
}

declare module '#/core/entities/entityRecords' {
  interface EntityRecords {
    channels: Channel;
  }
}
