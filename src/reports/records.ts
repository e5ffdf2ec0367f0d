import type { UnknownRecord } from '#/core/entities/entityRecords';

/** What a report is about. Days are written "2027-02-01", and the end is the day after the last one. */
export interface ReportQuery {
  readonly start_date: string;
  readonly end_date: string;
  readonly freq: 'DAILY' | 'WEEKLY' | 'MONTHLY' | 'ALL_TIME';
  /** Eid of a survey. */
  readonly survey_id?: string;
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
