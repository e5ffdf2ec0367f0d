import type { UnknownAction } from '@reduxjs/toolkit';
import type { DesktopNotification } from '#/core/appUI/desktopShellActions';
import type { EntityOf } from '#/core/entities/entityRecords';
import type { Command } from '#/core/store/command';

export interface TypingSignal {
  readonly channel_id: string | number;
  readonly userId: number;
  readonly type?: string;
}

/** As a channel carries its newest one. */
type Message = NonNullable<EntityOf<'channels'>['last_message']>;

/** What arrives with each kind of frame. */
export interface FrameBodies {
  'chat.Message': Message;
  'chat.Channel': EntityOf<'channels'>;
  'chat.ChannelReadCount': EntityOf<'channels'>;
  'rte.Typing': TypingSignal;
  'cardfeed.QvrCard': EntityOf<'cards'>;
  'task.Task': EntityOf<'tasks'>;
  'tenant.update': object;
  RbacRefresh: object;
  'tellwyn.GoToChannel': object;
  DpcProductUpdateComplete: { readonly product_id: number };
  'notification.desktop': DesktopNotification;
  'delete.chat.Message': { readonly channel_id: string; readonly eid: string };
  'delete.chat.Channel': { readonly id: string };
}

export type FrameKind = keyof FrameBodies;

/** What the store is told of frames. The actions belong to features, so `app/frameActions.ts` lists them. */
export interface FrameActions {
  readonly received: {
    readonly [Kind in FrameKind]?: (body: FrameBodies[Kind]) => readonly UnknownAction[];
  };
  /** The person's message has come, or no signal for a while. */
  readonly typingEnded: (signal: TypingSignal) => UnknownAction;
  /** A moment after "tellwyn.GoToChannel" was received. */
  readonly supportChannelLeft: () => UnknownAction;
}

/** One registration; a throttle belongs to it, not to its kinds. */
export interface FrameHandler {
  readonly kinds: readonly FrameKind[];
  readonly handle: (body: never) => UnknownAction | Command<unknown>;
  readonly atMostEveryMs?: number;
}

const handlers = new Set<FrameHandler>();

/**
 * Lets a feature answer frames with an action or a command. It runs before the socket puts the pushed record into the
 * store, so it can compare. With `atMostEveryMs`, frames of all its kinds together lead to one run at once and one
 * more at the end of that time. Gives back a function that ends it.
 */
export function registerFrameHandler<Kind extends FrameKind>(
  kinds: Kind | readonly Kind[],
  handle: (body: FrameBodies[Kind]) => UnknownAction | Command<unknown>,
  options: Pick<FrameHandler, 'atMostEveryMs'> = {},
): () => void {
  const handler = { kinds: [kinds].flat() as Kind[], handle, ...options };
  handlers.add(handler);
  return () => void handlers.delete(handler);
}

export function findFrameHandlers(kind: FrameKind): readonly FrameHandler[] {
  return [...handlers].filter(({ kinds }) => kinds.includes(kind));
}
