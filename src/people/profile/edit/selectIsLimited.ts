import type { RootState } from '#/core/store/rootState';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';

/** Some companies leave people only the pictures, the language and the devices of their profile. */
export function selectIsLimited(state: RootState): boolean {
  return getTenantFeatureFlags(state)['full_edit_profile'] === false;
}
