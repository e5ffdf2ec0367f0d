import { selectEntity } from '#/core/entities/entitySelectors';
import type { RootState } from '#/core/store/rootState';
import { getDirectChannelWithUser } from '../channelSelectors';
import type { ChannelLoad } from '../chatState';
import { CHANNEL_TYPES, type Channel, type ChannelType } from '../records';
import type { RoomPlace } from './roomProps';

/** The conversation of a room, once its record is there. A mere newest message doesn't make one. */
export function selectRoomChannel(state: RootState, place: RoomPlace): Channel | undefined {
  const { channelId, supportChannelStart, withUserId } = place;
  if (withUserId) return getDirectChannelWithUser(state, withUserId);
  const id = channelId || (supportChannelStart && state.tellwyn.selectedSupportChannel);
  const channel = id ? selectEntity(state, 'channels', id) : undefined;
  return channel?.id ? channel : undefined;
}

/** Counts and dates change with each message; the room draws none of them. */
export function isSameConversation(one: Channel | undefined, other: Channel | undefined): boolean {
  return (
    one === other ||
    (one?.id === other?.id &&
      one?.type === other?.type &&
      one?.name === other?.name &&
      String(one?.participants) === String(other?.participants))
  );
}

export function getChannelType(
  { channelId, withUserId }: RoomPlace,
  channel: Channel | undefined,
): ChannelType {
  if (channel?.type) return channel.type;
  if (withUserId) return CHANNEL_TYPES.DIRECT_CHANNEL;
  return channelId ? CHANNEL_TYPES.SCOPED_CHANNEL : CHANNEL_TYPES.SUPPORT_CHANNEL;
}

const NOT_LOADED: ChannelLoad = {};

/** How far opening the conversation has come. */
export function selectChannelLoad(
  { chatState, tellwyn }: RootState,
  { channelId = '', withUserId }: RoomPlace,
  type: ChannelType,
): ChannelLoad {
  if (type === CHANNEL_TYPES.SUPPORT_CHANNEL) return tellwyn.supportChannelState;
  const load = withUserId
    ? chatState.directChannelState[withUserId]
    : chatState.scopedChannelState[channelId];
  return load ?? NOT_LOADED;
}
