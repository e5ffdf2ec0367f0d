import type { TenantUiConfig } from './uiConfigDefaults';

export interface TenantBranding {
  /** What the virtual agent is called. */
  readonly chatbot_name?: string | null;
  readonly color_primary?: string | null;
  readonly header_color?: string | null;
  readonly help_message_color?: string | null;
}

/** A company's switches. Any group and any switch may be absent; each reader has its own rule for that. */
export type StoredUiConfig = TenantUiConfig & {
  /** The locale that the company has chosen. */
  readonly locale?: string;
};

/** The company whose back end the application talks to. */
export interface Tenant {
  readonly id: number;
  /** Absolute address of the record on the company's own back end. */
  readonly url: string;
  readonly name: string;
  readonly description?: string | null;
  readonly phone_number?: string | null;
  readonly branding_obj?: TenantBranding | null;
  readonly ui_config?: StoredUiConfig | null;
}

/** The company's own wording for a label. */
export interface TenantLabel {
  readonly id: number;
  /** "label" for custom labels. */
  readonly application: string;
  readonly key: string;
  readonly language: string;
  readonly text: string;
}

/** Switches by name, as menu and route gates read them. */
export type FeatureFlags = Readonly<Record<string, unknown>>;

/** Names that menu and route gates may ask for. */
export const TENANT_FEATURE_KEYS = {
  addEmployee: 'addEmployee',
  adminActivities: 'adminActivities',
  adminFaqs: 'adminFaqs',
  approvalRules: 'approvalRules',
  approvals: 'approvals',
  approvalsMainMenu: 'approvalsMainMenu',
  caseMgmt: 'caseMgmt',
  casesMainMenu: 'casesMainMenu',
  csvMapping: 'csvMapping',
  emailIntegrationCase: 'emailIntegrationCase',
  full_edit_profile: 'full_edit_profile',
  incidentCategorySettings: 'incidentCategorySettings',
  linkCustomization: 'linkCustomization',
  locations: 'locations',
  my_equipment: 'my_equipment',
  my_requests: 'my_requests',
  offboarding: 'offboarding',
  onboardingActivities: 'onboardingActivities',
  onboardingActivitiesManager: 'onboardingActivitiesManager',
  publicEmployeeNumber: 'publicEmployeeNumber',
  reports: 'reports',
  serviceDepartment: 'serviceDepartment',
  serviceTeams: 'serviceTeams',
  store: 'store',
} as const;

export type TenantFeatureKey = keyof typeof TENANT_FEATURE_KEYS;
