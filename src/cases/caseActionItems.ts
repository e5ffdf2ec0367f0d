import type { MessageId } from '#/i18n/messageIds';
import type { IconName } from '#/ui/kit/icons';
import type { Task } from './records';

/** The spelling "ASSING" is the one that menus and their owners compare. */
export const CASE_ACTIONS = {
  APPROVE: 'APPROVE',
  ASSIGN: 'ASSING',
  ASSING_TO_ME: 'ASSING_TO_ME',
  DISCARD: 'DISCARD',
  REJECT: 'REJECT',
  RESOLVE: 'RESOLVE',
  RE_OPEN: 'RE_OPEN',
  TEACH_TELLWYN: 'TEACH_TELLWYN',
  VIEW: 'VIEW',
} as const;

export interface CaseActionItem {
  readonly action?: (typeof CASE_ACTIONS)[keyof typeof CASE_ACTIONS];
  readonly icon?: IconName;
  readonly text: MessageId;
}

export const CASE_ACTION_ITEMS = {
  APPROVE: { action: CASE_ACTIONS.APPROVE, icon: 'check', text: 'label.approve' },
  ASSIGN: { action: CASE_ACTIONS.ASSIGN, icon: 'user', text: 'label.assign' },
  ASSING_TO_ME: { action: CASE_ACTIONS.ASSING_TO_ME, icon: 'user', text: 'label.assign_to_me' },
  CANCEL: { text: 'label.cancel' },
  CREATE: { text: 'label.create_case' },
  CREATE_SUBTASK: { text: 'label.create_subtask' },
  DISCARD: { action: CASE_ACTIONS.DISCARD, icon: 'trash', text: 'label.discard' },
  REJECT: { action: CASE_ACTIONS.REJECT, icon: 'close', text: 'label.reject' },
  RESOLVE: { action: CASE_ACTIONS.RESOLVE, icon: 'check', text: 'label.resolve' },
  RE_OPEN: { action: CASE_ACTIONS.RE_OPEN, icon: 'undo', text: 'label.re_open' },
  TEACH_TELLWYN: { action: CASE_ACTIONS.TEACH_TELLWYN, text: 'label.teach_tellwyn' },
  UPDATE: { text: 'label.update' },
  VIEW: { action: CASE_ACTIONS.VIEW, icon: 'eye', text: 'label.view' },
} as const satisfies Record<string, CaseActionItem>;

const { APPROVE, ASSIGN, DISCARD, REJECT, RESOLVE, RE_OPEN } = CASE_ACTION_ITEMS;

const MENUS: Readonly<Record<string, readonly CaseActionItem[]>> = {
  pending_approval: [REJECT, APPROVE],
  rejected: [DISCARD],
  approved: [DISCARD],
  discarded: [RE_OPEN],
  resolved: [RE_OPEN],
  cancelled_by_agent: [RE_OPEN],
  cancelled_by_user: [RE_OPEN],
};

/** What the card of a task offers as matters stand. */
export function getMenusForTask({ owner, status = '' }: Partial<Task> = {}) {
  if (status === 'open') return owner ? [RESOLVE, ASSIGN] : [ASSIGN, DISCARD];
  return Object.hasOwn(MENUS, status) ? (MENUS[status] ?? []) : [];
}
