import { isContactActivityType } from './isContactActivityType';
import { ACTIVITY_TYPES, type ActivityTemplate } from './records';

/** A template as its form holds it: there its type has another name. */
export interface TemplateValues extends Partial<Omit<ActivityTemplate, 'type' | 'activity_type'>> {
  readonly activity_type?: string;
}

/** What the server gets of the form: nothing that its type has no use for. */
export function toTemplatePayload({ activity_type: type = '', ...values }: TemplateValues) {
  const hasDeadline = Boolean(values.enable_deadline);
  return {
    ...values,
    type,
    enable_deadline: hasDeadline,
    ...(!hasDeadline && { deadline_hours: 0, deadline_days: 0 }),
    ...(type !== ACTIVITY_TYPES.WEB_LINK && { web_link: '' }),
    ...(!isContactActivityType(type) && { person_to_contact: '' }),
  };
}
