import { toLanguageTag } from '#/core/dates/toLanguageTag';
import { formatMessage } from '#/i18n/formatMessage';
import type { MessageId } from '#/i18n/messageIds';
import { toMessageId } from '#/i18n/toMessageId';
import { TASK_TYPES, type Task } from './records';
import { caseTaskTypeOptions, highLevelTaskTypeOptions } from './taskTypeOptions';

/** A state in words, also one that the catalogue doesn't know. */
export function writeTaskStatus(status = ''): string {
  return status && formatMessage({ id: toMessageId('label', status) });
}

/** A type in words, also one that nobody can choose. */
export function writeTaskType(type = ''): string {
  const options = [caseTaskTypeOptions, highLevelTaskTypeOptions].flatMap((create) =>
    create(formatMessage),
  );
  const text = options.find(({ value }) => value === type)?.text;
  return text ?? (type && formatMessage({ id: toMessageId('label', type) }));
}

/** Who decides on an approval. */
export function getApprovalTypeText(type: string | undefined): MessageId {
  if (type === TASK_TYPES.APPROVAL_MANAGER) return 'label.manager_approvals';
  return type === TASK_TYPES.APPROVAL_TEAM ? 'label.approval_team' : 'label.external_approvals';
}

/** What people know an approval by. */
export function writeApprovalNumber({ id, ref_num: number = '', type }: Task): string {
  return type === TASK_TYPES.EXTERNAL_APPROVALS ? `EXT-APP ${id}` : number;
}

/** "9/4/2026 8:30 PM"; nothing for what is no moment. */
export function writeMoment(moment: string | undefined, locale: string): string {
  const date = new Date(moment ?? '');
  if (Number.isNaN(date.getTime())) return '';
  const tag = toLanguageTag(locale);
  return `${date.toLocaleDateString(tag)} ${date.toLocaleTimeString(tag, { timeStyle: 'short' })}`;
}
