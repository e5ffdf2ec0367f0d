import { loadScript } from '#/app/start/loadScript';
import { errorReporter } from '#/backend/errorReporter';
import { deploymentSettings } from '#/core/deploymentSettings';
import type { Command } from '#/core/store/command';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';
import { getCurrentUser } from '#/core/users/currentUser';
import { decodeBase64Safe } from '#/core/utilities/decodeBase64Safe';

type AnalyticsQueue = ((...command: unknown[]) => void) & { q?: unknown[][]; l?: number };

declare global {
  interface Window {
    ga?: AnalyticsQueue;
  }
}

const ANALYTICS_SCRIPT = 'https://www.google-analytics.com/analytics.js';

export const trackingActions = {
  /** Counts the visit and starts the error reports, as far as the deployment and the company want them. */
  startTracking: (): Command => (_dispatch, getState) => {
    const state = getState();
    if (!getTenantFeatureFlags(state).disable_ga) countVisit();
    const user = getCurrentUser(state);
    if (!user) return;
    errorReporter.start({
      isEnabled: state.appUI.rollbarEnabled,
      environment: state.appUI.rollbarEnvironment,
      personId: user.eid ?? '',
      clientId: decodeBase64Safe(state.appVersion.clientId),
      systemId: decodeBase64Safe(state.appVersion.systemId),
    });
  },
};

function countVisit(): void {
  const { webAnalyticsId } = deploymentSettings;
  if (!webAnalyticsId) return;
  if (!window.ga) {
    const queue: AnalyticsQueue = (...command) => (queue.q ??= []).push(command);
    queue.l = Date.now();
    window.ga = queue;
    loadScript(ANALYTICS_SCRIPT);
    window.ga('create', webAnalyticsId, 'auto');
  }
  window.ga('send', 'pageview');
}
