import { supportChannelActions } from '#/agent/supportChannelActions';
import type { FrameActions } from '#/backend/socket/frameHandlers';
import { channelActions } from '#/chat/channelActions';
import { pushedMessageActions } from '#/chat/pushedMessageActions';
import { ACTION_TYPES } from '#/core/actionTypes';
import { desktopShellActions } from '#/core/appUI/desktopShellActions';
import { cardActions } from '#/feed/cardActions';

/** How pushed records, and news of deleted ones, reach the store. */
export const frameActions: FrameActions = {
  received: {
    'chat.Message': (message) => [pushedMessageActions.chatMessageReceived(message)],
    'chat.Channel': (channel) => [channelActions.loadChannelSuccess(channel)],
    'chat.ChannelReadCount': (channel) => [
      channelActions.loadChannelSuccess(channel),
      channelActions.updateAutomationTaskTypeCard(channel),
    ],
    'rte.Typing': (signal) => [pushedMessageActions.registerUserTyping(signal)],
    'cardfeed.QvrCard': (card) => [cardActions.cardUpdate(card)],
    'task.Task': (task) => [{ type: ACTION_TYPES.CASE_TASK_UPDATE, task }],
    // The agent's window drops its conversation now, and starts a new one when it has left.
    'tellwyn.GoToChannel': () => [supportChannelActions.restartSupportChannel()],
    'notification.desktop': (notification) => [
      desktopShellActions.desktopNotification(notification),
    ],
    'delete.chat.Message': ({ channel_id, eid }) => [
      pushedMessageActions.deleteChatMessage(channel_id, eid),
    ],
    'delete.chat.Channel': ({ id }) => [pushedMessageActions.deleteChaChannel(id)],
  },
  typingEnded: pushedMessageActions.deRegisterUserTyping,
  supportChannelLeft: supportChannelActions.supportChannelStart,
};
