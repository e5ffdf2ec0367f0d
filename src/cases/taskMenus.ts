import { CASE_ACTION_ITEMS, type CaseActionItem, type Task } from './records';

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
