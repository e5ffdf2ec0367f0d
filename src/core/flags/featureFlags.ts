import type { RootState } from '#/core/store/rootState';
import { getTenantRecord } from '#/core/tenant/tenantSelectors';
import type { TenantUiConfig } from '#/core/tenant/uiConfigDefaults';

export type NewFeatureFlags = NonNullable<TenantUiConfig['newFeature']>;
export type FeatureName = keyof NewFeatureFlags;

const NO_FLAGS: NewFeatureFlags = {};

/** The company's switches for single features; none before its record is loaded. */
export function selectNewFeatureFlags(state: RootState): NewFeatureFlags {
  return getTenantRecord(state)?.ui_config?.newFeature ?? NO_FLAGS;
}

/** The switch's value, or false where it is missing or empty. */
export function readFlag<Name extends FeatureName>(flags: NewFeatureFlags, name: Name) {
  return flags[name] || false;
}

export function isFeatureEnabled<Name extends FeatureName>(name: Name, state: RootState) {
  return readFlag(selectNewFeatureFlags(state), name);
}
