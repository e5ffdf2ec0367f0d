import { countUnread } from '#/chat/channelSelectors';
import type { Channel } from '#/chat/records';
import { selectEntityList } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { getCurrentUserId } from '#/core/users/currentUser';
import { caseActions } from '../caseActions';

/** Cases show what waits to be read for who works on them. The server tells it with the conversation alone. */
export function followConversation(channel: Channel): Command<void> {
  return (dispatch, getState) => {
    const task = selectEntityList(getState(), 'tasks').find((one) => one.channel === channel.id);
    const unread = countUnread(channel);
    if (!task || task.owner !== getCurrentUserId(getState())) return;
    if (task.owner_unread_message_count === unread) return;
    // Whether the team has news is told by newer records.
    const { is_feed_read: _told, ...known } = task;
    dispatch(caseActions.taskUpdate({ ...known, owner_unread_message_count: unread }));
  };
}
