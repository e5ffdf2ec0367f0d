/*
 * Builds the plain actions by which messages, uploads, widgets and searches for options report to
 * the store; nothing is fetched or changed here. The commands in `chatMessageThunks` dispatch a
 * start action, wait for the server, then dispatch the matching success or failure.
 * `chatStateReducer` takes its action types from this object, so a changed field shows up there as
 * a type error.
 */
import { ACTION_TYPES } from '#/core/actionTypes';
import { pushedMessageActions } from './pushedMessageActions';
import type { Message, MessageOption, MessageWidget, PageLinks } from './records';

/**
 * Shared default for `goneIds`, so that the reducer can read its `size` without asking whether a
 * set was given.
 */
const NONE: ReadonlySet<string> = new Set();

export const chatMessageActions = {
  ...pushedMessageActions,

  loadMessagesStart: (channelId: string) => ({ type: ACTION_TYPES.LOAD_MESSAGES, channelId }),
  /** The messages come as the server lists them: newest first. `goneIds` are held ones that it no longer has. */
  loadMessagesSuccess: (
    messages: readonly Message[],
    channelId: string,
    pagination: PageLinks,
    goneIds: ReadonlySet<string> = NONE,
  ) => ({ type: ACTION_TYPES.LOAD_MESSAGES_SUCCESS, messages, channelId, pagination, goneIds }),
  loadMessagesFailure: (error: unknown, channelId: string) => ({
    type: ACTION_TYPES.LOAD_MESSAGES_FAIL,
    error,
    channelId,
  }),
  // The single message is wrapped in a list because the reducer merges it with `mergePage`, just
  // as it does a whole page.
  loadOneMessageSuccess: (message: Message, channelId: string) => ({
    type: ACTION_TYPES.CHAT_LOAD_ONE_MESSAGE_SUCCESS,
    messages: [message],
    channelId,
  }),
  loadAttachmentStart: () => ({ type: ACTION_TYPES.CHAT_LOAD_ATTACHMENT_START }),
  loadAttachmentSuccess: () => ({ type: ACTION_TYPES.CHAT_LOAD_ATTACHMENT_SUCCESS }),
  loadAttachmentFail: () => ({ type: ACTION_TYPES.CHAT_LOAD_ATTACHMENT_FAIL }),
  updateWidgetSuccess: (channelId: string, messageId: string, widgetResponse: MessageWidget) => ({
    type: ACTION_TYPES.UPDATE_WIDGET_SUCCESS,
    channelId,
    messageId,
    widgetResponse,
  }),
  loadApiMetaResultsStart: () => ({ type: ACTION_TYPES.META_RESULTS_START }),
  // A search without a result list counts as one that found nothing: the store then holds an empty
  // list, whereas clearing puts null there.
  addApiMetaResults: (results: readonly MessageOption[] = []) => ({
    type: ACTION_TYPES.META_RESULTS_ADD,
    results,
  }),
  clarApiMetaResults: () => ({ type: ACTION_TYPES.META_RESULTS_CLEAR }),
  /** Puts a text into the chat's input before the person writes. */
  addDefaultMessage: (message = '') => ({
    type: ACTION_TYPES.CHAT_ADD_DEFAULT_MESSAGE,
    message,
  }),
  imageLoaded: (imgSrc: string) => ({ type: ACTION_TYPES.CHAT_IMAGE_LOADED, imgSrc }),
};
