/** Role groups whose names the application knows. A company may have more. */
export const USER_GROUP_NAMES = {
  ACTIVITY_CREATOR: 'ACTIVITY_CREATOR',
  ADMIN: 'ADMIN',
  AGENT: 'AGENT',
  ANNOUNCER: 'ANNOUNCER',
  TELLWYN_ADMIN: 'TELLWYN_ADMIN',
  CASE_TECHNICAL_CONTACT_COMPLIANCE: 'CASE_TECHNICAL_CONTACT_COMPLIANCE',
  CASE_TECHNICAL_CONTACT_CUSTOMER_SERVICE: 'CASE_TECHNICAL_CONTACT_CUSTOMER_SERVICE',
  CASE_TECHNICAL_CONTACT_FACILITIES: 'CASE_TECHNICAL_CONTACT_FACILITIES',
  CASE_TECHNICAL_CONTACT_FINANCE: 'CASE_TECHNICAL_CONTACT_FINANCE',
  CASE_TECHNICAL_CONTACT_HR: 'CASE_TECHNICAL_CONTACT_HR',
  CASE_TECHNICAL_CONTACT_IT: 'CASE_TECHNICAL_CONTACT_IT',
  CASE_TECHNICAL_CONTACT_LEGAL: 'CASE_TECHNICAL_CONTACT_LEGAL',
  CASE_TECHNICAL_CONTACT_MARKETING: 'CASE_TECHNICAL_CONTACT_MARKETING',
  CASE_TECHNICAL_CONTACT_OTHER: 'CASE_TECHNICAL_CONTACT_OTHER',
  CASE_TECHNICAL_CONTACT_PAYROLL: 'CASE_TECHNICAL_CONTACT_PAYROLL',
  CASE_TECHNICAL_CONTACT_PROCUREMENT: 'CASE_TECHNICAL_CONTACT_PROCUREMENT',
  CASE_TECHNICAL_CONTACT_SALES: 'CASE_TECHNICAL_CONTACT_SALES',
  CASE_TECHNICAL_CONTACT_SECURITY: 'CASE_TECHNICAL_CONTACT_SECURITY',
  CATALOG_MANAGER: 'CATALOG_MANAGER',
  CUSTOMER_SERVICE_ADMIN: 'CUSTOMER_SERVICE_ADMIN',
  DEPARTING_EMPLOYEE: 'DEPARTING_EMPLOYEE',
  ENABLEMENT: 'ENABLEMENT',
  FACILITIES_ADMIN: 'FACILITIES_ADMIN',
  FAQ_ADMIN: 'FAQ_ADMIN',
  FAQ_EDITOR: 'FAQ_EDITOR',
  FINANCE_ADMIN: 'FINANCE_ADMIN',
  HR_ADMIN: 'HR_ADMIN',
  HR_CONTACT: 'HR_CONTACT',
  HR_RECRUITER: 'HR_RECRUITER',
  IT_ADMIN: 'IT_ADMIN',
  IT_CONTACT: 'IT_CONTACT',
  KIOSK: 'KIOSK',
  MANAGER: 'MANAGER',
  MARKETING_ADMIN: 'MARKETING_ADMIN',
  ONBOARD_SCHEDULER: 'ONBOARD_SCHEDULER',
  OPERATIONS: 'OPERATIONS',
  PAYROLL_ADMIN: 'PAYROLL_ADMIN',
  SALES_ADMIN: 'SALES_ADMIN',
  SECURITY_ADMIN: 'SECURITY_ADMIN',
  SERVICE_AGENT: 'SERVICE_AGENT',
  SERVICE_LEAD: 'SERVICE_LEAD',
  SITE_MANAGER: 'SITE_MANAGER',
} as const;

export type UserRoleGroup = keyof typeof USER_GROUP_NAMES;

/** Roles whose holders look after new hires. */
export const ASSIGNMENT_ROLES = [
  'HR_CONTACT',
  'HR_RECRUITER',
  'ENABLEMENT',
  'IT_CONTACT',
  'OPERATIONS',
] as const satisfies readonly UserRoleGroup[];

export const NEW_HIRE_STATES = {
  AUTH_USER_CREATED: 'AUTH_USER_CREATED',
  AUTH_USER_CREATE_FAILED: 'AUTH_USER_CREATE_FAILED',
  MANAGER_CONFIRMED: 'MANAGER_CONFIRMED',
  MENTOR_ASSIGNED: 'MENTOR_ASSIGNED',
  MENTOR_ASSIGNMENT_FAILED: 'MENTOR_ASSIGNMENT_FAILED',
  SIGNUP_NOTIFICATION_SENT: 'SIGNUP_NOTIFICATION_SENT',
  USER_ACTIVE: 'USER_ACTIVE',
  USER_CREATED: 'USER_CREATED',
} as const;

export type NewHireState = keyof typeof NEW_HIRE_STATES;

export const PROFILE_IMAGE_TYPES = {
  PROFILE: 'PROFILE',
  BACKGROUND: 'BACKGROUND',
  DEF_BACKGROUND: 'DEF_BACKGROUND',
} as const;

export type ProfileImageType = keyof typeof PROFILE_IMAGE_TYPES;

export interface UserImage {
  readonly id: number;
  readonly type: ProfileImageType;
  readonly picture: string;
  readonly thumbnail?: string;
}

/** Who looks after a person in each role; null where nobody does. */
export type RoleContacts = Readonly<Record<string, number | null>>;

export interface HomeAddress {
  readonly address?: string;
  readonly city?: string;
  readonly state?: string;
  readonly postal_code?: string;
  readonly country?: string;
}

export interface UserServiceDepartment {
  readonly id?: number;
  readonly department_display_name: string;
  readonly service_teams?: readonly { readonly id: number; readonly team_name: string }[];
}

/** A person as the server knows them. Lists of people send fewer fields than a single record. */
export interface User {
  readonly id: number;
  readonly eid?: string;
  /** Absolute address of the record, ending in "/". */
  readonly url?: string;
  readonly username?: string;
  readonly email?: string;
  /** What a person wants to be called. */
  readonly nickname?: string | null;
  readonly first_name?: string | null;
  readonly last_name?: string | null;
  readonly full_name?: string | null;
  readonly title?: string | null;
  /** Name of the department. */
  readonly department?: string | null;
  /** Id of that department, once it has been looked up. */
  readonly departmentId?: number;
  readonly groups?: readonly string[];
  readonly is_admin?: boolean;
  readonly is_manager?: boolean;
  readonly is_active?: boolean;
  readonly user_state?: NewHireState | '' | null;
  readonly start_date?: string | null;
  /** The manager's record, or its address. */
  readonly manager?: User | string | null;
  /** Absolute address of the mentor's record. */
  readonly mentor?: string | null;
  /** Absolute address of the location's record. */
  readonly location?: string | null;
  readonly employee_number?: string | null;
  readonly contacts?: RoleContacts;
  readonly service_departments?: readonly UserServiceDepartment[];
  readonly favorites?: readonly number[];
  readonly delegates?: readonly number[];
  readonly delegate_of?: readonly number[];
  readonly images?: readonly UserImage[];
  readonly social_coordinates?: readonly { readonly network: string; readonly username: string }[];
  readonly phone_numbers?: unknown;
  readonly home_address?: HomeAddress | null;
  readonly remote_worker?: boolean;
  readonly date_of_birth?: string | null;
  /** Absolute address of the job role's record. */
  readonly job_role?: string | null;
  readonly preferred_language_id?: string | null;
}

declare module '#/core/entities/entityRecords' {
  interface EntityRecords {
    readonly users: User;
  }
}
