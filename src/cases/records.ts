import type { UnknownRecord } from '#/core/entities/entityRecords';

/** Screens show the text of "label." and the value. */
export const TASK_STATUSES = {
  APPROVED: 'approved',
  ARCHIVED: 'archived',
  ASSIGNED: 'assigned',
  CANCELLED_BY_AGENT: 'cancelled_by_agent',
  CANCELLED_BY_USER: 'cancelled_by_user',
  CANNOT_REPRODUCE: 'cannot_reproduce',
  CLOSED: 'closed',
  DISCARDED: 'discarded',
  DUPLICATE: 'duplicate',
  LEARNED: 'learned',
  OPEN: 'open',
  PENDING_APPROVAL: 'pending_approval',
  REJECTED: 'rejected',
  RESOLVED: 'resolved',
  SUBMITTED: 'submitted',
  VALIDATED: 'validated',
} as const;

export const CASE_TASK_TYPES = {
  CASE: 'case',
  INCIDENT: 'incident',
  SERVICE_REQUEST: 'qvr_service_request',
  /** A request of the outside service-management system. */
  SNOW_SERVICE_REQUEST: 'service_request',
} as const;

export const TASK_TYPES = {
  ...CASE_TASK_TYPES,
  /** Decided by the requester's manager, by a service team, and by one named person, the owner. */
  APPROVAL_MANAGER: 'approval_manager',
  APPROVAL_TEAM: 'approval_team',
  EXTERNAL_APPROVALS: 'external_approvals',
  AUTOMATION: 'automation',
  CHANGE_REQUEST: 'change_request',
  DEFLECT_REQUEST: 'deflect_request',
  TASK: 'task',
} as const;

export const HIGH_LEVEL_TASK_TYPES = {
  ACTION_ITEM: 'action_item',
  CASE: 'case',
  CATALOG_REQUEST: 'purchase_request',
  INCIDENT: 'incident',
  SERVICE_REQUEST: 'qvr_service_request',
} as const;

type ValueOf<Table> = Table[keyof Table];
export type TaskStatus = ValueOf<typeof TASK_STATUSES>;
export type TaskType = ValueOf<typeof TASK_TYPES> | ValueOf<typeof HIGH_LEVEL_TASK_TYPES>;

export interface TaskNote {
  readonly id: number;
  /** Id of the person who wrote it. */
  readonly author: number;
  readonly notes: string;
  readonly sys_date_created: string;
}

export interface ApprovalDetails {
  readonly approval_questions?: readonly { readonly question: string; readonly answer: string }[];
  /** What else the same request needs. */
  readonly other_approvals?: readonly {
    readonly ref_num: string;
    readonly service_team: string;
    readonly type: string;
    readonly approval_status: string;
  }[];
}

interface PersonSummary {
  readonly id: number;
  readonly last_name?: string;
}

export interface LocationAncestry extends UnknownRecord {
  /** The location itself is the last of them. */
  readonly ancestry_id_list?: readonly number[];
}

/** What an agent has to ask the virtual agent before doing something with a task. */
export interface TaskCondition extends UnknownRecord {
  readonly is_condition_satisfied?: boolean;
  /** Eid of the answer with which the search begins. */
  readonly task_intent?: string | null;
}

/** What a task knows of its parent and of its subtasks. */
interface TaskSummary {
  readonly ref_num: string;
  readonly title: string;
  readonly status: string;
  readonly owner_id?: number | null;
  readonly service_team_id?: number | null;
  /** Whether the current user may open it. */
  readonly context_user_perms?: boolean;
}

/** A case, an approval or a request. Lists send fewer fields than a single record. */
export interface Task {
  readonly id: number;
  readonly eid?: string;
  /** The number that people know it by. */
  readonly ref_num?: string;
  readonly title?: string;
  readonly type?: string;
  readonly type_locked?: boolean;
  readonly status?: string;
  readonly sub_status?: string | null;
  readonly category?: string | null;
  readonly category_name?: string;
  readonly source?: string;
  /** Who asked, and who works on it. */
  readonly author?: number;
  readonly author_info?: PersonSummary;
  readonly owner?: number | null;
  readonly owner_info?: PersonSummary;
  readonly owner_unread_message_count?: number;
  readonly service_team?: { readonly id: number; readonly name: string };
  readonly service_department?: {
    readonly id: number;
    readonly display_name?: string;
    /** Such as "IT". */
    readonly service_department_type_id?: string;
    /** The levels of a location that cards show, as "building_city"; "none" for none. */
    readonly loc_display_preference?: string | null;
  };
  readonly location?: number | null;
  readonly location_name?: string;
  readonly location_type?: { readonly name: string };
  /** The ids of all locations above, and the name at each level under the name of its type. */
  readonly location_ancestry?: LocationAncestry;
  readonly parent?: number | null;
  /** Empty at the top; absent in lists. */
  readonly parent_info?: Partial<TaskSummary & { readonly id: number }>;
  readonly children_info?: {
    readonly count: number;
    /** By task. */
    readonly brief_info: Readonly<
      Record<string, TaskSummary & { readonly type: string; readonly owner_name?: string }>
    >;
  };
  readonly task_notes?: readonly TaskNote[];
  /** The conversation with the person who asked. */
  readonly channel?: string | null;
  /** Its card in the feed of the person who asked. */
  readonly card_id?: number | null;
  readonly related_responses?: { readonly responses: Readonly<Record<string, RelatedResponse>> };
  /** By action: "RESOLVE_TASK", "REASSIGN_SERVICE_TEAM". */
  readonly task_conditions?: Readonly<Record<string, TaskCondition>>;
  readonly is_feed_read?: boolean;
  /** Of a purchase request. */
  readonly cart?: {
    readonly status?: string;
    readonly items?: readonly { readonly product: number; readonly quantity: number }[];
  } | null;
  readonly approval_details?: ApprovalDetails;
  readonly sys_date_created?: string;
  readonly sys_date_updated?: string;
  readonly assigned_date?: string;
  readonly response_deadline?: string;
  readonly resolve_deadline?: string;
  /** In minutes. */
  readonly resolve_sla?: number;
  readonly response_sla_breach?: boolean;
  readonly closed_datetime?: string | null;
}

/** The pages beside the one that was loaded last. */
export interface CasePagination {
  readonly next?: string | null;
  readonly prev?: string | null;
}

/** Whoever looks after something in a place, such as its reception. */
export interface LocationUser {
  readonly id: number;
  readonly label: string;
  /** Nobody, while the role is free. */
  readonly user: number | null;
  readonly user_full_name?: string | null;
}

/** A department with its teams, for those who hand a case on. */
export interface DepartmentSummary {
  readonly id?: number;
  readonly department_name: string;
  readonly service_teams: readonly {
    readonly id: number;
    readonly team_name: string;
    readonly member_counts?: number;
  }[];
}

/** A team as the search finds it. */
export interface FoundTeam {
  readonly pk: string;
  readonly display_value: string;
  readonly member_counts?: number;
}

/** What the virtual agent asked and heard before the task was made. */
export interface RelatedResponse {
  readonly title: string;
  readonly created_time: string;
  readonly parameters: Readonly<
    Record<string, { readonly order: number; readonly question: string; readonly answer: string }>
  >;
}

declare module '#/core/entities/entityRecords' {
  interface EntityRecords {
    tasks: Task;
    requests: Task;
  }
}

/** The parts of a case that name its assignee and its requester. */
export const CASE_ASSIGNMENT_SECTIONS = { AGENT: 'agent', FROM: 'from' } as const;

/** What may stand in place of a service team above the approvals; only real teams are greater than -1. */
export const MANAGER_APPROVALS_TEAM = -1;
export const EXTERNAL_APPROVALS_TEAM = 'external';

export const SERVICE_TEAM_ROLES = {
  SERVICE_AGENT: 'SERVICE_AGENT',
  SERVICE_LEAD: 'SERVICE_LEAD',
} as const;

export const SERVICE_TEAM_ROLE_OPTIONS = [
  { key: 'SERVICE_LEAD', text: 'Service Lead', value: 'SERVICE_LEAD' },
  { key: 'SERVICE_AGENT', text: 'Service Agent', value: 'SERVICE_AGENT' },
] as const;
