import { defineBlock, INPUT_VALUE } from '#/workflow/blocks/blockSchema';

const ANSWER = { ...INPUT_VALUE, required: true } as const;
const SWITCH = { type: 'bool', default: false } as const;

export const teachDefinition = defineBlock({
  label: 'BuildTeachTellwyn',
  templates: ['BuildTeachTellwyn01', 'BuildAndSearchFAQTeachTellwyn01'],
  blobAttributes: { inputValue: ANSWER },
});

export const editFaqDefinition = defineBlock({
  label: 'BuildEditFaq',
  templates: ['BuildEditFaq01'],
  blobAttributes: {
    forceReBuild: SWITCH,
    forceReset: SWITCH,
    template: { default: 'buildEditFaq01' },
  },
});

export const existingEmployeeDefinition = defineBlock({
  label: 'buildExistingEmployeeData',
  templates: ['buildExistingEmployeeData01'],
  blobAttributes: { forceReBuild: SWITCH },
});

export const articleAnswerDefinition = defineBlock({
  label: 'SetValueFromKBSnowInFAQ',
  templates: ['setvaluefromkbsnowinfaq01'],
  blobAttributes: { template: { default: 'setvaluefromkbsnowinfaq01' } },
});

export const searchFaqDefinition = defineBlock({
  label: 'Search FAQ',
  templates: ['searchSelectFAQ01', 'SkipTeachTellwyn01'],
  blobAttributes: { inputValue: ANSWER, readOnly: SWITCH },
});

export const createFaqDefinition = defineBlock({
  label: 'CreateNewFaq',
  templates: ['createNewFaq01'],
  blobAttributes: { fromEntity: SWITCH, updateFAQ: SWITCH },
});

export const reviewFaqDefinition = defineBlock({
  label: 'EditFAQTeachTellwyn',
  templates: ['EditFAQTeachTellwyn01'],
  blobAttributes: { inputValue: ANSWER },
});

export const phrasesDefinition = defineBlock({
  label: 'Add Entries',
  templates: ['addEntries01'],
  blobAttributes: {
    buttonAddEntryText: { type: 'string', required: true, default: '' },
    buttonShowBottomAfter: { type: 'number', default: 0 },
    inputRequired: SWITCH,
    inputValue: ANSWER,
    placeholder: { type: 'string', default: '' },
    readOnly: SWITCH,
  },
});

export const synonymDefinition = defineBlock({
  label: 'Add Entity Synonym Value for Entity',
  templates: ['AddEntitySynonymValue01'],
  blobAttributes: {
    dontLoadExistingSynonym: SWITCH,
    inputRequired: SWITCH,
    inputValue: ANSWER,
    multiSynonym: SWITCH,
    readOnly: SWITCH,
  },
});

export const newWordDefinition = defineBlock({
  label: 'Add Entity Value for FAQ',
  templates: ['AddEntityValue01'],
  blobAttributes: {
    inputRequired: SWITCH,
    inputValue: ANSWER,
    readOnly: SWITCH,
    template: { default: 'AddEntityValue01' },
  },
});

export const templateDefinition = defineBlock({
  label: 'Search FAQ Archetype',
  templates: ['searchFAQArchetype01'],
  blobAttributes: { inputValue: ANSWER, readOnly: SWITCH },
});

export const wordDefinition = defineBlock({
  label: 'Search Archetype Entity',
  templates: ['searchArchetypeEntity01'],
  blobAttributes: {
    inputValue: ANSWER,
    readOnly: SWITCH,
    template: { default: 'searchArchetypeEntity01' },
  },
});

export const templateFaqDefinition = defineBlock({
  label: 'Select FAQ by Archetype and ENtity',
  templates: ['selectFAQ01', 'matchfaqfromarchetypeentity01'],
  blobAttributes: {
    forceNoValidation: SWITCH,
    inputValue: ANSWER,
    label: { type: 'string', required: true },
    readOnly: SWITCH,
  },
});

export const saveSynonymsDefinition = defineBlock({
  label: 'Update Entity Value Instance',
  templates: ['UpdateEntityValueInstance01'],
  blobAttributes: { template: { default: 'UpdateEntityValueInstance01' } },
});

export const answersDefinition = defineBlock({
  label: 'Add Responses',
  templates: ['addResponses01'],
  blobAttributes: {
    addFromMessage: SWITCH,
    addNewWithModal: SWITCH,
    buttonAddResponseText: { type: 'string', required: true, default: '' },
    buttonShowBottomAfter: { type: 'number', default: 0 },
    inputRequired: SWITCH,
    inputValue: ANSWER,
    isEditable: SWITCH,
    nonEmptyLineRequired: SWITCH,
    readOnly: SWITCH,
    showAddResponse: SWITCH,
  },
});

export const newAnswerDefinition = defineBlock({
  label: 'Add Text Response',
  templates: ['addResponseTextArea01'],
  blobAttributes: {
    charLimit: { type: 'number', default: 100 },
    checkMessage: SWITCH,
    emptyState: {
      type: 'object',
      default: {},
      objectShape: { readOnly: SWITCH, value: { type: 'string' } },
    },
    inputPattern: { type: 'string', default: '' },
    inputRequired: SWITCH,
    inputValue: { ...INPUT_VALUE, default: {} },
    labelText: { type: 'string', required: true },
    nonEmptyLineRequired: SWITCH,
    placeholder: { type: 'string', default: '' },
    readOnly: SWITCH,
    rows: { type: 'number', default: 2 },
  },
});

export const audienceDefinition = defineBlock({
  label: 'Location Department Role Picker',
  templates: ['locationDeptRolePicker01'],
  blobAttributes: {
    inputRequired: SWITCH,
    inputValue: {
      type: 'object',
      default: {},
      objectShape: { map: { type: 'string' }, value: { type: 'boolean' } },
    },
    pickDept: SWITCH,
    pickLocation: SWITCH,
    pickRole: SWITCH,
    template: { default: 'locationDeptRolePicker' },
  },
});
