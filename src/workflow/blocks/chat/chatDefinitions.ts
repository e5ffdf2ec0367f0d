/*
 * Describes the attributes of three chat blocks as plain data: a label, the templates, and the
 * type, default and shape of each attribute. createBlock reads a block's record by these
 * descriptions, and the components take the types of their props from them, so a renamed attribute
 * has to change in both places.
 */
import { defineBlock, INPUT_VALUE } from '../blockSchema';

export const beginChatDefinition = defineBlock({
  label: 'Begin Chat',
  templates: ['beginchat01'],
  blobAttributes: {
    buttonText: { type: 'string', required: true },
    inputPattern: { type: 'string', default: '' },
    inputValue: { ...INPUT_VALUE, default: {} },
    modalConversationText: { type: 'string', required: true },
    modalLabelText: { type: 'string', required: true },
    modalTitle: { type: 'string', required: true },
    placeholderModalText: { type: 'string', default: '' },
  },
});

/**
 * A message points to its author through user_id, which has to equal the id of an entry in users,
 * compared as strings. The two options for type are the ones that ScriptedConversation accepts.
 */
export const conversationDefinition = defineBlock({
  label: 'Conversation',
  templates: ['conversation01'],
  blobAttributes: {
    messages: {
      type: 'arrayOf',
      default: [],
      arrayShape: {
        text: { type: 'string', required: true },
        type: { type: 'string', required: true, restrictToOptions: ['message', 'system'] },
        user_id: { type: 'string', required: true },
      },
    },
    users: {
      type: 'arrayOf',
      default: [],
      arrayShape: {
        first_name: { type: 'string', required: true },
        id: { type: 'string', required: true },
        imageUrl: { type: 'string' },
        isTellwyn: { type: 'bool' },
        last_name: { type: 'string', required: true },
        nickname: { type: 'string', required: true },
        realUser: { type: 'bool' },
      },
    },
  },
});

export const tellwynDefinition = defineBlock({
  label: 'Tellwyn',
  templates: ['tellwyn01'],
  blobAttributes: {
    messages: { type: 'arrayOf', default: [], arrayShape: { text: { type: 'string' } } },
    tellwynImg: { type: 'string', default: '' },
    template: { default: 'tellwyn01' },
  },
});
