import type { MessageId } from '#/i18n/messageIds';
import type { ViewIntl } from '#/i18n/useIntl';

/** What people read of the figures when they arrange them. */
export const VIEW_WIDGET_LABELS: Readonly<Record<string, MessageId>> = {
  automation_stats_widget: 'console.interactions.view_automation',
  deflected_widget: 'console.interactions.view_deflected',
  deflection_stats_widget: 'console.interactions.view_deflection_stats',
  possible_abandoned_stats_widget: 'console.interactions.view_abandonment',
  geo_distribution_widget: 'console.interactions.view_countries',
  helpful_feedback_widget: 'console.interactions.view_feedback',
  feedback_widget: 'console.interactions.view_feedback',
  feedback_details_widget: 'console.interactions.view_feedback_details',
  interaction_stats_widget: 'console.interactions.view_interaction_stats',
  interactions_channel_widget: 'console.interactions.view_channels',
  interactions_os_client_widget: 'console.interactions.view_os_client',
  interactions_by_matched_archetype_widget: 'console.interactions.view_conversation_areas',
  intents_driving_deflection_widget: 'console.interactions.view_driving_deflection',
  top_answered_questions_with_kb_widget: 'console.interactions.view_answered_with_kb',
  top_unanswered_questions_without_kb_widget: 'console.interactions.view_unanswered_without_kb',
  interactions_by_topic_widget: 'console.interactions.view_topics',
  top_matched_intents_widget: 'console.interactions.view_matched_intents',
  interactions_by_keywords_group_widget: 'console.interactions.view_keywords',
  top_unanswered_questions_widget: 'console.interactions.view_unanswered',
  top_unanswered_questions_list_widget: 'console.interactions.view_unanswered_list',
  automation_stats: 'console.interactions.view_automation_reports',
  automation_reports_by_status: 'console.interactions.view_automation_status',
  top_intents_driving_automation: 'console.interactions.view_driving_automation',
  interactions_by_source: 'console.interactions.view_sources',
  deflection_rate: 'console.interactions.deflection_rate',
  dollars_saved: 'console.interactions.dollars_saved',
  kb_deflections: 'console.interactions.kb_deflections',
  deflection_by_kb: 'console.interactions.deflections_by_kb',
  possibly_abandoned: 'console.interactions.possibly_abandoned',
  possible_abandoned_rate: 'console.interactions.possibly_abandoned_rate',
  mobile_interactions: 'console.interactions.mobile_interactions',
  total_deflections: 'console.interactions.total_deflections',
  total_interactions: 'console.interactions.total_interactions',
  transferred_to_agent: 'console.interactions.transferred_to_agent',
  unique_users: 'console.interactions.unique_users',
  automation_escalations: 'console.interactions.automation_escalations',
  automation_rate: 'console.interactions.automation_related',
  automation_success_rate: 'console.interactions.automation_success_rate',
  successful_automations: 'console.interactions.successful_automations',
  total_automations: 'console.interactions.total_automations',
  articles_stats_widget: 'console.kb.articles',
  suggested_articles: 'console.kb.suggested',
  added_articles: 'console.kb.added',
  updated_articles: 'console.kb.updated',
  kbs_added_updated_overtime: 'console.kb.added_updated',
  kbs_suggested_overtime: 'console.kb.suggestions',
  published_by_source: 'console.kb.by_source',
  top_suggested: 'console.kb.top_suggested',
  least_suggested: 'console.kb.least_suggested',
  kbs_by_language: 'console.kb.by_language',
};

/** A figure that has no words here reads as its name: "Old Figure". */
export function nameWidget(widget: string, intl: ViewIntl): string {
  const id = Object.hasOwn(VIEW_WIDGET_LABELS, widget) ? VIEW_WIDGET_LABELS[widget] : undefined;
  if (id) return intl.formatMessage({ id });
  const words = widget.split('_').filter(Boolean);
  return words.map((word) => word.charAt(0).toUpperCase() + word.slice(1)).join(' ');
}
