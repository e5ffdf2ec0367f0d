import { omitBy, pick } from 'es-toolkit/object';
import { OFFBOARDING_RECIPIENT_OPTIONS } from '../activities/activityOptions';
import { creationThunks } from '../creationCommands';
import { checkOffboardingTemplate } from './checkTemplate';
import { offboardingTemplateThunks } from './offboardingTemplateCommands';
import type { TemplateDesk } from './templateDesk';
import { toOffboardingTemplatePayload } from './toOffboardingTemplatePayload';
import { toTemplateFormValues } from './toTemplateFormValues';

/** What a copy has of its original: not what the agent talks about. */
const OFFBOARDING_TEMPLATE_COPY_FIELDS = [
  'activity_type',
  'title',
  'description',
  'enable_deadline',
  'web_link',
  'deadline_hours',
  'deadline_days',
  'category',
  'private_notes',
  'activity_recipient',
  'person_to_contact',
  'type',
];

/** Templates for people who leave. The page keeps those that were loaded. */
export const OFFBOARDING_DESK: TemplateDesk = {
  area: 'offboarding',
  form: 'OffboardingActivityTemplateDetail',
  typeField: 'type',
  recipients: OFFBOARDING_RECIPIENT_OPTIONS,
  required: ['title', 'web_link', 'intent'],
  hasConversationSwitch: false,
  savesUnchanged: true,
  copiesWhatWasTyped: true,
  readValues: (template) => {
    const { activity_type: type, ...values } = toTemplateFormValues(template);
    return { ...values, type };
  },
  check: checkOffboardingTemplate,
  load: offboardingTemplateThunks.fetchOffboardingTemplate,
  create: (values) => {
    const filled = omitBy(values, (value) => value === '' || value == null);
    return creationThunks.postTemplate(toOffboardingTemplatePayload(filled));
  },
  update: (template, values) =>
    offboardingTemplateThunks.putOffboardingTemplate(
      template.id,
      toOffboardingTemplatePayload({ ...template, ...values }),
    ),
  copy: ({ id }, values) => {
    const copied = pick(values, OFFBOARDING_TEMPLATE_COPY_FIELDS);
    const options = { originalID: id, preventShowError: false };
    return creationThunks.postTemplate(toOffboardingTemplatePayload(copied), options);
  },
  changeStatus: offboardingTemplateThunks.postOffboardingTemplateStatus,
};
