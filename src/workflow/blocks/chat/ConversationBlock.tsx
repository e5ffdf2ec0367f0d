/*
 * Draws a conversation that is written out in the block's own attributes: messages and users go
 * unchanged to the scripted conversation inside the frame.
 */
import { BlockFrame } from '../BlockFrame';
import type { BlockProps } from '../createBlock';
import type { conversationDefinition } from './chatDefinitions';
import { ScriptedConversation } from './ScriptedConversation';

export function ConversationBlock({ messages, users }: BlockProps<typeof conversationDefinition>) {
  return (
    <BlockFrame className="blocks-justify">
      <ScriptedConversation messages={messages} users={users} />
    </BlockFrame>
  );
}
