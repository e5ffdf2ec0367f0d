import { ACTION_TYPES } from '#/core/actionTypes';
import type { SectionChoices } from '#/core/store/filterSections';
import type { Channel, ListedChannelType, PageLinks } from './records';

export const channelActions = {
  getChannelsStart: (channelType: ListedChannelType) => ({
    type: ACTION_TYPES.GET_CHANNELS_START,
    channelType,
  }),
  /** With `reset`, exactly these channels are left of all. */
  getChannelsSuccess: (
    channels: readonly Channel[],
    pagination: PageLinks,
    channelType: ListedChannelType,
    reset: boolean,
  ) => ({ type: ACTION_TYPES.GET_CHANNELS_SUCCESS, channels, pagination, channelType, reset }),
  getChannelsFail: (error: unknown, channelType: ListedChannelType) => ({
    type: ACTION_TYPES.GET_CHANNELS_FAIL,
    error,
    channelType,
  }),
  getDirectChannelForUserIdStart: (userID: number) => ({
    type: ACTION_TYPES.GET_DIRECT_CHANNEL_FOR_USER_START,
    userID,
  }),
  getDirectChannelForUserIdSuccess: (
    directChannel: Channel,
    channelID: string,
    userID: number,
  ) => ({
    type: ACTION_TYPES.GET_DIRECT_CHANNEL_FOR_USER_SUCCESS,
    directChannel,
    channelID,
    userID,
  }),
  getDirectChannelForUserIdFail: (errorMsg: string, userID: number) => ({
    type: ACTION_TYPES.GET_DIRECT_CHANNEL_FOR_USER_FAIL,
    errorMsg,
    userID,
  }),
  loadChannelStart: (channelID: string) => ({
    type: ACTION_TYPES.LOAD_CHANNEL_START,
    channelID,
  }),
  /** Without an id only the record is stored, as after a push. */
  loadChannelSuccess: (channel: Channel, channelID?: string) => ({
    type: ACTION_TYPES.LOAD_CHANNEL_SUCCESS,
    channel,
    channelID,
  }),
  loadChannelFail: (errorMsg: string, channelID: string) => ({
    type: ACTION_TYPES.LOAD_CHANNEL_FAIL,
    errorMsg,
    channelID,
  }),
  updateAutomationTaskTypeCard: (channel: Channel, channelID?: string) => ({
    type: ACTION_TYPES.UPDATE_AUTOMATION_TASK_TYPE_CARD_FROM_CHANNEL,
    channel,
    channelID,
  }),
  /** What the filter above the list reports. */
  updateChannelsFilter: (channelsFilters: SectionChoices) => ({
    type: ACTION_TYPES.CHANNELS_FILTER_UPDATE,
    channelsFilters,
  }),
  /** With `reset`, order and time start over too. */
  updateChannelTypeFilter: (channelType: ListedChannelType, reset = false) => ({
    type: ACTION_TYPES.CHANNELS_FILTER_UPDATE_TYPE,
    channelType,
    reset,
  }),
  updateUnreadCountScopedChannels: (count: number) => ({
    type: ACTION_TYPES.UPDATE_UNREAD_COUNT_SCOPED_CHANNELS,
    count,
  }),
  updateUnreadCountDirectChannels: (count: number) => ({
    type: ACTION_TYPES.UPDATE_UNREAD_COUNT_DIRECT_CHANNELS,
    count,
  }),
  sendFeedbackStart: () => ({ type: ACTION_TYPES.USER_SEND_FEEDBACK_START }),
  sendFeedbackSuccess: () => ({ type: ACTION_TYPES.USER_SEND_FEEDBACK_SUCCESS }),
  sendFeedbackFail: (error: unknown) => ({ type: ACTION_TYPES.USER_SEND_FEEDBACK_FAIL, error }),
  deleteChannels: () => ({ type: ACTION_TYPES.DELETE_CHANNELS }),
};
