import type { WidgetSettings } from '#/lumeno/dashboard/records';
import type {
  AutomationIntentCounts,
  AutomationStats,
  AutomationStatusCounts,
} from '../automationFigures';
import type {
  ChartEntry,
  CounterTile,
  FeedbackRow,
  OsClientRow,
  RankedEntry,
  UnansweredQuestion,
} from '../records';
import type { ViewWidgetEntry } from '../savedViews';
import type { DashboardChartKey } from './buildInteractionWidgets';
import type { toDeflectedSeries } from './deflectedSeries';
import type { ClickHandler } from './widgetBuilders';

export interface SourceCounts {
  readonly results?: readonly { readonly source_name: string; readonly total: number }[];
}

/** A list that is still on its way is absent. */
type Pending<Row> = readonly Row[] | undefined;

/** All that the widgets of the interactions dashboard are made from. Words that people read are in their language. */
export interface DashboardWidgetInputs {
  /** The chosen view; null until it is there. */
  readonly preset: readonly ViewWidgetEntry[] | null;
  /** All, by how many people, and how many of them on the way. */
  readonly interactions: readonly CounterTile[];
  readonly deflections: readonly CounterTile[];
  readonly abandonment: readonly CounterTile[];
  readonly automationReportsStats: AutomationStats;
  readonly automationReportsByStatus: AutomationStatusCounts | undefined;
  readonly topIntentsDrivingAutomation: AutomationIntentCounts | undefined;
  readonly interactionsBySource: SourceCounts | undefined;
  readonly contentFeedback: Pending<FeedbackRow>;
  readonly feedbackDetails: Pending<ChartEntry>;
  readonly deflectedVsNoDeflected: Readonly<ReturnType<typeof toDeflectedSeries>> | undefined;
  readonly deflectedPeriodLabel: string;
  readonly geoDistribution: Pending<ChartEntry>;
  readonly interactionChannels: Pending<ChartEntry>;
  readonly interactionsByOsClient: Pending<OsClientRow>;
  readonly topMatchedIntents: Pending<ChartEntry>;
  readonly unansweredQuestions: Pending<UnansweredQuestion>;
  readonly unansweredQuestionsList: Pending<RankedEntry>;
  readonly interactionsByMatchedArchetype: Pending<RankedEntry>;
  readonly topMatchedIntentsDrivingDeflection: Pending<RankedEntry>;
  readonly unansweredQuestionsWithoutKB: Pending<RankedEntry>;
  readonly unansweredQuestionsWithKB: Pending<RankedEntry>;
  readonly topUnansweredQuestionsByKeywordsGroup: Pending<ChartEntry>;
  readonly interactionsByTopic: Pending<ChartEntry>;
  /** Where all interactions are listed. */
  readonly interactionsTableUrl: string;
  readonly handleClickOnWidget: ClickHandler;
  /** How the figures of a widget stand. */
  readonly describeLoad?: (widget: DashboardChartKey) => Pick<WidgetSettings, 'onRetry' | 'state'>;
}
