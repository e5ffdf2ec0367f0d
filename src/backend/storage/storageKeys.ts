/** What the application keeps between page loads. */
export const STORAGE_KEYS = {
  CURRENT_USER: 'CURRENT_USER',
  SESSION: 'SESSION',
  TENANT_URL: 'TENANT_URL',
} as const;

export type StorageKey = keyof typeof STORAGE_KEYS;

/** The single sign-on and embedding hand-over: plain texts in web storage, written by other pages too. */
export const HANDOVER_KEYS = {
  authToken: 'authToken',
  sessionIndex: 'session_index',
  isInAppBrowser: 'isInAppBrowser',
  widgetFrame: 'client_widget_frame',
  widgetRedirect: 'client_widget_frame_redirect',
  isTeamsFrame: 'isMSTeamsFrame',
  tenantName: 'tenantName',
} as const;
