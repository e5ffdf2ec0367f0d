/*
 * Ties the metric names found in report data to the message ids under which people see them. One
 * table gives code a constant for each name, a union type is derived from its values, and a second
 * table is keyed by that union, so the three have to change together. A name can be looked up in
 * the second table, and the id it yields still needs translating.
 */
import type { MessageId } from '#/i18n/messageIds';

/** What the server counts, by the names that the rows of its reports have. People read `REPORT_METRIC_TEXTS`. */
export const REPORT_METRICS = {
  ACCURATE_CONTENT_BUT_ASKING_FOR_HELP: 'Accurate content but asking for help',
  AUTOMATED_INCIDENTS: 'Automated Incidents',
  AUTOMATED_RESOLUTIONS: 'Automated Resolutions',
  AUTOMATED_SERVICE_REQUESTS: 'Automated Service Requests',
  CC_INTERACTIONS: 'Chit Chat Interactions',
  HELPFUL_FAQS: 'Helpful FAQs',
  INCIDENTS: 'Incidents',
  NCC_INTERACTIONS: 'Non Chit Chat Interactions',
  NEEDS_CONTENT_NO_MATCH: 'Needs content - No match',
  NEEDS_CONTENT_NO_RESPONSE: 'Needs content - No response',
  NEW_EMPLOYEES: 'New Employees',
  NEW_INTENTS: 'New Intents',
  NOT_HELPFUL_FAQS: 'Not Helpful FAQs',
  NO_FEEDBACK_FAQS: 'No feedback received FAQs',
  PERCENTAGE_AUTOMATED_RESOLUTIONS: '% of Automated Resolutions',
  RETURNING_EMPLOYEES: 'Returning Employees',
  SERVICE_REQUESTS: 'Service Requests',
  TOTAL_EMPLOYEES: 'Total Employees',
  TOTAL_FAQS: 'Total FAQs',
  TOTAL_INTERACTIONS: 'Total Tellwyn Interactions',
  UNIQUE_EMPLOYEES: 'Unique Employees',
  UNKNOWN_EMPLOYEE_PHRASES: 'Unknown Employee Phrases',
} as const;

/**
 * The union holds the values, such as 'Helpful FAQs', not the keys, such as HELPFUL_FAQS. It rests
 * on `as const` above: without that each value would widen to string, and so would this type.
 */
export type ReportMetric = (typeof REPORT_METRICS)[keyof typeof REPORT_METRICS];

/**
 * The Record type makes the compiler demand a text for each metric, so a name added above but not
 * here fails to build. Keys must equal the values above letter for letter, spaces and hyphens
 * included. At run time a name that is not listed yields undefined.
 */
export const REPORT_METRIC_TEXTS: Readonly<Record<ReportMetric, MessageId>> = {
  'Accurate content but asking for help': 'console.reports.asking_for_help',
  'Automated Incidents': 'console.reports.automated_incidents',
  'Automated Resolutions': 'console.reports.automated_resolutions',
  'Automated Service Requests': 'console.reports.automated_requests',
  'Chit Chat Interactions': 'console.reports.chit_chat_interactions',
  'Helpful FAQs': 'console.reports.helpful_faqs',
  Incidents: 'console.reports.incidents',
  'Non Chit Chat Interactions': 'console.reports.non_chit_chat_interactions',
  'Needs content - No match': 'console.reports.no_match',
  'Needs content - No response': 'console.reports.no_response',
  'New Employees': 'console.reports.new_employees',
  'New Intents': 'console.reports.new_intents',
  'Not Helpful FAQs': 'console.reports.not_helpful_faqs',
  'No feedback received FAQs': 'console.reports.no_feedback_faqs',
  '% of Automated Resolutions': 'console.reports.percent_automated',
  'Returning Employees': 'console.reports.returning_employees',
  'Service Requests': 'console.reports.service_requests',
  'Total Employees': 'console.reports.total_employees',
  'Total FAQs': 'console.reports.total_faqs',
  'Total Tellwyn Interactions': 'console.reports.total_interactions',
  'Unique Employees': 'console.reports.unique_employees',
  'Unknown Employee Phrases': 'console.reports.unknown_phrases',
};
