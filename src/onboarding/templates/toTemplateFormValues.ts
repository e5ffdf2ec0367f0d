import type { ActivityTemplate } from '../records';

/** What the form of a template begins with. It calls the type `activity_type`. */
export function toTemplateFormValues(template: Partial<ActivityTemplate> = {}) {
  return {
    activity_recipient: template.activity_recipient || '',
    activity_type: template.type || '',
    category: template.category || 'Watch a Video',
    deadline_days: template.deadline_days || 0,
    deadline_hours: template.deadline_hours || 0,
    description: template.description || '',
    enable_deadline: template.enable_deadline || false,
    intent: template.intent,
    person_to_contact: template.person_to_contact || '',
    private_notes: template.private_notes || '',
    title: template.title || '',
    web_link: template.web_link || '',
  };
}
