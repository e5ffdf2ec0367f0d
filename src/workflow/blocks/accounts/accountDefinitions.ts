import { defineBlock, INPUT_VALUE } from '../blockSchema';

export const changePasswordDefinition = defineBlock({
  label: 'Change Password',
  templates: ['changePassword01'],
  blobAttributes: {
    disableCaseCheck: { type: 'bool', default: false },
    disableConfirmation: { type: 'bool', default: false },
    disableNumberCheck: { type: 'bool', default: false },
    disableSpecialCheck: { type: 'bool', default: false },
    inputRequired: { type: 'bool', default: false },
    inputValue: { ...INPUT_VALUE, required: true },
    label: { type: 'string', required: true },
    labelConfirm: { type: 'string', default: 'Confirm Password' },
    passwordLengthMinimum: { type: 'number', default: 8 },
  },
});

export const createNewUserDefinition = defineBlock({
  label: 'CreateNewUser',
  templates: ['createNewUser01'],
  blobAttributes: { template: { default: 'createNewUser01' } },
});

export const loginDefinition = defineBlock({
  label: 'Login',
  templates: ['login01'],
  blobAttributes: { template: { default: 'login01' } },
});

export const resetPasswordCodeDefinition = defineBlock({
  label: 'Reset Password Code Verification',
  templates: ['resetPasswordCode01'],
  blobAttributes: { template: { default: 'resetPasswordCode01' } },
});

export const resetPasswordMethodDefinition = defineBlock({
  label: 'Reset Password Method',
  templates: ['resetPasswordMethod01'],
  blobAttributes: { template: { default: 'resetPasswordMethod01' } },
});

export const sendDownloadAppSmsDefinition = defineBlock({
  label: 'Send Download App SMS',
  templates: ['sendDownloadAppSMS01'],
  blobAttributes: { template: { default: 'sendDownloadAppSMS01' } },
});

export const sendReportDefinition = defineBlock({
  label: 'SendReport',
  templates: ['SendReport01'],
  blobAttributes: {
    checkFromKB: { type: 'bool', default: false },
    template: { default: 'SendReport01' },
  },
});

export const systemAvatarsDefinition = defineBlock({
  label: 'System Avatar',
  templates: ['systemAvatars01'],
  blobAttributes: {
    image: {
      type: 'object',
      objectShape: {
        onSubmit: { type: 'string', required: true },
        type: { type: 'string', required: true },
      },
      default: {},
    },
    modalButtonText: { type: 'string', required: true },
    modalText: { type: 'string', required: true },
    template: { default: 'systemAvatars01' },
  },
});
