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
import type { toDeflectedSeries } from './deflectedSeries';
import type { ClickHandler } from './widgetBuilders';

export interface SourceCounts {
  readonly results?: readonly { readonly source_name: string; readonly total: number }[];
}

/** All that the widgets of the interactions dashboard are made from. Words that people read are in their language. */
export interface DashboardWidgetInputs {
  /** The chosen view; null until it is there. */
  readonly preset: readonly ViewWidgetEntry[] | null;
  /** All, by how many people, and how many of them on the way. */
  readonly interactions: readonly CounterTile[];
  readonly deflections: readonly CounterTile[];
  readonly abandonment: readonly CounterTile[];
  readonly automationReportsStats: AutomationStats;
  readonly automationReportsByStatus: AutomationStatusCounts;
  readonly topIntentsDrivingAutomation: AutomationIntentCounts;
  readonly interactionsBySource: { readonly interactionsBySource: SourceCounts };
  readonly contentFeedback: readonly FeedbackRow[];
  readonly feedbackDetails: readonly ChartEntry[];
  readonly deflectedVsNoDeflected: ReturnType<typeof toDeflectedSeries>;
  readonly deflectedPeriodLabel: string;
  readonly geoDistribution: readonly ChartEntry[];
  readonly interactionChannels: readonly ChartEntry[];
  readonly interactionsByOsClient: readonly OsClientRow[];
  readonly topMatchedIntents: readonly ChartEntry[];
  readonly unansweredQuestions: readonly UnansweredQuestion[];
  readonly unansweredQuestionsList: readonly RankedEntry[];
  readonly interactionsByMatchedArchetype: readonly RankedEntry[];
  readonly topMatchedIntentsDrivingDeflection: readonly RankedEntry[];
  readonly unansweredQuestionsWithoutKB: readonly RankedEntry[];
  readonly unansweredQuestionsWithKB: readonly RankedEntry[];
  readonly topUnansweredQuestionsByKeywordsGroup: readonly ChartEntry[];
  readonly interactionsByTopic: readonly ChartEntry[];
  /** Where all interactions are listed. */
  readonly interactionsTableUrl: string;
  readonly handleClickOnWidget: ClickHandler;
}
