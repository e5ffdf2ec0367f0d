/** The states of an onboarding activity, which are those of its card. */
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

/** One activity assigned to one person. */
export interface ActivityProgress {
  /** "scheduled" for the entry that only counts what is still to come. */
  readonly id: number | 'scheduled';
  readonly state: string;
  readonly count?: number;
  readonly user?: number;
  /** Id of the activity's template. */
  readonly todo?: number;
  readonly requested_for?: number;
  readonly deadline?: string | null;
}

/** How far one person is with the activities of one role. */
export interface ProgressSummary {
  readonly id: number;
  readonly user: number;
  readonly overall_state?: string;
  readonly user_start_date_time?: string | null;
  readonly complete_state_count?: number;
  readonly delinquent_state_count?: number;
  readonly normal_state_count?: number;
  readonly overdue_state_count?: number;
}

declare module '#/core/entities/entityRecords' {
  interface EntityRecords {
    /** All activities of a person, under the person's id. */
    performances: readonly ActivityProgress[];
  }
}
