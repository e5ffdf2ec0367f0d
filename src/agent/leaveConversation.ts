import { ACTION_TYPES } from '#/core/actionTypes';
import type { Effect } from '#/core/store/effect';
import { supportChannelActions } from './supportChannelActions';

/** The agent's state outlives a sign-out, but the next person begins a conversation of their own. */
export const leaveConversation: Effect = (startListening) => {
  startListening({
    type: ACTION_TYPES.USER_LOGOUT,
    effect: (_action, { dispatch }) => {
      dispatch(supportChannelActions.closeSupportChannel());
    },
  });
};
