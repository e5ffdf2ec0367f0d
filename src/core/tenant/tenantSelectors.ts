import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store/rootState';
import type { FeatureFlags } from './records';

export interface TenantBrandColors {
  readonly tenantHeaderColor: string | null;
  readonly tenantPrimaryColor: string | null;
}

/** The company's record, or null before it is loaded. */
export const getTenantRecord = (state: RootState) => state.tenant.entity.value;

/** The company's colours as it typed them, unchecked. */
export const getTenantBrandColors = createSelector(
  [(state: RootState) => getTenantRecord(state)?.branding_obj],
  (branding): TenantBrandColors => ({
    tenantHeaderColor: trimText(branding?.header_color),
    tenantPrimaryColor: trimText(branding?.color_primary),
  }),
);

function trimText(value: unknown): string | null {
  return typeof value === 'string' ? value.trim() || null : null;
}

/** All switches in one flat record. The display menu wins where both groups name a switch. */
export const getTenantFeatureFlags = createSelector(
  [
    (state: RootState) => getTenantRecord(state)?.ui_config?.newFeature,
    (state: RootState) => getTenantRecord(state)?.ui_config?.displayMenu,
  ],
  (newFeature, displayMenu): FeatureFlags => ({ ...newFeature, ...displayMenu }),
);
