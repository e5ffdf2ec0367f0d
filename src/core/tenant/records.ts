/** Menus, menu entries and profile features. */
export interface TenantDisplayMenu {
  readonly approvalsMainMenu?: boolean;
  readonly casesMainMenu?: boolean;
  /** The company's own agent icon, agent name and favicon. */
  readonly customBranding?: boolean;
  readonly disableDirectory_disableLinksToProfiles?: boolean;
  readonly disableDirectory_hideContacts?: boolean;
  readonly disableDirectory_hideMyMessages?: boolean;
  readonly disable_ga?: boolean;
  readonly full_edit_profile?: boolean;
  readonly myMessagesLastMsg_applyOnlyToRequests?: boolean;
  readonly myMessagesLastMsg_customName?: string;
  readonly myMessagesLastMsg_disableAllNames?: boolean;
  readonly myMessagesLastMsg_onlyFirstName?: boolean;
  readonly myMessagesLastMsg_onlyLastName?: boolean;
  readonly myMessagesLastMsg_useLastMessageDefaultIntl?: boolean;
  readonly my_equipment?: boolean;
  readonly my_requests?: boolean;
  readonly publicEmployeeNumber?: boolean;
  readonly reports?: boolean;
  readonly store?: boolean;
  readonly tickets?: boolean;
}

/** Areas of which the agent's greeting offers tips. */
export interface TenantHelpSettings {
  readonly chat?: boolean;
  readonly directory?: boolean;
  readonly email?: boolean;
  readonly profile?: boolean;
  readonly my_equipment?: boolean;
  readonly store?: boolean;
}

export interface TenantIntegrations {
  readonly azure?: boolean;
  readonly confluence?: boolean;
  readonly csv?: boolean;
  readonly email?: boolean;
  readonly okta?: boolean;
  readonly servicenow?: boolean;
  readonly sharepoint?: boolean;
  readonly teams?: boolean;
}

export interface TenantNewFeature {
  readonly activities?: boolean;
  readonly addEmployee?: boolean;
  readonly adminUsers?: boolean;
  readonly announcementSurveyBuilder?: boolean;
  readonly approvalRules?: boolean;
  readonly approvals?: boolean;
  readonly tellwynImpersonator?: boolean;
  readonly tellwynSearchV2?: boolean;
  /** Where people land instead of the home screen; empty for the home screen. */
  readonly customLandingPath?: string;
  readonly emailIntegrationCase?: boolean;
  readonly exchange_oauth?: boolean;
  readonly kbIntentAnnotation?: boolean;
  readonly largeTellwynWindow?: boolean;
  readonly launchExistingEmployeeWF?: boolean;
  readonly locations?: boolean;
  readonly offlineMessage?: boolean;
  readonly saveInteractionsDashboardAsPdf?: boolean;
  readonly serviceDepartmentCaseManagement?: boolean;
  readonly serviceRequest?: boolean;
  readonly servicenowContentSyncTab?: boolean;
}

/** What the menu of a task card offers in one status. */
export interface CardStatusActions {
  readonly customize?: boolean;
  readonly cancel?: boolean;
  readonly comment?: boolean;
  readonly delete?: boolean;
  readonly nudge?: boolean;
}

export type CardStatus =
  | 'approved'
  | 'archived'
  | 'cancelled_by_agent'
  | 'cancelled_by_user'
  | 'cannot_reproduce'
  | 'closed'
  | 'duplicate'
  | 'learned'
  | 'open'
  | 'pending_approval'
  | 'rejected'
  | 'resolved'
  | 'submitted'
  | 'validated';

export type TenantCardActions = { readonly enable_feature?: boolean } & {
  readonly [Status in CardStatus]?: CardStatusActions;
};

export interface PrivacyLink {
  readonly label: string;
  readonly url: string;
}

export interface TenantNotifications {
  /** Absent counts as true. */
  readonly sounds_enabled?: boolean;
}

/** The switches of a company. Any group and any switch may be absent; each reader has its own rule for that. */
export interface TenantUiConfig {
  readonly displayMenu?: TenantDisplayMenu;
  readonly helpSettings?: TenantHelpSettings;
  readonly integrations?: TenantIntegrations;
  readonly newFeature?: TenantNewFeature;
  /** Handed to the desktop shell as it is. */
  readonly desktopApp?: { readonly updateServerUrl?: unknown };
  readonly card_actions_config?: TenantCardActions;
  readonly privacystatementsettings?: readonly PrivacyLink[];
  readonly notifications_config?: TenantNotifications;
  readonly locale?: string;
}

export interface TenantBranding {
  /** What the virtual agent is called. */
  readonly chatbot_name?: string | null;
  readonly color_primary?: string | null;
  readonly header_color?: string | null;
  readonly help_message_color?: string | null;
}

/** The company whose back end the application talks to. */
export interface Tenant {
  readonly id: number;
  /** Absolute address of the record on the company's own back end. */
  readonly url: string;
  readonly name: string;
  readonly description?: string | null;
  readonly phone_number?: string | null;
  readonly branding_obj?: TenantBranding | null;
  readonly ui_config?: TenantUiConfig | null;
}

/** Switches by name, as menu and route gates read them. */
export type FeatureFlags = Readonly<Record<string, unknown>>;
