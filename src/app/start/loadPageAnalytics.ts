import { deploymentSettings } from '#/core/deploymentSettings';
import { loadScript } from './loadScript';

/** The service counts the first page by itself, and every navigation after it. */
export function loadPageAnalytics(): void {
  const { pageAnalytics, uncountedHosts = [] } = deploymentSettings;
  const isUncounted = ['.local', ...uncountedHosts].some((ending) =>
    window.location.hostname.endsWith(ending),
  );
  if (!pageAnalytics || isUncounted) return;
  loadScript(pageAnalytics.url, { 'data-site': pageAnalytics.siteId, 'data-spa': 'auto' });
}
