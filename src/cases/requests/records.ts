export const REQUEST_APPROVAL_STATES = {
  APPROVED: 'approved',
  PENDING_APPROVAL: 'pending_approval',
  PENDING_EXTERNAL_APPROVALS: 'pending_external_approvals',
  PENDING_MANAGER_APPROVAL: 'pending_manager_approval',
  PENDING_TEAM_APPROVAL: 'pending_team_approval',
  REJECTED: 'rejected',
  /** The server is still finding out who has to approve. */
  WORKING: 'working',
} as const;

/** Who has to approve a request, and how far that is. */
export interface ApprovalInfo {
  /** Mostly one of `REQUEST_APPROVAL_STATES`. */
  readonly status?: string;
  readonly approval_type?: readonly {
    readonly type?: string;
    readonly status?: string;
    readonly service_team_name?: string;
  }[];
}
