import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/core/store/rootState';
import type { FeatureFlags, StoredUiConfig } from './records';

export interface TenantBrandColors {
  readonly tenantHeaderColor: string | null;
  readonly tenantPrimaryColor: string | null;
}

const NO_CONFIG: StoredUiConfig = {};

/** The company's record, or null before it is loaded. */
export const getTenantRecord = (state: RootState) => state.tenant.entity.value;

/** Until then nobody knows what the company hides. */
export const selectIsCompanyKnown = ({ tenant: { entity } }: RootState) =>
  Boolean(entity.value ?? entity.error);

/** The record with the company's images, and whether its saves are running; null before it is loaded. */
export const getTenantWithImages = createSelector(
  [
    getTenantRecord,
    (state: RootState) => state.tenant.images.values,
    (state: RootState) => state.tenant.updateTenant.isLoading,
    (state: RootState) => state.tenant.uploadTenantImage.isLoading,
  ],
  (tenant, images, tenantIsLoading, tenantImageIsLoading) =>
    tenant && { ...tenant, images, tenantIsLoading, tenantImageIsLoading },
);

export const getTenantUiConfig = (state: RootState) =>
  getTenantRecord(state)?.ui_config ?? NO_CONFIG;

/** All switches in one flat record. The display menu wins where both groups name a switch. */
export const getTenantFeatureFlags = createSelector(
  [
    (state: RootState) => getTenantUiConfig(state).newFeature,
    (state: RootState) => getTenantUiConfig(state).displayMenu,
  ],
  (newFeature, displayMenu): FeatureFlags => ({ ...newFeature, ...displayMenu }),
);

/** The company's colours as it typed them, unchecked. */
export const getTenantBrandColors = createSelector(
  [(state: RootState) => getTenantRecord(state)?.branding_obj],
  (branding): TenantBrandColors => ({
    tenantHeaderColor: trimText(branding?.header_color),
    tenantPrimaryColor: trimText(branding?.color_primary),
  }),
);

/** The company's role groups, each name under itself; empty until the administration loads them. */
export const getTenantGroupPermissions = (state: RootState) => state.tenant.entity.groupPermissions;

function trimText(value: unknown): string | null {
  return typeof value === 'string' ? value.trim() || null : null;
}
