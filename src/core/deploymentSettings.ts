/**
 * What a deployment may set, as JSON in the page's element with the id "deployment-settings".
 * An outside service whose setting is missing is neither loaded nor told anything.
 */
export interface DeploymentSettings {
  /** The server's address with its port, where it isn't the host that served the page. */
  readonly apiServer?: string;
  readonly errorReportingToken?: string;
  readonly pageAnalytics?: { readonly url: string; readonly siteId: string };
  readonly webAnalyticsId?: string;
  readonly captchaSiteKey?: string;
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
