import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { TopListRow } from './toCountAndPercent';

/** Fields of an interaction and what to look for in them: which interactions stand behind a figure. */
export type DrillDownIdentifier = Readonly<Record<string, string | boolean | readonly string[]>>;

export interface CounterTile {
  readonly drillDownIdentifier?: DrillDownIdentifier;
  readonly label: string;
  readonly sub?: string;
  /** A number, or a text such as "12.34%" or "-". */
  readonly value: number | string;
  /** A value of `DASHBOARD_WIDGET_KEYS`. */
  readonly widget: string;
}

/** A slice, a bubble or a country. */
export interface ChartEntry extends UnknownRecord {
  readonly drillDownIdentifier?: DrillDownIdentifier;
  readonly id: string;
  readonly key?: string;
  readonly label?: string;
  readonly value: number;
  readonly widgetType?: string;
}

/** A bar among the questions that found no answer. */
export interface UnansweredQuestion extends UnknownRecord {
  readonly drillDownIdentifier: DrillDownIdentifier;
  readonly label: string;
  readonly value: number;
}

/** A row of one of the top lists. */
export type RankedEntry = TopListRow<{
  readonly drillDownIdentifier: DrillDownIdentifier;
  readonly id?: string;
  readonly key: string;
  readonly title: string;
  readonly total: number;
}>;

/** How often people asked from one system, by the program they used. */
export interface OsClientRow {
  readonly os: string;
  readonly drillDownIdentifier: DrillDownIdentifier;
  readonly totalInteractionsByOs: number;
  readonly [client: string]: unknown;
}

export type Frequency = 'monthly' | 'weekly';

/** Whether people said something of the answers of a period. The field named by `frequency` holds the period's name. */
export interface FeedbackRow extends UnknownRecord {
  readonly Feedback: number;
  readonly 'No Feedback': number;
  /** Short dates, written as `datePattern` has it. */
  readonly start_date: string;
  readonly end_date: string;
  readonly datePattern: string;
  readonly frequency: Frequency;
  readonly widgetType: 'helpful_feedback';
}

/** How many interactions of a period needed nobody of the service desk. */
export interface DeflectedPeriod {
  readonly start_date?: string;
  readonly end_date: string;
  readonly content?: {
    readonly deflected?: number;
    readonly not_deflected?: number;
    readonly empty?: number;
  };
}

/** Something that somebody has said to the agent, and what came of it. */
export interface Interaction extends UnknownRecord {
  readonly eid: string;
  readonly interaction_eid?: string | null;
  readonly interaction_text?: string | null;
  readonly date?: string | null;
  readonly sys_date_created?: string | null;
  readonly channel?: string | null;
  readonly os?: string | null;
  readonly client?: string | null;
  readonly source?: string | null;

  /** The person's username. */
  readonly user_id?: string | null;
  readonly user_name?: string | null;
  readonly user_department?: string | null;
  readonly user_job_role?: string | null;
  readonly iso_country_code?: string | null;
  readonly location_hierarchy?: {
    readonly country?: string | null;
    readonly state?: string | null;
    readonly city?: string | null;
    readonly building?: string | null;
  } | null;

  readonly actual_matched_intent?: string | null;
  readonly actual_matched_intent_eid?: string | null;
  readonly actual_matched_application?: string | null;
  /** "FAQ", "chitchat", "system" or "user". */
  readonly actual_matched_application_type?: string | null;
  readonly matched_archetype_intent?: string | null;
  readonly intent_reviewed?: boolean | null;
  readonly keywords?: string | null;
  readonly no_response?: boolean | null;
  readonly kb_response?: boolean | null;
  /** The articles that were offered. */
  readonly kb_results?: readonly InteractionArticle[] | null;
  readonly automation_status?: string | null;
  /** A value of `HELPFUL_FEEDBACK_VALUES`. */
  readonly helpful_feedback?: string | null;
  readonly deflected?: boolean | null;
  readonly possibly_abandoned?: boolean | null;

  readonly case_reference?: string | null;
  readonly qvr_service_department?: string | null;
  readonly service_department?: string | null;
  readonly qvr_service_team?: string | null;
  readonly task_feedback?: string | null;
  readonly support_feedback?: string | null;
  readonly duplicate_tickets?: string | null;
  /** Eid of the conversation in which it was said. */
  readonly conversation_channel?: string | null;
}

export interface InteractionArticle {
  readonly section_eid?: string | null;
  readonly title?: string | null;
  readonly origin?: string | null;
  readonly url?: string | null;
  readonly kb_number?: string | null;
}

/** What all figures of the dashboard are asked for. */
export interface InteractionReportQuery {
  readonly start_date: string;
  readonly end_date: string;
  readonly deflected?: string;
  readonly qvr_filters?: string;
}
