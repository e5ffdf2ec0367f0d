import type { MessageId } from '#/i18n/messageIds';
import { TASK_STATUSES } from './records';

export const LIST_FILTER_TYPES = {
  CHECKBOX: 'checkbox',
  DROPDOWN: 'dropdown',
  DROPRADIO: 'dropradio',
  LOCATION: 'location',
  RADIO: 'radio',
  USER: 'user',
} as const;

export const CASE_FILTER_KEYS = {
  ASSIGNED_TO: 'assignTo',
  CUSTOM_STATE: 'customState',
  LOCATION: 'location',
  REPORTED_BY: 'reported',
  SORT_BY: 'sort',
  STATE: 'stateIs',
  TIME_PERIOD: 'time',
  TYPE: 'type',
} as const;

export const CASE_FILTER_LABELS = {
  ALPHABETICAL: 'label.alphabetical',
  ASSIGNED_TO: 'label.assign_to',
  LOCATION: 'label.location',
  REQUESTED_BY: 'label.requested_by',
  SHOW: 'label.show',
  SORT_BY: 'label.sort_by',
  STATE: 'label.state',
  TIME: 'label.time',
  TIME_PERIOD: 'label.time_period',
  TYPE: 'label.type',
} as const satisfies Record<string, MessageId>;

/** Those that name a way to sort are the server's names of fields. */
export const CASE_FILTER_VALUES = {
  ALL: 'all',
  ALL_SUBSTATES: 'all_substates',
  ALPHABETICAL: 'alphabetical',
  ASCENDING: '+',
  ASSIGNED: 'owner__last_name',
  ASSIGNED_TO_SPECIFIC_USER: 'assigned_to_specific_user',
  AUTHOR: 'author__last_name',
  DATE_CREATED: 'sys_date_created',
  DESCENDING: '-',
  LAST_UPDATED: 'sys_date_updated',
  LOCATION_NAME: 'location__name',
  ME: 'me',
  REPORTED_BY_SPECIFIC_USER: 'reported_by_specific_user',
  SPECIFIC_LOCATION: 'specific_location',
  SPECIFIC_SUBSTATE: 'specific_substate',
  SPECIFIC_TYPE: 'specific_type',
  TIME: 'time',
  UNASSIGNED: 'unassigned',
  WITHOUT_SUBSTATE: 'without_substate',
} as const;

const SUBSTATES = {
  type: LIST_FILTER_TYPES.DROPDOWN,
  options: [],
  input: { placeholder: 'label.select_substates' },
} as const;

export const CASE_STATE_FILTER_OPTIONS = [
  { text: 'label.open', value: TASK_STATUSES.OPEN, checked: true, ...SUBSTATES },
  { text: 'label.resolved', value: TASK_STATUSES.RESOLVED, ...SUBSTATES },
  { text: 'label.cancelled_by_agent', value: TASK_STATUSES.CANCELLED_BY_AGENT, ...SUBSTATES },
  { text: 'label.discarded', value: TASK_STATUSES.DISCARDED, ...SUBSTATES },
] as const;
