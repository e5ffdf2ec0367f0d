/*
 * Turns the body of a pushed frame into the store actions that record it, looked up by the frame's
 * kind. One frame may lead to several actions, which is why each entry gives back a list. A kind
 * without an entry puts no record into the store from here. Typing signals have their own pair of
 * creators, because a signal both begins and ends.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { ACTION_TYPES } from '#/core/actionTypes';
import { desktopShellActions } from '#/core/appUI/desktopShellActions';
import type { FrameBodies, TypingSignal } from './frameHandlers';

/**
 * Ties each function's parameter to the body of its own kind, so a mismatched entry does not
 * compile.
 */
type FrameActions = {
  readonly [Kind in keyof FrameBodies]?: (body: FrameBodies[Kind]) => readonly UnknownAction[];
};

/** How pushed records, and news of deleted ones, reach the store: without a feature's help. */
export const frameActions: FrameActions = {
  'chat.Message': (message) => [{ type: ACTION_TYPES.CHAT_MESSAGE_RECEIVED, message }],
  'chat.Channel': (channel) => [{ type: ACTION_TYPES.LOAD_CHANNEL_SUCCESS, channel }],
  'chat.ChannelReadCount': (channel) => [
    { type: ACTION_TYPES.LOAD_CHANNEL_SUCCESS, channel },
    { type: ACTION_TYPES.UPDATE_AUTOMATION_TASK_TYPE_CARD_FROM_CHANNEL, channel },
  ],
  'cardfeed.QvrCard': (card) => [{ type: ACTION_TYPES.SINGLE_CARD_UPDATE, card }],
  'task.Task': (task) => [{ type: ACTION_TYPES.CASE_TASK_UPDATE, task }],
  'notification.desktop': (payload) => [desktopShellActions.desktopNotification(payload)],
  'delete.chat.Message': ({ channel_id: channelId, eid: messageEid }) => [
    { type: ACTION_TYPES.DELETE_CHAT_MESSAGE, channelId, messageEid },
  ],
  'delete.chat.Channel': ({ id: channelId }) => [
    { type: ACTION_TYPES.DELETE_CHAT_CHANNEL, channelId },
  ],
};

/**
 * Both carry the whole signal, so channel and person stay known when it ends.
 */
export const typingActions = {
  register: (message: TypingSignal) => ({ type: ACTION_TYPES.REGISTER_USER_TYPING, message }),
  deRegister: (message: TypingSignal) => ({ type: ACTION_TYPES.DEREGISTER_USER_TYPING, message }),
};
