import { createSelector } from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';
import { selectEntityList } from '#/core/entities/entitySelectors';
import type { RootState } from '#/core/store/rootState';
import { getCurrentUserId } from '#/core/users/currentUser';
import type { ChannelsFilterState } from './channelsFilterState';
import { CHANNEL_TYPES, TASK_CHANNEL_CONTEXT, type Channel, type ChannelType } from './records';

type Channels = readonly Channel[];

/** The ticked choice of a filter above the list. */
export function getChosenOption(sections: ChannelsFilterState, filterKey: string) {
  const filters = sections.flatMap((section) => section.filters);
  return filters.find(({ key }) => key === filterKey)?.options.find(({ checked }) => checked);
}

/** In the chosen order. The list stays the same while nothing in it changes, whatever is said elsewhere. */
const createListSelector = (isListed: (channel: Channel, userId: number | null) => boolean) =>
  createSelector(
    [
      (state: RootState) => selectEntityList(state, 'channels'),
      (state: RootState) => getChosenOption(state.channelsFilter, 'sort')?.value,
      getCurrentUserId,
    ],
    (channels, order, userId): Channels => {
      const listed = channels.filter((channel) => isListed(channel, userId));
      return order ? sortChannels(listed, String(order)) : listed;
    },
    { memoizeOptions: { resultEqualityCheck: shallowEqual } },
  );

const getDirectChannels = createListSelector(isDirectOfTwo);
const getHelpRequests = createListSelector(isHelpRequest);

/** The conversations that the list of this kind shows. */
export function getChannelsOfType(state: RootState, channelType: ChannelType): Channels {
  return channelType === CHANNEL_TYPES.DIRECT_CHANNEL
    ? getDirectChannels(state)
    : getHelpRequests(state);
}

/** The conversation of the signed-in person with this one, if it is known. */
export function getDirectChannelWithUser(
  state: RootState,
  userId: number | null | undefined,
): Channel | undefined {
  if (!userId) return undefined;
  return getChannelsOfType(state, CHANNEL_TYPES.DIRECT_CHANNEL).find(({ participants }) =>
    participants?.includes(userId),
  );
}

export function countUnread({ message_count = 0, read_message_count = 0 }: Channel): number {
  return Math.max(0, message_count - read_message_count);
}

function isDirectOfTwo({ participants, type }: Channel): boolean {
  return type === CHANNEL_TYPES.DIRECT_CHANNEL && participants?.length === 2;
}

/** Some cases are listed only for those who look after them. */
function isHelpRequest(channel: Channel, userId: number | null): boolean {
  const { admin_participants: keepers, app_model_context: context, type } = channel;
  if (context === TASK_CHANNEL_CONTEXT && keepers) return keepers.includes(Number(userId));
  return type === CHANNEL_TYPES.SCOPED_CHANNEL;
}

/** By the time of the newest message; with a leading "-" the newest come first. */
function sortChannels(channels: Channels, order: string): Channels {
  const sorted = channels
    .map((channel) => ({ channel, time: Date.parse(channel.last_message_date ?? '') || 0 }))
    .sort((one, other) => one.time - other.time)
    .map(({ channel }) => channel);
  return order.startsWith('-') ? sorted.reverse() : sorted;
}
