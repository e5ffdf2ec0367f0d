import { addListener } from '@reduxjs/toolkit';
import { loadScript } from '#/app/start/loadScript';
import { errorReporter } from '#/backend/errorReporter';
import { ACTION_TYPES } from '#/core/actionTypes';
import { deploymentSettings } from '#/core/deploymentSettings';
import type { Command } from '#/core/store/command';
import type { RootState } from '#/core/store/rootState';
import { getTenantFeatureFlags, getTenantRecord } from '#/core/tenant/tenantSelectors';
import { getCurrentUser } from '#/core/users/currentUser';
import { decodeBase64Safe } from '#/core/utilities/decodeBase64Safe';

type AnalyticsQueue = ((...command: unknown[]) => void) & { q?: unknown[][]; l?: number };

declare global {
  interface Window {
    ga?: AnalyticsQueue;
  }
}

const ANALYTICS_URL = 'https://www.google-analytics.com/analytics.js';

export const trackingActions = {
  /** Counts the visit and starts the error reports, as far as the deployment and the company want them. */
  startTracking: (): Command => (dispatch, getState) => {
    const state = getState();
    if (getTenantRecord(state)) countIfWanted(state);
    else dispatch(countOnceCompanyIsKnown);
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

/** After a reload the person is often known before the company, whose record says whether visits may be counted. */
const countOnceCompanyIsKnown = addListener({
  type: ACTION_TYPES.GET_TENANT_SUCCESS,
  effect: (_action, listener) => {
    listener.unsubscribe();
    countIfWanted(listener.getState() as RootState);
  },
});

function countIfWanted(state: RootState): void {
  if (!getTenantFeatureFlags(state).disable_ga) countVisit();
}

function countVisit(): void {
  const { webAnalyticsId, webAnalyticsUrl = ANALYTICS_URL } = deploymentSettings;
  if (!webAnalyticsId) return;
  if (!window.ga) {
    const queue: AnalyticsQueue = (...command) => (queue.q ??= []).push(command);
    queue.l = Date.now();
    window.ga = queue;
    loadScript(webAnalyticsUrl);
    window.ga('create', webAnalyticsId, 'auto');
  }
  window.ga('send', 'pageview');
}
