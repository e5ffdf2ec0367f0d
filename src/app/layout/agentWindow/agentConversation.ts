import type { ComponentType } from 'react';
import { supportChannelActions } from '#/agent/supportChannelActions';
import { lazyPage } from '#/core/routes/lazyPage';
import type { Command } from '#/core/store/command';

/** The talk with the virtual agent, for the window in which it takes place. */
export interface AgentConversation {
  /** Opens the window: `appUI.isTellwynOpened` becomes true. */
  readonly enter: () => Command;
  /** Leaves the talk, goes to the target at once if there is one, and then closes the window in any case. */
  readonly exit: (target?: string) => Command;
  readonly Room: ComponentType;
  /** Starts loading the talk for somebody who is about to open the window. */
  readonly preload?: () => void;
}

const AgentRoom = lazyPage(() => import('#/chat/agentWindow/AgentRoom'), 'AgentRoom');

export const AGENT_CONVERSATION: AgentConversation = {
  enter: () => (dispatch) => void dispatch(supportChannelActions.openSupportChannel()),
  exit: (target) => (dispatch) => {
    // They have come with the talk; where that failed to load, there is nothing to leave.
    import('#/agent/supportChannelCommands').then(
      ({ supportChannelThunks }) =>
        dispatch(supportChannelThunks.exitTellwynSupportChannel(target)),
      () => dispatch(supportChannelActions.closeSupportChannel()),
    );
  },
  Room: AgentRoom,
  preload: () => void AgentRoom.preload(),
};
