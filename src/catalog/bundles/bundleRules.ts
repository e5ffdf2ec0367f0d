/*
 * Keeps the table of bundle records up to date. Loads hand the present table to `putRecords` along
 * with what arrived; a reset puts the empty table in its place.
 */
import { entityRules } from '#/core/entities/entityRules';
import { EMPTY_TABLE, putRecords } from '#/core/entities/entityTable';
import type { Bundle } from '../records';
import type { bundleActions } from './bundleActions';

export const bundleRules = entityRules<Bundle, typeof bundleActions>({
  RESET_BUNDLES_LIST: () => EMPTY_TABLE,
  LOAD_BUNDLES_SUCCESS: (bundles, { bundles: loaded }) => putRecords(bundles, loaded),
  LOAD_CHILD_BUNDLES_SUCCESS: (bundles, { bundles: loaded }) => putRecords(bundles, loaded),
  GET_HARDWARE_BUNDLE_PRODUCTS_SUCCESS: (bundles, { topLevelBundle, hardwareBundle }) =>
    putRecords(bundles, [topLevelBundle, hardwareBundle]),
  // This action isn't among `bundleActions`, so its payload is typed here by hand.
  GET_JOB_ROLES_WITH_BUNDLES_SUCCESS: (
    bundles,
    { allBundles }: { readonly allBundles: readonly Bundle[] },
  ) => putRecords(bundles, allBundles),
  BUNDLE_ADMIN_CREATE_SUCCESS: (bundles, { bundle }) => putRecords(bundles, bundle),
});
