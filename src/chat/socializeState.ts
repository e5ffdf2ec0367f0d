import { tableReducer } from '#/core/store/tableReducer';

/** The two kinds of conversation that people list. */
type ListedType = 'direct' | 'scoped';

interface ListStatus {
  readonly error: unknown;
  readonly isLoading: boolean;
  readonly isLoadingDone: boolean;
}

interface PageLinks {
  readonly next?: string | null;
  readonly prev?: string | null;
}

/** The lists of conversations, what is unread in them, and the feedback that is being sent. */
export interface SocializeState {
  readonly channelsStatus: Readonly<Record<ListedType, ListStatus>>;
  readonly feedbackIsSending: boolean;
  readonly feedbackSendError: unknown;
  readonly pagination: Readonly<Record<ListedType, PageLinks>>;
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

export const socializeReducer = tableReducer<SocializeState>(INITIAL, {
  UPDATE_UNREAD_COUNT_DIRECT_CHANNELS: (state, { count }: { count: number }) => {
    state.unreadCountDirect = count;
  },
  UPDATE_UNREAD_COUNT_SCOPED_CHANNELS: (state, { count }: { count: number }) => {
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
  USER_SEND_FEEDBACK_FAIL: (state, { error }: { error?: unknown }) => {
    state.feedbackIsSending = false;
    state.feedbackSendError = error ?? null;
  },
});
