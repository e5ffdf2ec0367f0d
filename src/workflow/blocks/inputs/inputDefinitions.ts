import { defineBlock, INPUT_VALUE } from '../blockSchema';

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
