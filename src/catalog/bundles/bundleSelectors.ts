import { createSelector } from '@reduxjs/toolkit';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { RootState } from '#/core/store/rootState';
import type { Bundle, ProductImage } from '../records';

interface BundleChoice {
  readonly bundle?: Partial<Bundle>;
  readonly bundleID?: number;
  /** "role_bundle", or any other kind. */
  readonly type?: string;
}

export const MOST_IMAGES = 3;

/** The bundle that was chosen in the running workflow, once it is loaded. */
export function getBundleFromFrontendScratch(state: RootState): Bundle | undefined {
  return selectEntity(state, 'bundles', getChosenBundleId(state));
}

export function getChosenBundleId({ workflowState }: RootState): number | undefined {
  return Number(workflowState.frontendScratch?.bundle) || undefined;
}

/** The device that was picked out of it. */
export function getKeptDeviceId({ workflowState }: RootState): number | undefined {
  return Number(workflowState.frontendScratch?.device) || undefined;
}

/** The first pictures of what a bundle holds, as far as `loadBundleImages` has found them. */
export const getBundleItemImages = createSelector(
  [
    findBundle,
    ({ entities }: RootState) => entities.productImages,
    ({ bundles }: RootState) => bundles.bundleItemsImages,
  ],
  ({ items = [] }, images, imageIds): readonly ProductImage[] =>
    items.flatMap(({ id }) => images.entities[imageIds[id] ?? ''] ?? []).slice(0, MOST_IMAGES),
);

/** The one that is handed over, or found under its id, or open in the console. */
function findBundle(
  { bundles }: RootState,
  { bundle, bundleID, type }: BundleChoice = {},
): Partial<Bundle> {
  if (bundle && Object.keys(bundle).length > 0) return bundle;
  if (!bundleID) return bundles.currentBundle;
  const page =
    type === 'role_bundle' ? bundles.searchResultsRoleBundles : bundles.searchResultsBundles;
  return page.searchResults.find(({ id }) => id === bundleID) ?? NO_BUNDLE;
}

const NO_BUNDLE = {};
