/**
 * What a deployment may set, as JSON in the page's element with the id "deployment-settings".
 * An outside service whose setting is missing is neither loaded nor told anything.
 */
export interface DeploymentSettings {
  /** The server's address with its port, where it isn't the host that served the page. */
  readonly apiServer?: string;
  /** The host of a back end that runs on a developer's machine, without a certificate. */
  readonly localBackendHost?: string;
  /** The domain under which every company has its own host. */
  readonly tenantLookupDomain?: string;
  readonly errorReportingTokens?: { readonly development?: string; readonly production?: string };
  readonly pageAnalytics?: { readonly url: string; readonly siteId: string };
  /** What the names of hosts end in whose visits don't count, such as ".qa.example.com". */
  readonly uncountedHosts?: readonly string[];
  readonly webAnalyticsId?: string;
  /** Where its script comes from, if not from the service itself. */
  readonly webAnalyticsUrl?: string;
  readonly captchaSiteKey?: string;
  readonly pushSenderId?: string;
  readonly privacyStatementUrl?: string;
  /** What is to be set up in Azure, so that the agent can give people new passwords there. */
  readonly azureHelpUrl?: string;
  /** Where the packages lie that are installed in ServiceNow; otherwise below "update_set" on the company's own server. */
  readonly updateSetUrl?: string;
  /** Where the web font of the chat kit's theme "Slack" comes from, without a slash at the end. */
  readonly fontHostUrl?: string;
  readonly appDownloadLinks?: {
    readonly androidUrl?: string;
    readonly iosUrl?: string;
    readonly desktopAppUrl?: string;
  };
  /** Identifiers of two phones whose keyboard covers the sign-in form. */
  readonly nexusDeviceIds?: { readonly nexus1?: string; readonly nexus6?: string };
}

export const deploymentSettings: DeploymentSettings = readSettings();

function readSettings(): DeploymentSettings {
  const text = globalThis.document?.getElementById('deployment-settings')?.textContent?.trim();
  if (!text) return {};
  try {
    return JSON.parse(text) as DeploymentSettings;
  } catch {
    console.error('The deployment settings are not valid JSON.');
    return {};
  }
}
