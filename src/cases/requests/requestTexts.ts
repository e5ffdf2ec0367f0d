import { formatMessage } from '#/i18n/formatMessage';
import { joinNames } from '#/i18n/joinNames';
import type { MessageId } from '#/i18n/messageIds';
import { TASK_STATUSES, TASK_TYPES } from '../records';
import { writeTaskStatus } from '../taskTexts';
import { REQUEST_APPROVAL_STATES, type ApprovalInfo } from './records';

const {
  APPROVED,
  PENDING_EXTERNAL_APPROVALS,
  PENDING_MANAGER_APPROVAL,
  PENDING_TEAM_APPROVAL,
  REJECTED,
  WORKING,
} = REQUEST_APPROVAL_STATES;

const PENDING: readonly unknown[] = [
  PENDING_EXTERNAL_APPROVALS,
  PENDING_MANAGER_APPROVAL,
  PENDING_TEAM_APPROVAL,
];

const writeWorking = () => `${formatMessage({ id: 'label.working' })}..`;

/** How far a request is. */
export function formatStatus({ status }: ApprovalInfo): string {
  if (PENDING.includes(status)) return formatMessage({ id: 'label.pending_approval' });
  return status === WORKING ? writeWorking() : writeTaskStatus(status);
}

/** Who has to approve a request. */
export function formatApprovalType({ approval_type: types, status }: ApprovalInfo): string {
  if (types?.length === 0 && status === APPROVED) {
    return formatMessage({ id: 'label.no_approval_needed' });
  }
  if (types?.length === 0 && status === WORKING) return writeWorking();
  if (types?.[0]?.type === TASK_TYPES.EXTERNAL_APPROVALS) return formatExternal(types, status);
  return joinNames(
    (types ?? []).map(({ type, service_team_name: team = '' }) =>
      type === TASK_TYPES.APPROVAL_MANAGER ? formatMessage({ id: 'label.manager' }) : team,
    ),
  );
}

/** People who were asked by name are many, and are counted. */
function formatExternal(
  types: NonNullable<ApprovalInfo['approval_type']>,
  status: string | undefined,
): string {
  const title = formatMessage({ id: 'label.external_approvals' });
  if (status === APPROVED) return title;
  const write = (id: MessageId, count: number) =>
    count > 0 && formatMessage({ id, values: { count } });
  if (status === REJECTED) return `${title} (${write('ui.cases.rejected', 1)})`;
  const count = (wanted: string) => types.filter((entry) => entry.status === wanted).length;
  const parts = [
    write('ui.cases.approved', count(TASK_STATUSES.APPROVED)),
    write('ui.cases.pending', count(TASK_STATUSES.PENDING_APPROVAL)),
  ].filter((part) => part !== false);
  return parts.length > 0 ? `${title} (${joinNames(parts)})` : title;
}
