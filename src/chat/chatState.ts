import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';
import type { Message } from './records';

interface ChannelLoad {
  readonly isLoadingChannel?: boolean;
  readonly isLoadedChannel?: boolean;
  readonly errorMsg?: string | null;
}

/** What is said in each conversation. */
export interface ChatState {
  /** What the last search for options of an answer found. */
  readonly apiMetaResults: readonly UnknownRecord[] | null;
  /** Put into the empty chat input. */
  readonly defaultMessage: string;
  /** By the id of the other person. */
  readonly directChannelState: Readonly<Record<string, ChannelLoad>>;
  readonly errorMessage: string;
  readonly isLoadingAttachment: boolean;
  readonly isLoadingOptions: boolean;
  /** By address. */
  readonly loadedImages: Readonly<Record<string, boolean>>;
  /** By channel, oldest first, each once. */
  readonly messages: Readonly<Record<string, readonly Message[]>>;
  /** By channel: `next` leads to older messages, `prev` to newer ones. */
  readonly pagination: Readonly<
    Record<string, { readonly next?: string | null; readonly prev?: string | null }>
  >;
  readonly scopedChannelState: Readonly<Record<string, ChannelLoad>>;
  /** By channel: who is typing now. */
  readonly userTyping: Readonly<Record<string, readonly number[]>>;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly chatState: ChatState;
  }
}

const INITIAL: ChatState = {
  apiMetaResults: null,
  defaultMessage: '',
  directChannelState: {},
  errorMessage: '',
  isLoadingAttachment: false,
  isLoadingOptions: false,
  loadedImages: {},
  messages: {},
  pagination: {},
  scopedChannelState: {},
  userTyping: {},
};

export const chatStateReducer = tableReducer<ChatState>(INITIAL, {});
