import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { MessageId } from '#/i18n/messageIds';
import type { FixedOption } from './translateOptions';

/** The server's templates that have a name of their own. */
type ReportTemplate =
  | 'call_deflection_csv'
  | 'call_deflection_report'
  | 'helpful_tellwyn_report'
  | 'keyword_interactions_report'
  | 'surveys_report'
  | 'tellwyn_interactions_report'
  | 'top_intents_report';

interface Series {
  /** The field of the rows. */
  readonly dataKey: string;
  readonly name: MessageId;
  /** One of the y axes. */
  readonly yAxisId: string;
}

export interface ReportBar extends Series {
  readonly fill: string;
  /** Bars with the same one stand on each other. */
  readonly stackId?: string;
}

export interface ReportLine extends Series {
  readonly stroke: string;
}

export interface ReportArea extends Series {
  readonly fill: string;
  readonly stroke: string;
  readonly type: 'monotone';
}

/** Whether a series is shown. One that is `disabled` always is. */
export interface ReportCheckbox {
  /** The `dataKey` of the series. */
  readonly name: string;
  readonly label: MessageId;
  readonly defaultChecked: boolean;
  readonly disabled?: boolean;
}

export interface ReportAxis {
  readonly dataKey?: string;
  readonly domain?: readonly [number, number];
  readonly orientation?: 'bottom' | 'left' | 'right' | 'top';
  readonly yAxisId?: string;
  readonly [setting: string]: unknown;
}

/** A line of the tooltip that no series has. */
interface TooltipEntry {
  readonly dataKey: string;
  readonly fill: string;
  readonly name: MessageId;
  readonly value: (row: UnknownRecord) => number;
}

/** A control above a list. */
export interface ReportFilter {
  readonly key: string;
  readonly type: 'DROPDOWN' | 'SEARCHBAR';
  readonly label?: MessageId;
  readonly placeholder?: MessageId;
  readonly options?: readonly FixedOption[];
  readonly value: string;
}

export interface ReportListView {
  readonly headers: readonly MessageId[];
  readonly filters: readonly ReportFilter[];
}

/** How the server makes a report, and how people see it. */
export interface ReportDefinition {
  /** The template's record; `custom_url` wins. */
  readonly eid?: string;
  readonly custom_url?: ReportTemplate;
  /** Makes the file. Its presence lets people ask for the rows behind a point of the chart, too. */
  readonly export_url?: ReportTemplate;
  readonly header: {
    readonly title: MessageId;
    readonly description: MessageId;
    /** Of the summary. */
    readonly label?: MessageId;
    /** The field of the rows that the summary shows. */
    readonly metric?: string;
    readonly format?: 'currency';
    /** What follows the label. */
    readonly labelCoefficient?: 'callCost';
  };
  readonly bars?: readonly ReportBar[];
  readonly lines?: readonly ReportLine[];
  readonly areas?: readonly ReportArea[];
  readonly checkboxes?: readonly ReportCheckbox[];
  /** Adds a field `percent` to the rows: the proportion's share of the total, or of the sum of several. */
  readonly percent?: { readonly total: string | readonly string[]; readonly proportion: string };
  /** "saved" adds the money that the rows' automated resolutions have saved. */
  readonly custom_metrics?: readonly { readonly dataKey: 'saved' }[];
  readonly tooltip?: {
    /** Keys of series, from the last line to the first. */
    readonly order: readonly string[];
    readonly payload: readonly TooltipEntry[];
  };
  readonly xAxis?: readonly ReportAxis[];
  readonly yAxis?: readonly ReportAxis[];
  /** The page sums it up by itself. */
  readonly customSummary?: boolean;
  /** The report has a page of its own: `admin.reports.` and its key. */
  readonly customUiPath?: boolean;
  /** A list, drawn by the page `admin.reports.grid`. */
  readonly grid?: boolean;
  /** A list of groups, drawn by the page `admin.reports.custom`. */
  readonly custom?: { readonly groupView: ReportListView; readonly detailView: ReportListView };
}
