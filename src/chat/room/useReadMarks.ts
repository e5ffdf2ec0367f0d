import { throttle } from 'es-toolkit/function';
import { useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { chatFrameThunks, type ConversationTarget } from '../chatFrameCommands';

const PAUSE = 250;
/** From here on a conversation is in sight beside its list. */
const WIDE_PAGE = 1024;

interface ReadMarkOptions {
  readonly target: ConversationTarget | undefined;
  /** Id of the newest message: each new one is read as it comes. */
  readonly newestId: string | undefined;
  readonly isConnected: boolean;
  readonly isInSight: boolean;
}

/** Tells the server what has been seen. Gives the function that tells it once more. */
export function useReadMarks({ target, newestId, isConnected, isInSight }: ReadMarkOptions) {
  const dispatch = useAppDispatch();
  const send = useMemo(
    () =>
      throttle((seen: ConversationTarget) => void dispatch(chatFrameThunks.markRead(seen)), PAUSE),
    [dispatch],
  );
  const markedId = useRef<string>(undefined);
  const mark = () => {
    // What comes into a window that nobody sees is still news in the others.
    if (!target || !isConnected || document.hidden) return;
    if (!isInSight && window.innerWidth < WIDE_PAGE) return;
    markedId.current = newestId;
    send(target);
  };
  const markNews = useEffectEvent(mark);
  const markMissed = useEffectEvent(() => {
    if (markedId.current !== newestId) mark();
  });
  const channelId = target?.channelId;
  useEffect(() => markNews(), [channelId, isConnected, newestId]);
  // On a narrow page it may have stood beside its list before somebody chose it.
  useEffect(() => markMissed(), [isInSight]);
  useEffect(() => {
    const markSeen = () => markMissed();
    document.addEventListener('visibilitychange', markSeen);
    return () => document.removeEventListener('visibilitychange', markSeen);
  }, []);
  useEffect(() => () => send.flush(), [send]);
  return mark;
}
