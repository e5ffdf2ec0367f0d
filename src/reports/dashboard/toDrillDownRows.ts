import { printLocalDate } from '#/core/dates/dateOperations';
import { readDate, type DateInput } from '#/core/dates/readDate';
import type { Interaction } from './records';

export type DrillDownRow = ReturnType<typeof toDrillDownRow>;

/** Interactions as their table shows them. */
export function toDrillDownRows(records: readonly Interaction[] = []): readonly DrillDownRow[] {
  return records.map(toDrillDownRow);
}

function toDrillDownRow(record: Interaction) {
  const place = record.location_hierarchy as { readonly state?: unknown } | null | undefined;
  const { possibly_abandoned: isAbandoned } = record;
  const date = readDate(record.date as DateInput);
  return {
    actualMatchedIntentEID: record.actual_matched_intent_eid,
    actual_matched_application: record.actual_matched_application,
    actual_matched_application_type: record.actual_matched_application_type,
    channel: record.channel || '-',
    client: record.client || '-',
    conversation_channel: record.conversation_channel,
    country: record.iso_country_code,
    created: date.isValid() ? printLocalDate(date) : '-',
    deflected: record.deflected,
    department: record.qvr_service_department,
    duplicate_tickets: record.duplicate_tickets,
    eid: record.eid,
    qvr_service_team: record.qvr_service_team,
    helpfulSurvey: record.helpful_feedback,
    intent_reviewed: record.intent_reviewed,
    interactionText: record.interaction_text,
    interaction_eid: record.interaction_eid,
    kb_response: record.kb_response ?? '-',
    keywords: record.keywords ?? '-',
    matchedIntent: record.actual_matched_intent,
    matched_archetype_intent: record.matched_archetype_intent,
    os: record.os || '-',
    possibly_abandoned: typeof isAbandoned === 'boolean' ? (isAbandoned ? 'Yes' : 'No') : '-',
    requester: record.user_name,
    response: record.no_response,
    service_department: record.service_department,
    source: record.source,
    state: place?.state,
    support_feedback: record.support_feedback,
    task_feedback: record.task_feedback,
    ticketNumber: record.case_reference,
    automationStatus: record.automation_status,
    user_id: record.user_id,
  };
}
