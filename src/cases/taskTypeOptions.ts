import type { MessageId } from '#/i18n/messageIds';
import type { TaskType } from './records';

type Translate = (message: { readonly id: MessageId }) => string;
type TypeOption = readonly [text: MessageId, value: TaskType];

const CASE_TYPE_OPTIONS: readonly TypeOption[] = [
  ['label.case', 'case'],
  ['label.incident', 'incident'],
  ['label.service_request', 'qvr_service_request'],
  ['label.service_request', 'service_request'],
];
const HIGH_LEVEL_TYPE_OPTIONS: readonly TypeOption[] = [
  ['label.case', 'case'],
  ['label.incident', 'incident'],
  ['label.service_request', 'qvr_service_request'],
  ['label.purchase_request', 'purchase_request'],
  ['label.action_item', 'action_item'],
];

const createOptions = (options: readonly TypeOption[], formatMessage: Translate) =>
  options.map(([id, value]) => ({ key: value, text: formatMessage({ id }), value }));

export const caseTaskTypeOptions = (formatMessage: Translate) =>
  createOptions(CASE_TYPE_OPTIONS, formatMessage);

export const highLevelTaskTypeOptions = (formatMessage: Translate) =>
  createOptions(HIGH_LEVEL_TYPE_OPTIONS, formatMessage);
