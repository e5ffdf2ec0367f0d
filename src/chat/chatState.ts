/*
 * Holds the messages of each conversation along with what is loading, who is typing and which
 * options a search found. Handlers work in one of two ways: small changes are written into the
 * Immer draft, while changes to message lists go through `changeMessages`, which returns a new
 * plain state. A handler must not mix the two, because Immer refuses a returned state once the
 * draft was modified. `deletedIds` outlives the lists, so that a page fetched before a deletion
 * can be checked against it when it arrives.
 */
import { original, type Draft } from '@reduxjs/toolkit';
import { tableReducer } from '#/core/store/tableReducer';
import type { channelActions } from './channelActions';
import type { chatMessageActions } from './chatMessageActions';
import { mergePage, putMessage } from './messageLists';
import type { Message, MessageOption, PageLinks } from './records';

/**
 * A channel has no entry until its first load is reported. Starting again keeps the other fields,
 * so a loaded channel stays marked as loaded while it is renewed, and an earlier `errorMsg` stands
 * until the load ends.
 */
export interface ChannelLoad {
  readonly isLoadingChannel?: boolean;
  readonly isLoadedChannel?: boolean;
  readonly errorMsg?: string | null;
}

/** What is said in each conversation. */
export interface ChatState {
  /** What the last search for options of an answer found. */
  readonly apiMetaResults: readonly MessageOption[] | null;
  /** Put into the empty chat input. */
  readonly defaultMessage: string;
  /** Messages and conversations that were deleted since the page loaded, the last at the end. */
  readonly deletedIds: readonly string[];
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
  readonly pagination: Readonly<Record<string, PageLinks>>;
  /**
   * By the id of the channel.
   */
  readonly scopedChannelState: Readonly<Record<string, ChannelLoad>>;
  /** By channel: who is typing now. */
  readonly userTyping: Readonly<Record<string, readonly number[]>>;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly chatState: ChatState;
  }
}

type Messages = readonly Message[];

const INITIAL: ChatState = {
  apiMetaResults: null,
  defaultMessage: '',
  deletedIds: [],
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

/**
 * One object is shared by all loaded channels. Handlers put another object in its place and don't
 * write into it.
 */
const LOADED: ChannelLoad = { isLoadedChannel: true, isLoadingChannel: false, errorMsg: null };

export const chatStateReducer = tableReducer<
  ChatState,
  typeof channelActions | typeof chatMessageActions
>(INITIAL, {
  LOAD_MESSAGES_SUCCESS: (state, { channelId, messages, pagination, goneIds }) => {
    // Gone messages are taken out before the merge. With a, b, c held, b gone and a page of d, c,
    // `mergePage` gets a, c and the page. If none are gone, it gets the held list itself.
    const next = changeMessages(state, channelId, (held = []) =>
      mergePage(goneIds.size ? held.filter(({ id }) => !goneIds.has(id)) : held, messages),
    );
    // The links are replaced even when the list stayed the same, since a page without news can
    // still move the way to older messages.
    return { ...next, pagination: { ...next.pagination, [channelId]: pagination } };
  },
  CHAT_LOAD_ONE_MESSAGE_SUCCESS: (state, { channelId, messages }) =>
    changeMessages(state, channelId, (held) => mergePage(held, messages)),
  CHAT_MESSAGE_RECEIVED: (state, { message }) => {
    // A message without a channel changes no list. `readOriginal` then supplies a plain state, so
    // that both branches can be spread below.
    const next = message.channel
      ? changeMessages(state, message.channel, (held) => putMessage(held, message))
      : readOriginal(state);
    // Any message that arrives, in whichever conversation, ends the current search for options.
    return next.apiMetaResults ? { ...next, apiMetaResults: null } : next;
  },
  DELETE_CHAT_MESSAGE: (state, { channelId, messageEid }) => {
    // If the message isn't held, the same list goes back and `changeMessages` leaves the state
    // alone; `filter` would always make a new one.
    const next = changeMessages(state, channelId, (held) =>
      held?.some(({ id }) => id === messageEid) ? held.filter(({ id }) => id !== messageEid) : held,
    );
    // The id is noted even if the message was not held: `loadHistory` compares the state before
    // and after its request, and a page still on its way may contain it.
    return { ...next, deletedIds: [...next.deletedIds, messageEid] };
  },
  // In a conversation that isn't loaded, `held` is undefined and so is the result, which
  // `changeMessages` takes as no change.
  UPDATE_WIDGET_SUCCESS: (state, { channelId, messageId, widgetResponse }) =>
    changeMessages(state, channelId, (held) =>
      held?.map((message) =>
        message.id === messageId
          ? { ...message, metadata: { ...message.metadata, widget: widgetResponse } }
          : message,
      ),
    ),
  DELETE_CHAT_CHANNEL: (state, { channelId }) => {
    state.deletedIds.push(channelId);
    delete state.messages[channelId];
    // The links have to go with the messages: `loadMessages` takes their presence as the sign that
    // the conversation was loaded before.
    delete state.pagination[channelId];
  },

  REGISTER_USER_TYPING: (state, { message }) => {
    // The list is created at the first sign of typing. Repeated signs from the same person add
    // nothing, so each id stands in it once.
    const typing = (state.userTyping[message.channel_id] ??= []);
    if (!typing.includes(message.userId)) typing.push(message.userId);
  },
  DEREGISTER_USER_TYPING: (state, { message }) => {
    const typing = state.userTyping[message.channel_id];
    // Without this check `filter` would store a new list with the same content, and
    // `getTypingMessages` would build its entries anew.
    if (!typing?.includes(message.userId)) return;
    state.userTyping[message.channel_id] = typing.filter((userId) => userId !== message.userId);
  },

  GET_DIRECT_CHANNEL_FOR_USER_START: (state, { userID }) => {
    state.directChannelState[userID] = {
      ...state.directChannelState[userID],
      isLoadingChannel: true,
    };
  },
  GET_DIRECT_CHANNEL_FOR_USER_SUCCESS: (state, { userID }) => {
    state.directChannelState[userID] = LOADED;
  },
  GET_DIRECT_CHANNEL_FOR_USER_FAIL: (state, { errorMsg, userID }) => {
    state.directChannelState[userID] = {
      isLoadedChannel: false,
      isLoadingChannel: false,
      errorMsg,
    };
  },
  LOAD_CHANNEL_START: (state, { channelID }) => {
    state.scopedChannelState[channelID] = {
      ...state.scopedChannelState[channelID],
      isLoadingChannel: true,
    };
  },
  LOAD_CHANNEL_SUCCESS: (state, { channelID }) => {
    // Success may come without an id, and then there is no entry to mark.
    if (channelID) state.scopedChannelState[channelID] = LOADED;
  },
  LOAD_CHANNEL_FAIL: (state, { channelID, errorMsg }) => {
    state.scopedChannelState[channelID] = {
      isLoadedChannel: false,
      isLoadingChannel: false,
      errorMsg,
    };
  },

  CHAT_LOAD_ATTACHMENT_START: (state) => {
    state.isLoadingAttachment = true;
  },
  CHAT_LOAD_ATTACHMENT_SUCCESS: (state) => {
    state.isLoadingAttachment = false;
  },
  CHAT_LOAD_ATTACHMENT_FAIL: (state) => {
    state.isLoadingAttachment = false;
  },
  CHAT_IMAGE_LOADED: (state, { imgSrc }) => {
    state.loadedImages[imgSrc] = true;
  },

  META_RESULTS_START: (state) => {
    state.isLoadingOptions = true;
  },
  // Returns a new state built from the original, so nothing may be written into the draft here.
  META_RESULTS_ADD: (state, { results }) => ({
    ...readOriginal(state),
    apiMetaResults: results,
    isLoadingOptions: false,
  }),
  META_RESULTS_CLEAR: (state) => {
    // Null means that no search stands, unlike the empty list of a search that found nothing.
    state.apiMetaResults = null;
    state.isLoadingOptions = false;
  },

  CHAT_ADD_DEFAULT_MESSAGE: (state, { message }) => {
    state.defaultMessage = message;
  },
  // Whatever is sent, the prepared text is dropped; the content of the action isn't looked at.
  WS_SEND: (state) => {
    state.defaultMessage = '';
  },
});

/** Long conversations are changed as plain lists: a draft of them would be looked through entry by entry. */
function changeMessages(
  state: Draft<ChatState>,
  channelId: string,
  change: (held: Messages | undefined) => Messages | undefined,
): ChatState {
  const current = readOriginal(state);
  const held = current.messages[channelId];
  const next = change(held);
  // Returning the very same state tells subscribers that nothing changed. An undefined result
  // never removes a list; `DELETE_CHAT_CHANNEL` does that itself.
  if (!next || next === held) return current;
  // What is frozen isn't searched for drafts, message by message.
  Object.freeze(next);
  return { ...current, messages: { ...current.messages, [channelId]: next } };
}

/**
 * Gives the state as it was before the action. Anything the handler has already written into the
 * draft is missing from it and would be lost.
 */
function readOriginal(state: Draft<ChatState>): ChatState {
  return original(state) as ChatState;
}
