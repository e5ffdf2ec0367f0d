import { createBlock } from '../createBlock';
import { BeginChatBlock } from './BeginChatBlock';
import { beginChatDefinition, conversationDefinition } from './chatDefinitions';
import { ConversationBlock } from './ConversationBlock';

/** Stand apart from what the agent says: they need what conversations are made of. */
export const blocks = {
  beginchat01: createBlock(beginChatDefinition, BeginChatBlock),
  conversation01: createBlock(conversationDefinition, ConversationBlock),
};
