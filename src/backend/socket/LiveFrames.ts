/*
 * Sorts each pushed frame by kind and drops those without a body, acknowledgements and unknown
 * kinds. The rest go first to the handlers from `findFrameHandlers`, some of them throttled, and
 * then to `apply`, which covers the built-in effects and dispatches the actions listed in
 * `actions.received`. Typing, throttling and reloads leave work pending in the object, so its
 * owner has to call `cancelTimers` when a session ends.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { throttle } from 'es-toolkit/function';
import type { AppDispatch } from '#/core/store/command';
import { reloadWhenSaved } from '#/core/version/reloadWhenSaved';
import {
  findFrameHandlers,
  type FrameActions,
  type FrameBodies,
  type FrameHandler,
  type FrameKind,
  type TypingSignal,
} from './frameHandlers';
import { WS_MESSAGE_KINDS, type ServerFrame } from './records';

const PERSON_TYPING_MS = 750;
const AGENT_TYPING_MS = 2000;

type ThrottledRun = ((body: unknown) => void) & { cancel: () => void };

interface Surroundings {
  readonly actions: FrameActions;
  readonly dispatch: AppDispatch;
  readonly isVirtualAgent: (userId: number) => boolean;
  readonly reportFailure: (error: unknown) => void;
}

/** Turns what the server pushes into actions and commands, and owns the timers that belong to them. */
export class LiveFrames {
  private readonly surroundings: Surroundings;
  private readonly typing = new Map<string, ReturnType<typeof setTimeout>>();
  /**
   * The handler object is the key, so throttling works only while `findFrameHandlers` gives the
   * same object for each frame.
   */
  private readonly throttled = new Map<FrameHandler, ThrottledRun>();
  private cancelReload: (() => void) | undefined;
  private supportRestart: ReturnType<typeof setTimeout> | undefined;

  constructor(surroundings: Surroundings) {
    this.surroundings = surroundings;
  }

  receive(frame: ServerFrame): void {
    if (!frame.body || isAcknowledgement(frame.body)) return;
    const kind = findKind(frame);
    if (!kind) return;
    // This kind carries its body as JSON text. It is parsed once here, so that the handlers and
    // `apply` get the same value.
    const body =
      kind === WS_MESSAGE_KINDS.DPC_PRODUCT_UPDATE_COMPLETE
        ? (JSON.parse(frame.body as string) as unknown)
        : frame.body;
    for (const handler of findFrameHandlers(kind)) this.run(handler, body);
    this.apply(kind, body);
  }

  /** Nothing that a frame has started may reach into the next person's session. */
  cancelTimers(): void {
    for (const timer of this.typing.values()) clearTimeout(timer);
    for (const run of this.throttled.values()) run.cancel();
    this.cancelReload?.();
    clearTimeout(this.supportRestart);
    // With the maps emptied, `endTyping` finds no key and does nothing, and each handler gets a
    // new throttle with its next frame.
    this.typing.clear();
    this.throttled.clear();
  }

  private apply(kind: FrameKind, body: unknown): void {
    const { actions, dispatch } = this.surroundings;
    if (kind === WS_MESSAGE_KINDS.REFRESH) this.reloadPage();
    if (kind === WS_MESSAGE_KINDS.RESTART_SUPPORT_CHANNEL) this.restartSupportChannel();
    if (kind === WS_MESSAGE_KINDS.TYPING) this.startTyping(body as TypingSignal);
    if (kind === WS_MESSAGE_KINDS.CHATMESSAGE) {
      const { channel, user_id } = body as FrameBodies['chat.Message'];
      // A message ends its sender's typing at once instead of after the delay. With a null
      // `user_id` there is nobody to end it for.
      if (user_id !== null) this.endTyping({ channel_id: channel, userId: user_id });
    }
    const createActions = actions.received[kind] as
      | ((body: unknown) => readonly UnknownAction[])
      | undefined;
    for (const action of createActions?.(body) ?? []) dispatch(action);
  }

  private run(handler: FrameHandler, body: unknown): void {
    const { dispatch, reportFailure } = this.surroundings;
    const runNow = (latestBody: unknown) => {
      // `catch` below takes what is thrown at once, and the promise's `catch` takes later
      // rejections. So one failing handler does not stop the others or `apply`.
      try {
        Promise.resolve(dispatch(handler.handle(latestBody as never))).catch(reportFailure);
      } catch (error) {
        reportFailure(error);
      }
    };
    if (!handler.atMostEveryMs) return runNow(body);
    // The first frame runs at once. Those that follow within the interval are merged into one run
    // at its end, with the latest body, and `cancel` drops that run.
    const run = this.throttled.get(handler) ?? throttle(runNow, handler.atMostEveryMs);
    this.throttled.set(handler, run);
    run(body);
  }

  private startTyping(signal: TypingSignal): void {
    const key = createTypingKey(signal);
    // Each signal starts the wait anew: a person's signals at 0 and 500 ms end at 1250 ms, not at
    // 750.
    clearTimeout(this.typing.get(key));
    const delay = this.surroundings.isVirtualAgent(signal.userId)
      ? AGENT_TYPING_MS
      : PERSON_TYPING_MS;
    this.typing.set(
      key,
      setTimeout(() => this.endTyping(signal), delay),
    );
  }

  private endTyping(signal: TypingSignal): void {
    const key = createTypingKey(signal);
    // Without a running timer nobody was shown as typing, so an ordinary message dispatches no
    // `typingEnded`.
    if (!this.typing.has(key)) return;
    clearTimeout(this.typing.get(key));
    this.typing.delete(key);
    const { actions, dispatch } = this.surroundings;
    dispatch(actions.typingEnded(signal));
  }

  /** New rights need a new page, but not at the price of what somebody is typing. */
  private reloadPage(): void {
    // A second request replaces the first, so at most one reload is waiting.
    this.cancelReload?.();
    this.cancelReload = this.surroundings.dispatch(reloadWhenSaved());
  }

  /** The agent's window needs a moment to drop its conversation before it starts a new one. */
  private restartSupportChannel(): void {
    const { actions, dispatch } = this.surroundings;
    this.supportRestart = setTimeout(() => dispatch(actions.supportChannelLeft()), 1);
  }
}

const KINDS = new Set<string>(Object.values(WS_MESSAGE_KINDS));

function findKind({ type, body }: ServerFrame): FrameKind | undefined {
  if (!KINDS.has(type)) return undefined;
  // Frames of this type count only when their body says `typing`, and then pass as the TYPING
  // kind; others are dropped.
  if (type !== WS_MESSAGE_KINDS.RTE) return type as FrameKind;
  return (body as { type?: unknown }).type === 'typing' ? WS_MESSAGE_KINDS.TYPING : undefined;
}

/** The server's answer to a frame of ours. */
function isAcknowledgement(body: unknown): boolean {
  // A body of plain text has no `message`, so it is not taken for an acknowledgement. `receive`
  // has already turned null away, which would throw here.
  const { message } = body as { message?: unknown };
  return message === 'ok' || message === 'done';
}

/**
 * Channel 12 and user 7 give `12/7`, so two people in one channel, or one person in two, have
 * separate timers.
 */
function createTypingKey({ channel_id, userId }: TypingSignal): string {
  return `${channel_id}/${userId}`;
}
