/*
 * Starts loading the direct channel as soon as there is a userId, so that it may be there by the
 * time a text is sent. The early load and the sender both go through openChannel, which keeps the
 * running request in a ref.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { channelThunks } from '#/chat/channelCommands';
import { chatFrameThunks } from '#/chat/chatFrameCommands';
import type { Channel } from '#/chat/records';
import { useAppDispatch } from '#/core/store/hooks';

/** Opens the conversation with somebody while they are written to. Gives what sends the text, and tells whether it has gone. */
export function useDirectChat(userId: number | null): (text: string) => Promise<boolean> {
  const dispatch = useAppDispatch();
  const opened = useRef<{ userId: number; channel: Promise<Channel> }>(undefined);
  const openChannel = (id: number): Promise<Channel> => {
    if (opened.current?.userId !== id) {
      const channel = dispatch(channelThunks.loadDirectChannelForUserId(id));
      // The promise is kept rather than its result, so a text sent during the load waits for the
      // same request. A late failure for user 5 doesn't clear the request for user 6, because the
      // promises are compared first.
      opened.current = { userId: id, channel };
      channel.catch(() => {
        // The next try asks again.
        if (opened.current?.channel === channel) opened.current = undefined;
      });
    }
    return opened.current.channel;
  };
  // A failure of the early load stays silent here. Sending asks again and answers false if that
  // fails too.
  const prepare = useEffectEvent((id: number) => void openChannel(id).catch(() => undefined));
  useEffect(() => {
    if (userId !== null) prepare(userId);
  }, [userId]);

  return async (text) => {
    if (userId === null) return false;
    try {
      const { id: channelId } = await openChannel(userId);
      dispatch(
        chatFrameThunks.sendMessage({ channelId, channelType: 'direct' }, { message: text }),
      );
      return true;
    } catch {
      return false;
    }
  };
}
