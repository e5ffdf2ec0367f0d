import { RECIPIENT_OPTIONS } from '../activities/activityOptions';
import { templateThunks } from '../templateCommands';
import { checkOnboardTemplate } from './checkTemplate';
import type { TemplateDesk } from './templateDesk';
import { toTemplateFormValues } from './toTemplateFormValues';

/** Templates for new colleagues. Those that were loaded stand in the store, where the commands keep them. */
export const ONBOARDING_DESK: TemplateDesk = {
  area: 'onboardingActivities',
  form: 'OnboardTemplateForm',
  typeField: 'activity_type',
  recipients: RECIPIENT_OPTIONS,
  required: [
    'activity_recipient',
    'activity_type',
    'intent',
    'title',
    'person_to_contact',
    'web_link',
  ],
  hasConversationSwitch: true,
  savesUnchanged: false,
  copiesWhatWasTyped: false,
  readValues: toTemplateFormValues,
  check: checkOnboardTemplate,
  load: templateThunks.loadTemplate,
  create: templateThunks.createTemplate,
  update: ({ id }, values) => templateThunks.updateTemplate(id, values),
  copy: templateThunks.copyTemplate,
  changeStatus: (id, status) => async (dispatch) => {
    await dispatch(templateThunks.changeTemplateStatus(id, status));
    return status;
  },
};
