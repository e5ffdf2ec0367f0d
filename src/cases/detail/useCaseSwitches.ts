/*
 * Reads three feature flags and the location setting of the tenant from the store, as plain
 * booleans. A flag that isn't set counts as off.
 */
import { isFeatureEnabled, type FeatureName } from '#/core/flags/featureFlags';
import { useAppSelector } from '#/core/store/hooks';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';

/** What the company has switched on for the work on cases. */
export function useCaseSwitches() {
  return {
    hasServiceRequests: useFeature('serviceRequest'),
    hasSearchResponses: useFeature('tellwynSearchV2'),
    hasSearchConditions: useFeature('serviceDepartmentCaseManagement'),
    hasLocations: useAppSelector((state) => Boolean(getTenantFeatureFlags(state).locations)),
  };
}

/**
 * Converting inside the selector gives it a boolean to compare, so an equal answer needs no new
 * render.
 */
function useFeature(name: FeatureName): boolean {
  return useAppSelector((state) => Boolean(isFeatureEnabled(name, state)));
}
