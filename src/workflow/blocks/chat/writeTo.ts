import { channelThunks } from '#/chat/channelCommands';
import { chatFrameThunks } from '#/chat/chatFrameCommands';
import type { Command } from '#/core/store/command';

/** Sends somebody a message in their conversation with the signed-in person, which begins now if there was none. */
export function writeTo(userId: number, message: string): Command<Promise<void>> {
  return async (dispatch) => {
    const channel = await dispatch(channelThunks.loadDirectChannelForUserId(userId));
    if (channel === 'dropped') return;
    const place = { channelId: channel.id, channelType: 'direct' } as const;
    dispatch(chatFrameThunks.sendMessage(place, { message }));
  };
}
