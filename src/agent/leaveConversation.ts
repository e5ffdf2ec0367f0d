import type { Effect } from '#/core/store/effect';
import { isSessionEnd } from '#/core/store/sessionEnd';
import { supportChannelActions } from './supportChannelActions';

/** The agent's state outlives a sign-out, but the next person begins a conversation of their own. */
export const leaveConversation: Effect = (startListening) => {
  startListening({
    predicate: isSessionEnd,
    effect: (_action, { dispatch }) => {
      dispatch(supportChannelActions.closeSupportChannel());
    },
  });
};
