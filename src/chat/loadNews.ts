import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { chatMessageThunks } from './chatMessageCommands';
import type { ChannelType } from './records';

/** What was said in a conversation while there was no connection. */
export function loadNews(channelId: string, type: ChannelType, isAdmin?: boolean): Command {
  return (dispatch) => {
    // A failure was told, and the next connection makes up for it.
    dispatch(chatMessageThunks.loadMessages(channelId, type, false, isAdmin)).catch(passOver);
  };
}
