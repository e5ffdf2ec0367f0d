import { defineBlock, INPUT_VALUE } from '../blockSchema';

const SWITCH = { type: 'bool', default: false } as const;
const TEXT = { type: 'string', default: '' } as const;
const REQUIRED_TEXT = { type: 'string', required: true } as const;

export const departmentDefinition = defineBlock({
  label: 'Select Department',
  templates: ['selectDepartment01'],
  blobAttributes: {
    existingUser: SWITCH,
    inputRequired: SWITCH,
    readOnly: SWITCH,
    template: { default: 'selectDepartment01' },
  },
});

export const departmentCategoryDefinition = defineBlock({
  label: 'Select Department Category',
  templates: ['SelectDepartmentCategory01'],
  blobAttributes: {
    inputPattern: TEXT,
    inputRequired: SWITCH,
    inputValue: { ...INPUT_VALUE, default: {} },
    labelText: REQUIRED_TEXT,
    template: { default: 'selectDepartmentCategory01' },
  },
});

export const languageDefinition = defineBlock({
  label: 'Select Language',
  templates: ['SelectLanguage01'],
  blobAttributes: {
    inputPattern: TEXT,
    inputRequired: SWITCH,
    inputValue: { ...INPUT_VALUE, required: true },
    labelText: REQUIRED_TEXT,
    placeholder: REQUIRED_TEXT,
    template: { default: 'SelectLanguage01' },
  },
});

export const deviceDefinition = defineBlock({
  label: 'Select Mobile and OS Type',
  templates: ['SelectMobileType01', 'SelectOSType01'],
  blobAttributes: {
    inputRequired: SWITCH,
    inputValue: { ...INPUT_VALUE, required: true },
    label: REQUIRED_TEXT,
    placeholder: { type: 'string', default: 'Select' },
    template: { default: 'SelectMobileType01' },
  },
});

export const serviceTeamDefinition = defineBlock({
  label: 'Select Service Team',
  templates: ['SelectServiceTeam01'],
  blobAttributes: {
    inputPattern: TEXT,
    inputRequired: SWITCH,
    inputValue: { ...INPUT_VALUE, default: {} },
    labelText: REQUIRED_TEXT,
    template: { default: 'selectServiceTeam01' },
  },
});

export const contactsDefinition = defineBlock({
  label: 'Select User Contact Group',
  templates: ['selectUserContactGroup01'],
  blobAttributes: {
    hr_recruiter: SWITCH,
    hr_contact: SWITCH,
    it_contact: SWITCH,
    enablement: SWITCH,
    operations: SWITCH,
    label_hr_recruiter: TEXT,
    label_hr_contact: TEXT,
    label_it_contact: TEXT,
    label_enablement: TEXT,
    label_operations: TEXT,
    readOnly: SWITCH,
    template: { default: 'selectUserContactGroup01' },
  },
});

export const userDefinition = defineBlock({
  label: 'User Select',
  templates: ['userSelect01'],
  blobAttributes: {
    inputRequired: SWITCH,
    inputValue: { ...INPUT_VALUE, required: true },
    readOnly: SWITCH,
    target: {
      type: 'string',
      default: 'mentor_id',
      restrictToOptions: ['mentor_id', 'manager_id'],
    },
    template: { default: 'userSelect01' },
  },
});

export const roleDefinition = defineBlock({
  label: 'Role Select',
  templates: ['roleSelect01'],
  blobAttributes: { template: { default: 'roleSelect01' } },
});

export const imageDefinition = defineBlock({
  label: 'Image Select',
  templates: ['imageSelect01'],
  blobAttributes: {
    buttonText: REQUIRED_TEXT,
    image: {
      type: 'object',
      default: {},
      objectShape: {
        mHeight: { type: 'number', required: true },
        mWidth: { type: 'number', required: true },
        onSubmit: { type: 'string', required: true },
        type: { type: 'string', required: true },
      },
    },
    inputValue: { ...INPUT_VALUE, default: { map: '', value: '' } },
    modalButtonText: REQUIRED_TEXT,
    modalText: REQUIRED_TEXT,
    template: { default: 'imageSelect01' },
  },
});

export const profileDefinition = defineBlock({
  label: 'Preview Profile',
  templates: ['previewProfile01'],
  blobAttributes: { template: { default: 'previewProfile01' } },
});
