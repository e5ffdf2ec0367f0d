import type { FormValues } from '#/core/forms/formRecord';
import { isContactActivityType } from '../isContactActivityType';
import { ACTIVITY_TYPES, OFFBOARDING } from '../records';

/** What the server gets of a template for people who leave: nothing that its type has no use for. */
export function toOffboardingTemplatePayload(values: FormValues): FormValues {
  const type = values['type'] as string | undefined;
  return {
    ...values,
    ...(values['enable_deadline'] === false && { deadline_days: 0, deadline_hours: 0 }),
    ...(type !== ACTIVITY_TYPES.WEB_LINK && { web_link: '' }),
    ...(!isContactActivityType(type) && { person_to_contact: '' }),
    activity_type: OFFBOARDING,
  };
}
