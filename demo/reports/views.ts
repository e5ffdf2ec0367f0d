/*
 * Holds two fixed dashboard layouts as plain data, built once when the module loads. An entry is
 * either a single widget or a group, which is a widget with child tiles of the same shape. The two
 * helpers below mark whatever they build as active. An entry that should be listed but switched
 * off spreads the helper's result and then sets the flag to false, in that order, or the helper's
 * true would win.
 */
import type { Fields } from '../engine/records';

/** Which figures the dashboards show, and in which order, by the names of their saved views. */
export const INTERACTION_VIEWS: Fields = {
  default: [
    group('interaction_stats', 'total_interactions', 'unique_users', 'mobile_interactions'),
    group(
      'deflection_stats',
      'total_deflections',
      'deflection_rate',
      'transferred_to_agent',
      'dollars_saved',
      'deflection_by_kb',
      'kb_deflections',
    ),
    show('deflected_widget'),
    show('helpful_feedback_widget'),
    show('feedback_details_widget'),
    show('top_matched_intents_widget'),
    show('top_unanswered_questions_widget'),
    show('interactions_by_matched_archetype_widget'),
    show('intents_driving_deflection_widget'),
    show('top_intents_driving_automation'),
    group('possible_abandoned_stats', 'possibly_abandoned', 'possible_abandoned_rate'),
    group(
      'automation_stats',
      'total_automations',
      'successful_automations',
      'automation_escalations',
      'automation_rate',
      'automation_success_rate',
    ),
    show('geo_distribution_widget'),
    show('interactions_channel_widget'),
    show('interactions_os_client_widget'),
    show('interactions_by_source'),
    show('automation_reports_by_status'),
    show('interactions_by_topic_widget'),
    show('interactions_by_keywords_group_widget'),
    show('top_unanswered_questions_list_widget'),
    show('top_unanswered_questions_without_kb_widget'),
    show('top_answered_questions_with_kb_widget'),
  ],
  'What we save': [
    group(
      'deflection_stats',
      'dollars_saved',
      'total_deflections',
      'deflection_rate',
      'transferred_to_agent',
      'deflection_by_kb',
      'kb_deflections',
    ),
    show('deflected_widget'),
    show('intents_driving_deflection_widget'),
    show('top_intents_driving_automation'),
    { ...group('interaction_stats', 'total_interactions', 'unique_users'), active: false },
    { ...show('top_unanswered_questions_list_widget'), active: false },
  ],
};

/**
 * Takes one parameter on purpose: group passes it straight to map, which also hands over index and
 * array, so a second parameter would receive the tile's index.
 */
function show(widget: string) {
  return { widget, active: true };
}

/**
 * Only the group's own name gets the suffix. A group 'automation_stats' with the tile
 * 'automation_rate' becomes the widget 'automation_stats_widget' with one child named
 * 'automation_rate'.
 */
function group(name: string, ...tiles: readonly string[]) {
  return { ...show(`${name}_widget`), children: tiles.map(show) };
}
