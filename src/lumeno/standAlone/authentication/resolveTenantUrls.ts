import { deploymentSettings } from '#/core/deploymentSettings';

interface TenantUrls {
  readonly apiBaseURL: string;
  /** This page, on the company's own host. */
  readonly webBaseURL: string;
}

/** Where a company's server and its pages are: of the one that is named, or of the page's own host. */
export function resolveTenantUrls(tenantName = readTenantName()): TenantUrls {
  const apiBaseURL = deploymentSettings.apiServer ?? genHostAddress(tenantName);
  const { pathname } = window.location;
  return { apiBaseURL, webBaseURL: pathname === '/' ? apiBaseURL : apiBaseURL + pathname };
}

/** A developer's own machine has no company behind it. */
export function isLocalDevelopment(baseURL: string | null): boolean {
  return !deploymentSettings.apiServer && baseURL === genHostAddress('localhost');
}

function genHostAddress(tenantName: string): string {
  const { tenantLookupDomain } = deploymentSettings;
  return `https://${tenantName}${tenantLookupDomain ? `.${tenantLookupDomain}` : ''}`;
}

function readTenantName(): string {
  const host = window.location.hostname.replace('.local', '');
  const cloud = deploymentSettings.tenantLookupDomain?.split('.')[0];
  return (cloud && host.split(`.${cloud}`)[0]) || host;
}
