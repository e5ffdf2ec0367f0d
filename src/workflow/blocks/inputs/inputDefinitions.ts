import { defineBlock, INPUT_VALUE } from '../blockSchema';

const YES_OR_NO_VALUE = {
  type: 'object',
  objectShape: { map: { type: 'string' }, value: { type: 'boolean' } },
} as const;

const SLOT = { map: { type: 'string' }, value: { type: 'string' } } as const;
const REQUIRED_SLOT = { ...SLOT, map: { type: 'string', required: true } } as const;

export const radioDefinition = defineBlock({
  label: 'Radio',
  templates: ['radio_1', 'radio02'],
  blobAttributes: {
    inputRequired: { type: 'bool', default: false },
    inputValue: { ...YES_OR_NO_VALUE, default: {} },
    labelText: { type: 'string', default: '' },
    options: {
      type: 'arrayOf',
      default: [],
      arrayShape: {
        checked: { type: 'bool', required: true },
        id: { type: 'string', required: true },
        label: { type: 'string', required: true },
      },
    },
    template: { default: 'radio_1' },
  },
});

export const describedRadioDefinition = defineBlock({
  label: 'Radio03',
  templates: ['radio03'],
  blobAttributes: {
    inputRequired: { type: 'bool', default: false },
    inputValue: { ...YES_OR_NO_VALUE, default: {} },
    options: {
      type: 'arrayOf',
      default: [],
      arrayShape: {
        checked: { type: 'bool', required: true },
        description: { type: 'string', required: true },
        name: { type: 'string', required: true },
        subTitle: { type: 'string', required: true },
        title: { type: 'string', required: true },
      },
    },
    template: { default: 'radio_1' },
  },
});

export const checkboxDefinition = defineBlock({
  label: 'Checkbox',
  templates: ['checkbox01', 'checkUserAsManager01'],
  blobAttributes: {
    hidden: { type: 'bool', default: false },
    inputRequired: { type: 'bool', default: false },
    inputType: { type: 'string', required: true, restrictToOptions: ['checkbox'] },
    inputValue: { ...INPUT_VALUE, required: true },
    labelText: { type: 'string', required: true },
    readOnly: { type: 'bool', default: false },
  },
});

export const fieldDefinition = defineBlock({
  label: 'Field',
  templates: ['field_1', 'copyField01', 'field02', 'field03'],
  blobAttributes: {
    charLimit: { type: 'number', default: 0 },
    disableInitializeInput: { type: 'bool', default: false },
    inputPattern: { type: 'string', default: '' },
    inputRequired: { type: 'bool', default: false },
    inputType: {
      type: 'string',
      required: true,
      restrictToOptions: ['date', 'email', 'number', 'password', 'tel', 'text'],
    },
    inputValue: { ...INPUT_VALUE, required: true },
    labelText: { type: 'string', required: true },
    placeholder: { type: 'string', default: '' },
    readOnly: { type: 'bool', default: false },
  },
});

export const textAreaDefinition = defineBlock({
  label: 'Text Area',
  templates: ['textarea_1', 'addResponseTextArea01', 'descriptionfaq01'],
  blobAttributes: {
    charLimit: { type: 'number', default: 100 },
    emptyState: {
      type: 'object',
      default: {},
      objectShape: { readOnly: { type: 'bool', default: false }, value: { type: 'string' } },
    },
    inputPattern: { type: 'string', default: '' },
    inputRequired: { type: 'bool', default: false },
    inputValue: { ...INPUT_VALUE, default: {} },
    labelText: { type: 'string', required: true },
    minCharacters: { type: 'number' },
    placeholder: { type: 'string', default: '' },
    readOnly: { type: 'bool', default: false },
    rows: { type: 'number', default: 2 },
    template: { default: 'textarea_1' },
  },
});

export const phoneNumberDefinition = defineBlock({
  label: 'Phone Number',
  templates: ['phoneNumber01'],
  blobAttributes: {
    inputRequired: { type: 'bool', default: false },
    inputValue: { ...INPUT_VALUE, required: true },
    labelText: { type: 'string', required: true },
    placeholder: { type: 'string', default: '' },
    readOnly: { type: 'bool', default: false },
    template: { default: 'phoneNumber01' },
  },
});

export const workAddressDefinition = defineBlock({
  label: 'Work Address',
  templates: ['workAddress01'],
  blobAttributes: {
    inputRequired: { type: 'bool', default: false },
    inputValue: {
      type: 'arrayOf',
      default: [],
      arrayShape: [
        { comment: 'Work Location', ...SLOT },
        { comment: 'Remote Worker', ...SLOT },
      ],
    },
    readOnly: { type: 'bool', default: false },
    template: { default: 'workAddress01' },
  },
});

export const editCommentDefinition = defineBlock({
  label: 'Edit Comment',
  templates: ['editComment01'],
  blobAttributes: {
    askToReviseButtonText: { type: 'string', default: '' },
    editCommentButtonText: { type: 'string', default: '' },
    inputValue: {
      type: 'arrayOf',
      default: [],
      arrayShape: [
        { comment: 'Ask to Revise intro', ...SLOT },
        { comment: 'Edit user intro', ...REQUIRED_SLOT },
        { comment: 'Message approved', ...REQUIRED_SLOT },
      ],
    },
    modalButtonText: { type: 'string', required: true },
    modalChatImage: { type: 'string', default: '', required: true },
    modalChatText: { type: 'string', default: '', required: true },
    modalTitle: { type: 'string', required: true },
    placeholderAskEditTextModal: { type: 'string', default: '' },
    template: { default: 'editComment01' },
  },
});

export const socialMediaDefinition = defineBlock({
  label: 'Social Media',
  templates: ['socialMedia01'],
  blobAttributes: {
    defaultNetwork: { type: 'string', required: true },
    disabledOptions: { type: 'string', default: '' },
    inputRequired: { type: 'bool', default: false },
    labelText: { type: 'string', required: true },
    mediaType: { type: 'string', required: true, restrictToOptions: ['social', 'collab'] },
    template: { default: 'socialMedia01' },
  },
});
