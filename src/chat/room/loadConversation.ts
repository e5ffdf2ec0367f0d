import { supportChannelActions } from '#/agent/supportChannelActions';
import { supportChannelThunks } from '#/agent/supportChannelCommands';
import type { Command } from '#/core/store/command';
import { channelThunks } from '../channelCommands';
import { chatMessageThunks } from '../chatMessageCommands';
import { CHANNEL_TYPES, type Channel, type ChannelType } from '../records';
import type { RoomPlace } from './roomProps';
import { selectRoomChannel } from './roomSelectors';

/** Finds or begins the conversation of a room, and loads its newest messages. The room tells of a failure itself. */
export function loadConversation(place: RoomPlace, type: ChannelType): Command<Promise<void>> {
  return async (dispatch, getState) => {
    const isAdmin = Boolean(place.isChannelAdmin && !place.withUserId);
    const loadMessages = (id: string) =>
      dispatch(chatMessageThunks.loadMessages(id, type, false, isAdmin, true));

    const known = selectRoomChannel(getState(), place);
    if (known && !place.supportChannelStart) {
      await Promise.all([dispatch(openChannel(place, type)), loadMessages(known.id)]);
      return;
    }
    const channel = await dispatch(openChannel(place, type));
    if (channel !== 'dropped') await loadMessages(channel.id);
  };
}

function openChannel(place: RoomPlace, type: ChannelType): Command<Promise<Channel | 'dropped'>> {
  const { channelId, supportChannelStart, withUserId } = place;
  return async (dispatch) => {
    if (supportChannelStart) {
      const { shouldStartWithQrParams, supportChannelIntent } = place;
      return dispatch(
        supportChannelThunks.loadSupportChannel(
          supportChannelIntent,
          shouldStartWithQrParams,
          true,
        ),
      );
    }
    if (withUserId) return dispatch(channelThunks.loadDirectChannelForUserId(withUserId));
    if (!channelId)
      throw new Error('A ChatRoom needs withUserId, channelId or supportChannelStart.');

    // The agent's channels are read like those of cases.
    const isAgents = type === CHANNEL_TYPES.SUPPORT_CHANNEL;
    const readAs = isAgents ? CHANNEL_TYPES.SCOPED_CHANNEL : type;
    const isInTheMaking = Boolean(place.isApprovalConversation || place.isCaseMgmt);
    const channel = await dispatch(
      channelThunks.loadChannel(channelId, readAs, isInTheMaking, place.isChannelAdmin, true),
    );
    if (channel !== 'dropped' && channel.type === CHANNEL_TYPES.SUPPORT_CHANNEL)
      dispatch(supportChannelActions.selectSupportChannel(channel.id));
    return channel;
  };
}
