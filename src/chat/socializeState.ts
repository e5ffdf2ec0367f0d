import { tableReducer } from '#/core/store/tableReducer';
import type { channelActions } from './channelActions';
import type { ListedChannelType, PageLinks } from './records';

interface ListStatus {
  readonly error: unknown;
  readonly isLoading: boolean;
  readonly isLoadingDone: boolean;
}

/** The lists of conversations, what is unread in them, and the feedback that is being sent. */
export interface SocializeState {
  readonly channelsStatus: Readonly<Record<ListedChannelType, ListStatus>>;
  readonly feedbackIsSending: boolean;
  readonly feedbackSendError: unknown;
  readonly pagination: Readonly<Record<ListedChannelType, PageLinks>>;
  readonly selectedConversationWithUser: number | null;
  /** Null until the server has told. */
  readonly unreadCountDirect: number | null;
  readonly unreadCountScoped: number | null;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly socialize: SocializeState;
  }
}

const IDLE: ListStatus = { error: null, isLoading: false, isLoadingDone: false };

const INITIAL: SocializeState = {
  channelsStatus: { direct: IDLE, scoped: IDLE },
  feedbackIsSending: false,
  feedbackSendError: null,
  pagination: { direct: {}, scoped: {} },
  selectedConversationWithUser: null,
  unreadCountDirect: null,
  unreadCountScoped: null,
};

export const socializeReducer = tableReducer<SocializeState, typeof channelActions>(INITIAL, {
  GET_CHANNELS_START: (state, { channelType }) => {
    state.channelsStatus[channelType].isLoading = true;
    state.channelsStatus[channelType].isLoadingDone = false;
  },
  GET_CHANNELS_SUCCESS: (state, { channelType, pagination, reset }) => {
    if (reset) {
      state.channelsStatus = { direct: IDLE, scoped: IDLE };
      state.pagination = { direct: {}, scoped: {} };
    }
    state.channelsStatus[channelType] = { error: null, isLoading: false, isLoadingDone: true };
    state.pagination[channelType] = pagination;
  },
  GET_CHANNELS_FAIL: (state, { channelType, error }) => {
    state.channelsStatus[channelType] = { error, isLoading: false, isLoadingDone: true };
  },
  UPDATE_UNREAD_COUNT_DIRECT_CHANNELS: (state, { count }) => {
    state.unreadCountDirect = count;
  },
  UPDATE_UNREAD_COUNT_SCOPED_CHANNELS: (state, { count }) => {
    state.unreadCountScoped = count;
  },
  USER_SEND_FEEDBACK_START: (state) => {
    state.feedbackIsSending = true;
    state.feedbackSendError = null;
  },
  USER_SEND_FEEDBACK_SUCCESS: (state) => {
    state.feedbackIsSending = false;
    state.feedbackSendError = null;
  },
  USER_SEND_FEEDBACK_FAIL: (state, { error }) => {
    state.feedbackIsSending = false;
    state.feedbackSendError = error ?? null;
  },
});
