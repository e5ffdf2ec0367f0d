/**
 * What the server knows of an interaction, one thing that somebody has said to the agent. These are the names in filters,
 * in the address of the table of interactions, and in the `drillDownIdentifier` of whatever leads there.
 */
export const INTERACTION_REPORT_FIELDS = {
  ACTUAL_MATCHED_APPLICATION: 'actual_matched_application',
  ACTUAL_MATCHED_APPLICATION_EID: 'actual_matched_application_eid',
  ACTUAL_MATCHED_APPLICATION_TYPE: 'actual_matched_application_type',
  ACTUAL_MATCHED_ARCHETYPE: 'matched_archetype_intent',
  ACTUAL_MATCHED_INTENT: 'actual_matched_intent',
  AUTOMATION_STATUS: 'automation_status',
  CASE_REFERENCE: 'case_reference',
  CHANNEL: 'channel',
  CLIENT: 'client',
  DEFLECTED: 'deflected',
  END_DATE: 'end_date',
  QVR_SERVICE_DEPARTMENT: 'qvr_service_department',
  HELPFUL: 'helpful_feedback',
  INTERACTIONS_BY_SOURCE: 'source',
  INTERACTION_TEXT: 'interaction_text',
  ISO_COUNTRY_CODE: 'iso_country_code',
  KB_ARTICLES: 'kb_articles',
  KB_DISPLAYED: 'kb_displayed',
  KB_RESPONSE: 'kb_response',
  KB_RESULTS: 'kb_results',
  KEYWORDS: 'keywords',
  LIST_SEARCH_TERM: 'list_searchTerm',
  NO_RESPONSE: 'no_response',
  OS: 'os',
  POSSIBLE_ABANDONED: 'possibly_abandoned',
  POSSIBLE_DUPLICATES: 'duplicate_tickets',
  START_DATE: 'start_date',
  USER_DEPARTMENT: 'user_department',
  USER_EMAIL: 'user_email',
  USER_ID: 'user_id',
  USER_LANGUAGE: 'user_language',
} as const;

export const MOBILE_OS_LIST = ['Android', 'iOS'] as const;

/** Of the topics that the agent knows, small talk is one of its own. */
export const APPLICATION_TYPES = { CHITCHAT: 'chitchat' } as const;

/** The programs in which people talk to the agent; the first is ours. */
export const INTERACTION_CLIENTS = {
  TELLWYN: 'Tellwyn',
  CHROME: 'Chrome',
  EDGE: 'Edge',
  MOBILE_CHROME: 'Mobile Chrome',
  MOBILE_SAFARI: 'Mobile Safari',
  OTHER: 'Other',
  SAFARI: 'Safari',
} as const;

/** The server writes these two in any case. */
export const INTERACTION_CHANNELS = { SLACK: 'Slack', TEAMS: 'Teams' } as const;
