import { useState } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { chatMessageThunks } from '../chatMessageCommands';
import type { ChannelType } from '../records';

/** The way back in a conversation, one page after the other. */
export function useOlderMessages(
  channelId: string | undefined,
  type: ChannelType,
  isAdmin: boolean,
) {
  const dispatch = useAppDispatch();
  const links = useAppSelector(({ chatState }) => chatState.pagination[channelId ?? '']);
  const [status, setStatus] = useState<'idle' | 'loading' | 'failed'>('idle');

  const load = () => {
    if (!channelId) return;
    setStatus('loading');
    dispatch(chatMessageThunks.loadMessages(channelId, type, true, isAdmin)).then(
      () => setStatus('idle'),
      () => setStatus('failed'),
    );
  };
  return {
    /** Something of the conversation has been loaded. */
    isKnown: links !== undefined,
    /** The first message of all is there. */
    isComplete: links?.next === null,
    status,
    load,
    /** Absent while there is nothing to load, or the next page is on its way. */
    onTopReached: links?.next && status === 'idle' ? load : undefined,
  };
}
