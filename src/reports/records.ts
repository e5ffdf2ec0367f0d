import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { MessageId } from '#/i18n/messageIds';

/** What a report is about. Days are written "2027-02-01", and the end is the day after the last one. */
export interface ReportQuery {
  readonly start_date: string;
  readonly end_date: string;
  readonly freq: 'DAILY' | 'WEEKLY' | 'MONTHLY' | 'ALL_TIME';
  /** Eid of a survey. */
  readonly survey_id?: string;
}

/** A figure of a summary, and the period that it is of. */
export interface PeriodStat {
  readonly label?: MessageId;
  readonly count?: number;
  readonly topicName?: string;
}

/** What a list counts in one period, the most frequent first. */
export interface ReportPeriod {
  readonly Values?: readonly UnknownRecord[];
}

/** What a report says of its last two periods. Lists give the first record of each. */
export interface ReportSummary<Side = PeriodStat | UnknownRecord | null> {
  readonly lastWeek?: Side;
  readonly thisWeek?: Side;
  readonly percent?: null;
}

/** Something that people were asked. */
export interface Survey extends UnknownRecord {
  readonly eid: string;
  readonly name?: string;
  readonly identifier?: string;
  readonly is_scheduled?: boolean;
}

/** What came of a survey in one period. */
export interface SurveyResults extends UnknownRecord {
  /** "N/A" where the server didn't count them. */
  readonly users_surveyed_count: number | 'N/A';
  readonly total_users_response_count: number;
  readonly questions: readonly {
    readonly question: string;
    readonly responses: readonly {
      readonly label: string;
      readonly value: number;
      readonly percentage: number;
    }[];
  }[];
}
