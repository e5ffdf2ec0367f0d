import { entityRules } from '#/core/entities/entityRules';
import { EMPTY_TABLE, mergePage, mergeRecords, removeRecord } from '#/core/entities/entityTable';
import type { channelActions } from './channelActions';
import type { chatMessageActions } from './chatMessageActions';
import type { Channel } from './records';

export const channelRules = entityRules<Channel, typeof channelActions | typeof chatMessageActions>(
  {
    GET_CHANNELS_SUCCESS: (channels, { channels: loaded, reset }) =>
      mergePage(channels, loaded, reset),
    GET_DIRECT_CHANNEL_FOR_USER_SUCCESS: (channels, { directChannel }) =>
      mergeRecords(channels, directChannel),
    LOAD_CHANNEL_SUCCESS: (channels, { channel }) => mergeRecords(channels, channel),
    UPDATE_CHANNEL_READ_COUNT: (channels, { channel }: { readonly channel: Channel }) =>
      mergeRecords(channels, channel),
    DELETE_CHANNELS: () => EMPTY_TABLE,
    DELETE_CHAT_CHANNEL: (channels, { channelId }) => removeRecord(channels, channelId),

    /** A conversation that isn't loaded yet is noted with its message alone; its load adds the rest. */
    CHAT_MESSAGE_RECEIVED: (channels, { message }) =>
      channels.entities[message.channel]?.last_message?.id === message.id
        ? channels
        : mergeRecords(channels, { id: message.channel, last_message: message }),
  },
);
