import type { MessageId } from '#/i18n/messageIds';
import type { ViewIntl } from '#/i18n/useIntl';
import {
  ACTIVITY_RECIPIENTS,
  ACTIVITY_TYPES,
  CONVERSATION_TYPE,
  DEPARTING_EMPLOYEE,
  NEW_HIRE,
  type ActivityRecipient,
} from '../records';

interface ActivityOption {
  readonly value: string;
  readonly text: MessageId;
}

/** What an activity can ask for. */
export const ACTIVITY_TYPE_OPTIONS: readonly ActivityOption[] = [
  { value: ACTIVITY_TYPES.STANDARD, text: 'console.activities.standard' },
  { value: ACTIVITY_TYPES.WEB_LINK, text: 'console.activities.web_link' },
  { value: ACTIVITY_TYPES.PROFILE_ACTIVITY, text: 'console.activities.profile' },
  { value: ACTIVITY_TYPES.CHAT_REMINDER, text: 'console.activities.chat_reminder' },
];

/** Offered beside them where the company lets the agent talk about activities. */
export const CONVERSATION_TYPE_OPTION: ActivityOption = {
  value: CONVERSATION_TYPE,
  text: 'label.conversation',
};

const RECIPIENT_TEXTS: Readonly<Record<ActivityRecipient, MessageId>> = {
  NEW_HIRE: 'label.new_hire',
  DEPARTING_EMPLOYEE: 'console.activities.departing_employee',
  MANAGER: 'label.manager',
  MENTOR: 'console.activities.mentor',
  HR_RECRUITER: 'label.hr_recruiter',
  HR_CONTACT: 'label.hr_contact',
  ENABLEMENT: 'label.enablement',
  IT_CONTACT: 'label.it_contact',
  OPERATIONS: 'label.operations',
};

const toOption = (value: ActivityRecipient): ActivityOption => ({
  value,
  text: RECIPIENT_TEXTS[value],
});

/** Who does what is to be done for a new colleague, and whom one can be sent to. */
export const RECIPIENT_OPTIONS: readonly ActivityOption[] = ACTIVITY_RECIPIENTS.map(toOption);

/** Who does what is to be done when somebody leaves. */
export const OFFBOARDING_RECIPIENT_OPTIONS: readonly ActivityOption[] = [
  toOption(DEPARTING_EMPLOYEE),
  ...RECIPIENT_OPTIONS.filter(({ value }) => value !== NEW_HIRE),
];

/** In the language of the page: `<FormField component={DropdownField} options={writeOptions(RECIPIENT_OPTIONS, formatMessage)} />` */
export function writeOptions(
  options: readonly ActivityOption[],
  formatMessage: ViewIntl['formatMessage'],
) {
  return options.map(({ value, text }) => ({ value, text: formatMessage({ id: text }) }));
}
