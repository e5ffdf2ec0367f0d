import { entityRules } from '#/core/entities/entityRules';
import { EMPTY_TABLE, putRecords } from '#/core/entities/entityTable';
import type { Bundle } from '../records';

interface Bundles {
  readonly bundles: readonly Bundle[];
}

export const bundleRules = entityRules<Bundle>({
  RESET_BUNDLES_LIST: () => EMPTY_TABLE,
  LOAD_BUNDLES_SUCCESS: (bundles, { bundles: loaded }: Bundles) => putRecords(bundles, loaded),
  LOAD_CHILD_BUNDLES_SUCCESS: (bundles, { bundles: loaded }: Bundles) =>
    putRecords(bundles, loaded),
  GET_HARDWARE_BUNDLE_PRODUCTS_SUCCESS: (
    bundles,
    {
      topLevelBundle,
      hardwareBundle,
    }: { readonly topLevelBundle?: Bundle; readonly hardwareBundle?: Bundle },
  ) => putRecords(bundles, [topLevelBundle, hardwareBundle]),
  GET_JOB_ROLES_WITH_BUNDLES_SUCCESS: (
    bundles,
    { allBundles }: { readonly allBundles: readonly Bundle[] },
  ) => putRecords(bundles, allBundles),
  BUNDLE_ADMIN_CREATE_SUCCESS: (bundles, { bundle }: { readonly bundle: Bundle }) =>
    putRecords(bundles, bundle),
});
