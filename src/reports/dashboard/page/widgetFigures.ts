import type { DashboardChartKey } from '../widgets/buildInteractionWidgets';
import type { DashboardFigure } from './useFigures';

/** What a widget has to wait for. */
export const WIDGET_FIGURES: Readonly<Record<DashboardChartKey, DashboardFigure>> = {
  interaction_stats: 'getCounters',
  deflection_stats: 'getCounters',
  possible_abandoned_stats: 'getCounters',
  automation_stats: 'automationStats',
  automation_reports_by_status: 'automationByStatus',
  top_intents_driving_automation: 'getTopIntentsDrivingAutomation',
  deflected: 'getDeflectedNoDeflectedData',
  geo_distribution: 'getGeoDistribution',
  helpful_feedback: 'getContentFeedback',
  feedback_details: 'getContentFeedback',
  interactions_channel: 'getInteractionsByChannel',
  interactions_os_client: 'getInteractionsByOsClient',
  top_matched_intents: 'getTopMatchedIntents',
  top_unanswered_questions: 'getTopUnansweredQuestions',
  top_unanswered_questions_list: 'getTopUnansweredQuestions',
  interactions_by_keywords_group: 'getTopUnansweredQuestionsByKeywordsGroup',
  interactions_by_topic: 'getInteractionsByTopic',
  interactions_by_matched_archetype: 'getInteractionsByMatchedArchetype',
  intents_driving_deflection: 'getTopMatchedIntentsDrivingDeflection',
  top_unanswered_questions_without_kb: 'getTopUnansweredWithoutKB',
  top_answered_questions_with_kb: 'getTopUnansweredWithKB',
  interactions_by_source: 'interactionsBySource',
};
