/** The states of an activity, which are those of its card. */
export const PROGRESS_STATES = {
  COMPLETE: 'COMPLETE',
  DELINQUENT: 'DELINQUENT',
  NORMAL: 'NORMAL',
  OVERDUE: 'OVERDUE',
  SCHEDULED: 'SCHEDULED',
  WARNING: 'WARNING',
} as const;

/** The kind of person whose onboarding progress is listed. */
export const NEW_HIRE = 'NEW_HIRE';

/** Their counterpart at the other end: somebody who leaves. */
export const DEPARTING_EMPLOYEE = 'DEPARTING_EMPLOYEE';

/** Marks the schedules and templates for people who leave; those of onboarding have no mark. */
export const OFFBOARDING = 'offboarding';

/** Who can be asked to do something for a new colleague, in the order in which people choose. */
export const ACTIVITY_RECIPIENTS = [
  NEW_HIRE,
  'MANAGER',
  'MENTOR',
  'HR_RECRUITER',
  'HR_CONTACT',
  'ENABLEMENT',
  'IT_CONTACT',
  'OPERATIONS',
] as const;

export type ActivityRecipient = (typeof ACTIVITY_RECIPIENTS)[number] | typeof DEPARTING_EMPLOYEE;

/** What an activity asks for. */
export const ACTIVITY_TYPES = {
  STANDARD: 'STANDARD',
  WEB_LINK: 'WEB_LINK',
  PROFILE_ACTIVITY: 'PROFILE_ACTIVITY',
  CHAT_REMINDER: 'CHAT_REMINDER',
} as const;

/** Begins a talk with the agent. Not every company has this type. */
export const CONVERSATION_TYPE = 'TELLWYN_CONVERSATION';

/** The overall state of a person, as the server words it. */
export const OVERALL_PROGRESS_STATES = {
  AT_RISK: 'At risk',
  COMPLETED: 'Completed',
  LATE: 'Late',
  NOT_STARTED: 'Not started',
  ON_TRACK: 'On track',
} as const;

/** One activity assigned to one person. */
export interface ActivityProgress {
  /** "scheduled" for the entry that only counts what is still to come. */
  readonly id: number | 'scheduled';
  readonly state: string;
  readonly count?: number;
  readonly user?: number;
  /** Id of the activity's template. */
  readonly todo?: number;
  readonly requested_for?: number | null;
  readonly deadline?: string | null;
}

/** How many of a person's activities are in each state. */
export interface ProgressCounts {
  readonly complete_state_count?: number;
  readonly delinquent_state_count?: number;
  readonly normal_state_count?: number;
  readonly overdue_state_count?: number;
  readonly scheduled_state_count?: number;
  readonly warning_state_count?: number;
}

/** How far one person is with the activities of one role. */
export interface ProgressSummary extends ProgressCounts {
  readonly id: number;
  readonly user: number;
  /** The role whose activities are counted. */
  readonly type?: string;
  readonly overall_state?: string;
  readonly user_start_date_time?: string | null;
}

/** A use of a template in a schedule, as the template's own record names it. */
export interface TemplateUse {
  readonly id: number;
  readonly schedule_id: number;
  readonly schedule_name?: string;
  readonly schedule_description?: string;
}

/** Something that a person has to do, written once and sent to many. */
export interface ActivityTemplate {
  readonly id: number;
  readonly eid: string;
  readonly title: string;
  readonly description?: string;
  /** For those who plan; shown above the activity. */
  readonly private_notes?: string;
  /** A name of `ONBOARD_ACTIVITY_CATEGORIES`. */
  readonly category?: string;
  /** One of `ACTIVITY_TYPES`, or `CONVERSATION_TYPE`. Forms hold it as `activity_type`. */
  readonly type: string;
  /** "offboarding", or nothing for those of onboarding. */
  readonly activity_type?: string | null;
  readonly activity_recipient?: string;
  readonly person_to_contact?: string;
  readonly web_link?: string;
  readonly enable_deadline?: boolean;
  readonly deadline_days?: number;
  readonly deadline_hours?: number;
  /** What the agent talks about. */
  readonly intent?: string | null;
  readonly status?: string;
  readonly schedule_with_interval?: readonly TemplateUse[];
  readonly sys_date_created?: string;
}

/** Nobody is left out by an empty list. */
export interface RecipientGroup {
  readonly id?: number;
  /** Absent while the group isn't stored. */
  readonly url?: string;
  readonly todo_schedule?: number;
  readonly departments?: readonly number[];
  readonly locations?: readonly number[];
  readonly job_roles?: readonly number[];
  readonly include_remote?: boolean;
  readonly user_count?: number;
}

/** RESOLVED and UPDATED come from elsewhere; these pages only show them. */
export const SCHEDULE_STATUSES = {
  STATUS_ARCHIVED: 'ARCHIVED',
  STATUS_DRAFT: 'DRAFT',
  STATUS_PUBLISHED: 'PUBLISHED',
  STATUS_RESOLVED: 'RESOLVED',
  STATUS_UPDATED: 'UPDATED',
} as const;

/** Which activities whom reaches on which day. */
export interface ActivitySchedule {
  readonly id: number;
  readonly name?: string;
  readonly description?: string | null;
  readonly status?: string;
  readonly groups?: readonly RecipientGroup[];
  /** "offboarding", or nothing for those of onboarding. */
  readonly schedule_type?: string | null;
  readonly sys_date_updated?: string;
}

/** A distance to the first or the last day. All schedules share these records. */
export interface ScheduleInterval {
  readonly id: number;
  /** Of onboarding, 1 is the first day and -3 lies three days before it. */
  readonly days: number;
  readonly name?: string | number;
}

/** The place of a template in a schedule. */
export interface ScheduleTemplateLink {
  /** "new_1" while it stands only here, for a schedule that isn't stored yet. */
  readonly id: number | string;
  readonly url?: string;
  readonly schedule: number | string;
  readonly template: number;
  readonly interval: number;
  readonly sys_date_created?: string;
}

/** An activity of the schedule that is open. */
export interface ScheduledTemplateEntry {
  readonly interval: ScheduleInterval;
  readonly scheduleToTemplate: ScheduleTemplateLink;
  readonly template: ActivityTemplate;
  /** "offboarding", or nothing for those of onboarding. */
  readonly schedule_type?: string | null;
}

declare module '#/core/entities/entityRecords' {
  interface EntityRecords {
    /** All activities of a person, under the person's id. */
    performances: readonly ActivityProgress[];
  }
}
