import type { FormErrors, FormValues } from '#/core/forms/formRecord';
import type { Command } from '#/core/store/command';
import type { RECIPIENT_OPTIONS } from '../activities/activityOptions';
import type { ActivityTemplate } from '../records';

/** What the two halves of the console do differently with the templates of their activities. */
export interface TemplateDesk {
  readonly area: 'onboardingActivities' | 'offboarding';
  /** What the names of its forms in the store begin with; the template's id follows, or "new". */
  readonly form: string;
  /** Under which name that form holds what an activity asks for. */
  readonly typeField: 'activity_type' | 'type';
  readonly recipients: typeof RECIPIENT_OPTIONS;
  /** Fields marked as needed. */
  readonly required: readonly string[];
  /** Only companies that want it let the agent talk about activities. */
  readonly hasConversationSwitch: boolean;
  /** What is stored can be saved as it is. */
  readonly savesUnchanged: boolean;
  /** A copy has what stands in the form, saved or not. */
  readonly copiesWhatWasTyped: boolean;
  /** What the form holds of a template; of none, what a new one begins with. */
  readonly readValues: (template?: Partial<ActivityTemplate>) => FormValues;
  readonly check: (values: FormValues) => FormErrors;
  readonly load: (templateID: number) => Command<Promise<ActivityTemplate>>;
  readonly create: (values: FormValues) => Command<Promise<ActivityTemplate>>;
  readonly update: (
    template: ActivityTemplate,
    values: FormValues,
  ) => Command<Promise<ActivityTemplate>>;
  /** People hear of a failure from the client, here and below. */
  readonly copy: (
    template: ActivityTemplate,
    values: FormValues,
  ) => Command<Promise<ActivityTemplate>>;
  /** Gives the status that the template has now. */
  readonly changeStatus: (templateID: number, status: string) => Command<Promise<string>>;
}
