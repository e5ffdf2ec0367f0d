import type { ComponentType } from 'react';
import type { Command } from '#/core/store/command';

/** The talk with the virtual agent, for the window in which it takes place. */
export interface AgentConversation {
  /** Opens the window: `appUI.isTellwynOpened` becomes true. */
  readonly enter: () => Command;
  /** Leaves the talk, goes to the target at once if there is one, and then closes the window in any case. */
  readonly exit: (target?: string) => Command;
  readonly Room: ComponentType<{ readonly onClose: () => void }>;
}

/** "Get Help" stands in the menu once there is a conversation behind it. */
export const AGENT_CONVERSATION: AgentConversation | undefined = undefined;
