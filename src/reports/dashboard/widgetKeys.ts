/** The figures of the dashboard, by the names under which saved views keep them. */
export const DASHBOARD_WIDGET_KEYS = {
  AUTOMATION_ESCALATIONS: 'automation_escalations',
  AUTOMATION_RATE: 'automation_rate',
  AUTOMATION_REPORTS_BY_STATUS: 'automation_reports_by_status',
  AUTOMATION_STATS: 'automation_stats',
  AUTOMATION_SUCCESS_RATE: 'automation_success_rate',
  DEFLECTED: 'deflected',
  DEFLECTION_BY_KB: 'deflection_by_kb',
  DEFLECTION_RATE: 'deflection_rate',
  DEFLECTION_STATS: 'deflection_stats',
  DOLLARS_SAVED: 'dollars_saved',
  FEEDBACK: 'feedback',
  FEEDBACK_DETAILS: 'feedback_details',
  GEO_DISTRIBUTION: 'geo_distribution',
  HELPFUL_FEEDBACK: 'helpful_feedback',
  INTENTS_DRIVING_AUTOMATION_REPORTS: 'top_intents_driving_automation',
  INTERACTIONS_BY_SOURCE: 'interactions_by_source',
  INTERACTIONS_CHANNEL: 'interactions_channel',
  INTERACTIONS_OS_CLIENT: 'interactions_os_client',
  INTERACTION_STATS: 'interaction_stats',
  KB_DEFLECTIONS: 'kb_deflections',
  MOBILE_INTERACTIONS: 'mobile_interactions',
  POSSIBLE_ABANDONED: 'possibly_abandoned',
  POSSIBLE_ABANDONED_RATE: 'possible_abandoned_rate',
  POSSIBLE_ABANDONED_STATS: 'possible_abandoned_stats',
  SUCCESSFUL_AUTOMATIONS: 'successful_automations',
  TOP_CONVERSATION_AREAS: 'interactions_by_matched_archetype',
  TOP_INTENTS_DRIVING_DEFLECTIONS: 'intents_driving_deflection',
  TOP_INTENTS_UNANSWERED_WITHOUT_KB: 'top_unanswered_questions_without_kb',
  TOP_INTENTS_UNANSWERED_WITH_KB: 'top_answered_questions_with_kb',
  TOP_INTERACTIONS_BY_TOPIC: 'interactions_by_topic',
  TOP_MATCHED_INTENTS: 'top_matched_intents',
  TOP_UNANSWERED_QUESTIONS: 'top_unanswered_questions',
  TOP_UNANSWERED_QUESTIONS_BY_KEYWORDS_GROUP: 'interactions_by_keywords_group',
  TOP_UNANSWERED_QUESTIONS_LIST: 'top_unanswered_questions_list',
  TOTAL_AUTOMATIONS: 'total_automations',
  TOTAL_DEFLECTIONS: 'total_deflections',
  TOTAL_INTERACTIONS: 'total_interactions',
  TRANSFERRED_TO_AGENT: 'transferred_to_agent',
  UNIQUE_USERS: 'unique_users',
} as const;

export type DashboardWidgetKey = (typeof DASHBOARD_WIDGET_KEYS)[keyof typeof DASHBOARD_WIDGET_KEYS];

/** The tiles behind which there is a list of interactions. */
export const CLICKABLE_STAT_WIDGETS: readonly string[] = [
  DASHBOARD_WIDGET_KEYS.TOTAL_INTERACTIONS,
  DASHBOARD_WIDGET_KEYS.MOBILE_INTERACTIONS,
  DASHBOARD_WIDGET_KEYS.DEFLECTION_BY_KB,
  DASHBOARD_WIDGET_KEYS.KB_DEFLECTIONS,
  DASHBOARD_WIDGET_KEYS.TOTAL_DEFLECTIONS,
  DASHBOARD_WIDGET_KEYS.TRANSFERRED_TO_AGENT,
  DASHBOARD_WIDGET_KEYS.POSSIBLE_ABANDONED,
  DASHBOARD_WIDGET_KEYS.TOTAL_AUTOMATIONS,
  DASHBOARD_WIDGET_KEYS.AUTOMATION_ESCALATIONS,
  DASHBOARD_WIDGET_KEYS.AUTOMATION_SUCCESS_RATE,
  DASHBOARD_WIDGET_KEYS.AUTOMATION_RATE,
  DASHBOARD_WIDGET_KEYS.SUCCESSFUL_AUTOMATIONS,
];

export function isClickableStatWidget(key: string): boolean {
  return CLICKABLE_STAT_WIDGETS.includes(key);
}
