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
}

/** What all figures of the dashboard are asked for. */
export interface InteractionReportQuery {
  readonly start_date: string;
  readonly end_date: string;
  readonly deflected?: string;
  readonly qvr_filters?: string;
}
