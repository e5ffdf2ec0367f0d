/** What a department's cases are about: the kind of department that the platform knows it as, such as "IT". */
type DepartmentKind = string;

/** Which levels of a location the cases of a department show. */
export const LOC_DISPLAY_PREFERENCES = {
  NONE: 'none',
  BUILDING_CITY: 'building_city',
  BUILDING_FLOOR: 'building_floor',
  CITY_STATE: 'city_state',
  STATE_COUNTRY: 'state_country',
} as const;

export interface ServiceDepartment {
  readonly id: number;
  readonly eid?: string;
  readonly name?: string;
  readonly display_name?: string;
  readonly service_department?: DepartmentKind;
  readonly description?: string;
  /** A record, or the bare id of the person. */
  readonly technical_contact?: { readonly id: number } | number | null;
  /** Id of that person. */
  readonly owner?: number | null;
  readonly default_task_type?: string | null;
  readonly allowed_high_level_task_types?: readonly string[];
  /** One of `LOC_DISPLAY_PREFERENCES`, or another pair of levels. */
  readonly loc_display_preference?: string | null;
  /** The kind again, where the department stands inside another record. */
  readonly service_department_type_id?: DepartmentKind;
  readonly sys_date_created?: string;
}

/** Where the tickets of a department go. */
export interface ServiceDepartmentRoute {
  readonly id: number;
  readonly eid?: string;
  readonly service_department: number;
  readonly route_to: 'QUARVEL' | 'THIRD_PARTY' | 'BOTH';
}

export interface DepartmentClassification {
  readonly id: number;
  readonly eid?: string;
  readonly name: DepartmentKind;
}

export interface TeamClassification {
  readonly id: number;
  readonly name: string;
  readonly description?: string;
  readonly service_department: DepartmentKind;
}

export interface TaskClassification {
  readonly id: number;
  readonly name: string;
  readonly service_department: DepartmentKind;
}

export interface ServiceTeamMembership {
  /** "newMember" while somebody is being chosen. */
  readonly id: number | 'newMember';
  readonly user?: number;
  readonly auth_group?: 'SERVICE_LEAD' | 'SERVICE_AGENT';
}

export interface ServiceTeam {
  readonly id: number;
  readonly eid?: string;
  readonly name: string;
  readonly description?: string;
  /** Id of a `TeamClassification`. */
  readonly classification?: number | null;
  /** A record where the team was read alone or is one's own; a bare id in lists. */
  readonly service_department?: ServiceDepartment | number | null;
  readonly team_lead?: number | null;
  readonly team_members?: readonly ServiceTeamMembership[];
  readonly images?: readonly { readonly image_480: string }[];
  readonly sys_date_created?: string;
}

/** A place that a team looks after. */
export interface ServiceTeamLocation {
  readonly id: number;
  readonly label: string;
  readonly location: number;
  readonly service_team: number;
}

/** What cases of a department can be about. */
export interface TaskCategory {
  readonly id: number;
  readonly eid?: string;
  readonly name: string;
  readonly classification?: number | null;
  readonly classification_name?: string;
  readonly service_department?: number;
  readonly teams?: readonly number[];
  readonly response_sla?: number | null;
  readonly resolve_sla?: number | null;
  readonly keywords?: unknown;
  readonly sys_date_created?: string;
  /** The same, from some servers. */
  readonly created_Date?: string;
}

/** A state that cases can have, such as "open". */
export interface TaskStatusRecord {
  readonly eid: string;
  readonly status: string;
  readonly label: string;
}

export interface TaskTypeRecord {
  readonly eid: string;
  readonly type: string;
  readonly label: string;
}

/** What a team makes of one state, for one type of case: "Waiting for a part". */
export interface TaskSubStatus {
  readonly id: number;
  readonly eid: string;
  readonly label: string;
  readonly sub_status?: string;
  /** The eid of the team, of the type and of the state. */
  readonly service_team?: string;
  readonly task_type?: string;
  readonly parent?: string;
  readonly task_type_label?: string;
  readonly task_type_name?: string;
  readonly parent_label?: string;
  readonly parent_name?: string;
  /** Lower ones are offered first. */
  readonly order?: number;
  readonly active?: boolean;
}

/** Makes agents of a department ask the virtual agent before they do something with a case. */
export interface TellwynSearchCondition {
  readonly id: number;
  readonly eid: string;
  readonly action: string;
  /** These are eids. */
  readonly service_department: string;
  readonly service_team?: string | null;
  readonly task_intent?: string | null;
  readonly task_type?: string | null;
  readonly task_category?: string | null;
  readonly order_of_execution: number;
  readonly order_at_bottom?: boolean;
  readonly is_active?: boolean;
}

/** The department of a team, as far as the answer held its record. */
export function getTeamDepartment(
  team: Partial<ServiceTeam> | undefined,
): ServiceDepartment | undefined {
  const department = team?.service_department;
  return typeof department === 'object' && department ? department : undefined;
}

/** Whom to ask about a department. Its own answers have a record of that person, lists the bare id. */
export function readContactId(department: ServiceDepartment | undefined): number | undefined {
  const contact = department?.technical_contact;
  return (typeof contact === 'object' ? contact?.id : contact) ?? undefined;
}

/** What approvals somebody looks at: those of a team, of managers (-1) or of named people; empty for all. */
export type ApprovalTeamChoice = number | 'external' | '' | null;
