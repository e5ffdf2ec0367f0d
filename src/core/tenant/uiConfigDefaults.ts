const CARD_ACTIONS = {
  customize: false,
  cancel: true,
  comment: true,
  delete: true,
  nudge: true,
};

/** Every switch of a company's user interface, with its value where the company has set none. */
export const TENANT_UI_CONFIG_DEFAULTS = {
  displayMenu: {
    approvalsMainMenu: false,
    casesMainMenu: false,
    customBranding: false,
    disableDirectory_disableLinksToProfiles: false,
    disableDirectory_hideContacts: false,
    disableDirectory_hideMyMessages: false,
    disable_ga: false,
    full_edit_profile: false,
    myMessagesLastMsg_applyOnlyToRequests: false,
    myMessagesLastMsg_customName: '',
    myMessagesLastMsg_disableAllNames: false,
    myMessagesLastMsg_onlyFirstName: true,
    myMessagesLastMsg_onlyLastName: false,
    myMessagesLastMsg_useLastMessageDefaultIntl: false,
    my_equipment: false,
    my_requests: false,
    publicEmployeeNumber: false,
    reports: false,
    store: false,
    tickets: false,
  },
  helpSettings: {
    chat: false,
    directory: false,
    email: false,
    profile: false,
    my_equipment: false,
    store: false,
  },
  integrations: {
    azure: true,
    confluence: true,
    csv: true,
    email: true,
    okta: true,
    servicenow: false,
    sharepoint: true,
    teams: true,
  },
  newFeature: {
    activities: false,
    addEmployee: false,
    adminUsers: false,
    announcementSurveyBuilder: false,
    approvalRules: false,
    approvals: false,
    customLandingPath: '',
    emailIntegrationCase: false,
    exchange_oauth: false,
    kbIntentAnnotation: false,
    largeTellwynWindow: false,
    launchExistingEmployeeWF: false,
    locations: false,
    offlineMessage: false,
    saveInteractionsDashboardAsPdf: false,
    serviceDepartmentCaseManagement: false,
    serviceRequest: false,
    servicenowContentSyncTab: false,
    tellwynImpersonator: false,
    tellwynSearchV2: false,
  },
  /** `updateServerUrl`: where the desktop shell looks for new versions of itself. */
  desktopApp: { updateServerUrl: {} as string | Readonly<Record<string, string>> },
  /** What a card of the feed offers, by its state. */
  card_actions_config: {
    enable_feature: true,
    approved: CARD_ACTIONS,
    archived: CARD_ACTIONS,
    cancelled_by_agent: CARD_ACTIONS,
    cancelled_by_user: CARD_ACTIONS,
    cannot_reproduce: CARD_ACTIONS,
    closed: CARD_ACTIONS,
    duplicate: CARD_ACTIONS,
    learned: CARD_ACTIONS,
    open: CARD_ACTIONS,
    pending_approval: CARD_ACTIONS,
    rejected: CARD_ACTIONS,
    resolved: CARD_ACTIONS,
    submitted: CARD_ACTIONS,
    validated: CARD_ACTIONS,
  },
  privacystatementsettings: [] as readonly { readonly label: string; readonly url: string }[],
  notifications_config: { sounds_enabled: true },
};

/**
 * A company's settings as they arrive in the store: a group that the company has keeps only the
 * company's own switches, so any switch may be absent.
 */
export type TenantUiConfig = {
  readonly [
    Group in keyof typeof TENANT_UI_CONFIG_DEFAULTS
  ]?: (typeof TENANT_UI_CONFIG_DEFAULTS)[Group] extends readonly unknown[]
    ? (typeof TENANT_UI_CONFIG_DEFAULTS)[Group]
    : Readonly<Partial<(typeof TENANT_UI_CONFIG_DEFAULTS)[Group]>>;
};
