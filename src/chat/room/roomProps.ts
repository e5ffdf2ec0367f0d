import type { ReactNode } from 'react';
import type { SupportChannelStartRecord } from '#/agent/records';
import type { Message } from '../records';

/** Which conversation a room is for: one of these is given. */
export interface RoomPlace {
  /** The conversation with this person, which begins now if there was none. */
  readonly withUserId?: number;
  /** A conversation that exists, mostly that of a case. */
  readonly channelId?: string;
  /** The conversation with the virtual agent. */
  readonly supportChannelStart?: boolean;
  /** What the agent's conversation begins with. */
  readonly supportChannelIntent?: SupportChannelStartRecord;
  /** It begins with what a code or link has asked for. */
  readonly shouldStartWithQrParams?: boolean;
  /** The channel may still be in the making: that of an approval. */
  readonly isApprovalConversation?: boolean;
  /** A service agent looks at a case. */
  readonly isCaseMgmt?: boolean;
  /** Somebody reviews the conversation of others: it is read by another way, and nothing is sent. */
  readonly isChannelAdmin?: boolean;
}

export interface ChatRoomProps extends RoomPlace {
  readonly inModal?: boolean;
  /** It is what the person looks at, and not just shown beside a list. */
  readonly active?: boolean;
  /** The case behind the conversation. */
  readonly caseTaskId?: number | string;
  /** False shows the conversation without any input. */
  readonly isChatAlive?: boolean;
  /** Put into the input, before the person writes. */
  readonly defaultMessage?: string;
  readonly noAvatarLinks?: boolean;
  readonly disableHeader?: boolean;
  readonly customBackButton?: ReactNode;
  readonly customChatTitle?: string;
  /** Takes over the agent's buttons that call a service. */
  readonly onUserSelection?: (message: Message) => void;
}
