/*
 * Lists as plain data the columns that the table of interactions can show, tying a field of
 * `DrillDownRow` to the id of its heading. `useInteractionColumns` turns the entries into the
 * options of the table, with the default ones in front and otherwise in the order given here.
 * `useFilterAttributes` reads the same entries to name the server's fields in the filters. A new
 * entry therefore shows up in the choice of columns and among the labels of the filters.
 */
import type { MessageId } from '#/i18n/messageIds';
import type { DataModuleName } from '#/lumeno/records';
import type { DrillDownRow } from '../dashboard/toDrillDownRows';

/**
 * What is left out of an entry is filled in by its readers: `useInteractionColumns` takes `module`
 * as "text" and `isEditable` as false, and `useFilterAttributes` takes `attribute` where there is
 * no `csvKey`. So `user_id`, which has none, is labelled under its own name there.
 */
interface InteractionColumn {
  /**
   * Also the identity of a column: `useInteractionColumns` matches remembered entries with options
   * by this name and takes the first hit, so it has to be unique in the list.
   */
  readonly attribute: keyof DrillDownRow;
  /**
   * An id and not a text, because the list is built once when the module loads, while the language
   * is known only when a hook formats it.
   */
  readonly label: MessageId;
  /**
   * How the cell is drawn. Yes-or-no columns such as `deflected` ask for "checkbox".
   */
  readonly module?: DataModuleName;
  /**
   * Set for `deflected` alone; the other columns can just be read.
   */
  readonly isEditable?: boolean;
  /** What the server calls the column in a file. It has no name for all of them. */
  readonly csvKey?: string;
  /** Shown until somebody chooses other ones. */
  readonly isDefault?: boolean;
}

/** Everything that the table can show of an interaction. */
export const INTERACTION_TABLE_COLUMNS: readonly InteractionColumn[] = [
  // Sorted by the moment itself, which only looks like a text.
  { attribute: 'created', label: 'label.created', csvKey: 'sys_date_created', isDefault: true },
  {
    attribute: 'interactionText',
    label: 'console.drill_down.phrase',
    csvKey: 'interaction_text',
    isDefault: true,
  },
  {
    attribute: 'requester',
    label: 'console.drill_down.requester',
    csvKey: 'user_name',
    isDefault: true,
  },
  {
    attribute: 'matchedIntent',
    label: 'console.drill_down.intent',
    csvKey: 'actual_matched_intent',
    isDefault: true,
  },
  { attribute: 'state', label: 'console.drill_down.location_state', csvKey: 'state' },
  { attribute: 'country', label: 'console.drill_down.location_country', csvKey: 'country' },
  { attribute: 'ticketNumber', label: 'console.drill_down.ticket', csvKey: 'case_reference' },
  {
    attribute: 'department',
    label: 'console.drill_down.department',
    csvKey: 'qvr_service_department',
    isDefault: true,
  },
  { attribute: 'source', label: 'label.source', csvKey: 'source', isDefault: true },
  {
    attribute: 'response',
    label: 'console.drill_down.no_response',
    module: 'checkbox',
    csvKey: 'no_response',
    isDefault: true,
  },
  {
    attribute: 'kb_response',
    label: 'console.drill_down.kb_suggested',
    module: 'checkbox',
    csvKey: 'kb_response',
  },
  {
    attribute: 'helpfulSurvey',
    label: 'console.drill_down.helpful',
    csvKey: 'helpful_feedback',
    isDefault: true,
  },
  {
    attribute: 'deflected',
    label: 'console.interactions.deflected',
    module: 'checkbox',
    isEditable: true,
    csvKey: 'deflected',
    isDefault: true,
  },
  { attribute: 'channel', label: 'console.drill_down.channel', csvKey: 'channel' },
  { attribute: 'os', label: 'console.drill_down.os', csvKey: 'os' },
  { attribute: 'client', label: 'console.drill_down.client', csvKey: 'client' },
  {
    attribute: 'matched_archetype_intent',
    label: 'console.drill_down.archetype',
    csvKey: 'matched_archetype_intent',
  },
  { attribute: 'intent_reviewed', label: 'console.drill_down.reviewed', csvKey: 'intent_reviewed' },
  {
    attribute: 'actual_matched_application',
    label: 'console.drill_down.application',
    csvKey: 'actual_matched_application',
  },
  {
    attribute: 'support_feedback',
    label: 'console.drill_down.support_feedback',
    csvKey: 'support_feedback',
  },
  {
    attribute: 'task_feedback',
    label: 'console.drill_down.case_feedback',
    csvKey: 'task_feedback',
  },
  {
    attribute: 'service_department',
    label: 'console.common.service_department',
    csvKey: 'service_department',
  },
  {
    attribute: 'qvr_service_team',
    label: 'console.common.service_team',
    csvKey: 'qvr_service_team',
  },
  { attribute: 'keywords', label: 'console.drill_down.keywords', csvKey: 'keywords' },
  {
    attribute: 'actual_matched_application_type',
    label: 'console.drill_down.type',
    csvKey: 'actual_matched_application_type',
  },
  {
    attribute: 'automationStatus',
    label: 'console.drill_down.automation_status',
    csvKey: 'automation_status',
  },
  {
    attribute: 'duplicate_tickets',
    label: 'console.drill_down.duplicates',
    csvKey: 'duplicate_tickets',
  },
  {
    attribute: 'possibly_abandoned',
    label: 'console.drill_down.abandoned',
    csvKey: 'possibly_abandoned',
    isDefault: true,
  },
  { attribute: 'user_id', label: 'console.drill_down.user_email' },
];
