import { pickChanges } from '#/core/forms/pickChanges';
import type { MessageId } from '#/i18n/messageIds';
import { OFFBOARDING, type ActivitySchedule, type RecipientGroup } from '../records';
import { toAudience } from '../scheduleForm';

/** Who helps when somebody leaves: one person each, in the order in which they are asked for. */
export const ADMINISTRATIVE_ROLES = {
  mentor: 'console.activities.mentor',
  hr_recruiter: 'label.hr_recruiter',
  enablement: 'label.enablement',
  hr_contact: 'label.hr_contact',
  it_contact: 'label.it_contact',
  operations: 'label.operations',
} as const satisfies Readonly<Record<string, MessageId>>;

type AdministrativeRole = keyof typeof ADMINISTRATIVE_ROLES;

/** The ids of users. */
type AdministrativeRecipients = Readonly<
  Partial<Record<AdministrativeRole, number | string | null>>
>;

/** Its six people stand beside its name. */
export interface OffboardingSchedule extends ActivitySchedule, AdministrativeRecipients {
  readonly administrativeRecipients?: AdministrativeRecipients;
}

/** In the address: the schedule is to be stored as a new one. */
export const SCHEDULE_COPY_ACTION = 'copy';

/** A group that leaves nobody out yet. */
export const EVERYBODY: RecipientGroup = toAudience({});

/** What the form of a schedule holds. */
export interface OffboardingScheduleFormValues {
  readonly schedule_activity_name: string;
  readonly schedule_activity_description: string;
  readonly departingEmployeeRecipients: { readonly groups: readonly RecipientGroup[] };
  readonly administrativeRecipients: AdministrativeRecipients;
}

/** Where it has the groups. */
export const GROUPS_FIELD = 'departingEmployeeRecipients.groups';

/** Of a stored schedule, a "new" one, or a copy, which is named by its original. */
export function genOffboardingFormName(scheduleKey: number | string, isCopy = false): string {
  return `OffboardingScheduleForm_${scheduleKey}${isCopy ? '_copy' : ''}`;
}

/** A copy must never write into the groups of its original. */
export function toOffboardingForm(
  schedule: Partial<OffboardingSchedule>,
  isCopy = false,
): OffboardingScheduleFormValues {
  const { name, description, groups = [] } = schedule;
  const people = schedule.administrativeRecipients ?? schedule;
  const roles = Object.keys(ADMINISTRATIVE_ROLES) as AdministrativeRole[];
  return {
    schedule_activity_name: name ?? '',
    schedule_activity_description: description ?? '',
    departingEmployeeRecipients: { groups: isCopy ? groups.map(toAudience) : groups },
    administrativeRecipients: Object.fromEntries(roles.map((role) => [role, people[role] ?? null])),
  };
}

/** What somebody has changed in a form, on top of what the schedule is by now. Groups are stored by themselves. */
export function mergeChanges(
  values: OffboardingScheduleFormValues,
  before: OffboardingScheduleFormValues,
  newest: OffboardingSchedule,
): OffboardingScheduleFormValues {
  const now = toOffboardingForm(newest);
  const { administrativeRecipients: people } = values;
  return {
    ...now,
    ...pickChanges(values, before),
    administrativeRecipients: {
      ...now.administrativeRecipients,
      ...pickChanges(people, before.administrativeRecipients),
    },
    departingEmployeeRecipients: values.departingEmployeeRecipients,
  };
}

/** The server wants all of it at every save. */
export function writeSchedule(values: OffboardingScheduleFormValues, status: string) {
  return {
    ...values.administrativeRecipients,
    name: values.schedule_activity_name,
    description: values.schedule_activity_description,
    groups: values.departingEmployeeRecipients.groups,
    schedule_type: OFFBOARDING,
    status,
  };
}
