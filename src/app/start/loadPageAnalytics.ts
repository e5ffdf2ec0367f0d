import { deploymentSettings } from '#/core/deploymentSettings';
import { isCountedHost } from '#/lumeno/pageAnalytics';
import { loadScript } from './loadScript';

/** The service counts the first page by itself, and every navigation after it. */
export function loadPageAnalytics(): void {
  const { pageAnalytics } = deploymentSettings;
  if (!pageAnalytics || !isCountedHost(window.location.hostname)) return;
  loadScript(pageAnalytics.url, { 'data-site': pageAnalytics.siteId, 'data-spa': 'auto' });
}
