/*
 * Shows the block's messages as speech of the agent, one bubble for each in their given order,
 * passing on just their text.
 */
import { AgentSpeech } from '#/agent/speech/AgentSpeech';
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import type { tellwynDefinition } from './chatDefinitions';

/** The virtual agent speaks. */
export function TellwynBlock({ messages }: BlockProps<typeof tellwynDefinition>) {
  return (
    <BlockFrame>
      <AgentSpeech bubbles={messages.map(({ text }) => text)} />
    </BlockFrame>
  );
}
