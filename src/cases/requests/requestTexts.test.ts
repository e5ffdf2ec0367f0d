import { expect, test } from 'vitest';
import type { ApprovalInfo } from './records';
import { formatApprovalType, formatStatus } from './requestTexts';

const external = (...statuses: string[]): ApprovalInfo['approval_type'] =>
  statuses.map((status) => ({ type: 'external_approvals', status }));
const approved = 'approved';
const pending = 'pending_approval';

test.each<[string, string, ApprovalInfo]>([
  ['Approved', 'No Approval Needed', { status: approved, approval_type: [] }],
  ['Working..', 'Working..', { status: 'working', approval_type: [] }],
  [
    'Pending Approval',
    'Manager, Orders',
    {
      status: 'pending_manager_approval',
      approval_type: [{ type: 'approval_manager' }, { service_team_name: 'Orders' }],
    },
  ],
  [
    'Pending Approval',
    'External Approvals (2 Approved, 1 Pending Approval)',
    {
      status: 'pending_external_approvals',
      approval_type: external(approved, pending, approved),
    },
  ],
  [
    'Pending Approval',
    'External Approvals (2 Pending Approvals)',
    { status: 'pending_external_approvals', approval_type: external(pending, pending) },
  ],
  [
    'Rejected',
    'External Approvals (1 Rejected)',
    { status: 'rejected', approval_type: external('rejected') },
  ],
  ['Cannot reproduce', '', { status: 'cannot_reproduce' }],
  ['', '', {}],
])('a request reads "%s", "%s"', (status, type, info) => {
  expect([formatStatus(info), formatApprovalType(info)]).toEqual([status, type]);
});
