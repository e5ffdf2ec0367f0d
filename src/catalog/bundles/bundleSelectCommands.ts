import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { readFailure } from '#/backend/http/describeFailure';
import { fetchList } from '#/backend/http/fetchList';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { passOver } from '#/core/store/passOver';
import { joinRunning } from '#/core/store/runningWork';
import { getCurrentUser } from '#/core/users/currentUser';
import type { WorkflowRequest } from '#/workflow/records';
import { workflowScratchThunks } from '#/workflow/workflowScratchCommands';
import { getRequestedForUser } from '#/workflow/workflowSelectors';
import { workflowTaskThunks } from '#/workflow/workflowTaskCommands';
import { fetchVisibleProduct } from '../fetchVisibleProduct';
import { BUNDLE_STATUS, type Bundle, type BundleItem } from '../records';
import { bundleActions } from './bundleActions';
import { fetchActiveBundles, fetchBundle } from './bundleLoadCommands';
import { getChosenBundleId, getKeptDeviceId } from './bundleSelectors';

export const BUNDLE_ERRORS = {
  /** Nothing is offered to the person's job role. */
  bundle_missing: 'bundle missing',
} as const;

interface RolePermissions {
  readonly job_role_permissions: Readonly<
    Record<string, { readonly bundles?: readonly number[] } | undefined>
  >;
}

const roleBundles = new NewestLoad();
/** By tag: a task may show the devices and the programs. */
const childBundles = new Map<string, NewestLoad>();

/** How a workflow offers bundles, and what is in the one that was chosen. */
export const bundleSelectThunks = {
  /** What the job role of the person may have: of whoever is signed in, or of the one whom the workflow is about. */
  loadBundles:
    (tag = 'parent', isForRequestedUser = false): Command<Promise<readonly Bundle[]>> =>
    async (dispatch, getState) => {
      dispatch(bundleActions.loadBundlesStart(tag));
      const user = isForRequestedUser
        ? getRequestedForUser(getState())
        : getCurrentUser(getState());
      try {
        const load = dispatch(fetchRoleBundles(user?.job_role));
        const bundles = await roleBundles.begin(load);
        if (bundles !== 'dropped') dispatch(bundleActions.loadBundlesSuccess(bundles, tag));
        // The store may hold those of other people, too.
        return await load;
      } catch (error) {
        dispatch(bundleActions.loadBundlesFail(toReason(error), tag));
        throw error;
      }
    },

  /**
   * Keeps the choice with the workflow, moves on, and gives the request. `false`: it could not be kept, the workflow stays
   * where it is, and the bundles can be pressed again. A second press meanwhile shares the first one's outcome.
   */
  selectBundle:
    (bundleId: number): Command<Promise<WorkflowRequest | false>> =>
    (dispatch) =>
      joinRunning('bundle', async () => {
        dispatch(bundleActions.bundleSelected(bundleId));
        try {
          const kept = await dispatch(
            workflowScratchThunks.saveToFrontEndScratch({ bundle: bundleId }),
          );
          if (kept === 'dropped') return false;
          const moved = await dispatch(workflowTaskThunks.moveNextWorkflowTask());
          return moved !== 'dropped' && moved;
        } catch {
          return false;
        }
      }),

  /**
   * What stands in that part of the chosen bundle which is for "hardware", "software" ... It goes into the store.
   * `false`: nobody knows, since it could not be loaded.
   */
  getChildBundleProducts:
    (tag: string): Command<Promise<boolean>> =>
    async (dispatch, getState) => {
      if (tag === 'hardware') dispatch(bundleActions.getHardwareProductsStart());
      const load = async () => {
        const bundle = await dispatch(fetchBundle(getChosenBundleId(getState()) ?? 0, 'told'));
        const children = await Promise.all(
          (bundle.child_bundles ?? []).map((id) => dispatch(fetchBundle(id, 'told'))),
        );
        dispatch(bundleActions.addBundlesChildSuccess(children));
        const child = children.find(({ tags }) => tags === tag);
        const products = await Promise.all(
          (child?.products ?? []).map((id) => dispatch(fetchVisibleProduct(id))),
        );
        return { bundle, child, products: products.filter((product) => product !== undefined) };
      };
      const newest = childBundles.get(tag) ?? new NewestLoad();
      childBundles.set(tag, newest);
      try {
        const loaded = await newest.begin(load());
        if (loaded === 'dropped') return true;
        const { bundle, child, products } = loaded;
        if (!child) {
          dispatch(bundleActions.loadBundlesFail(`The bundle holds nothing for "${tag}".`));
          return true;
        }
        dispatch(bundleActions.getHardwareProductsSuccess(bundle, child, products));
        if (tag !== 'hardware') return true;
        const kept = getKeptDeviceId(getState());
        const device = products.find(({ id }) => id === kept) ?? products[0];
        if (device) dispatch(bundleSelectThunks.pickDevice(device.id));
        return true;
      } catch (error) {
        dispatch(bundleActions.loadBundlesFail(toReason(error)));
        return false;
      }
    },

  /** Which device of the bundle is ordered. The workflow keeps it: after a reload it would be missing from the order. */
  pickDevice:
    (device: number): Command =>
    (dispatch, getState) => {
      dispatch(bundleActions.selectHardwareBundleProduct(device));
      if (device === getKeptDeviceId(getState())) return;
      dispatch(workflowScratchThunks.updateFrontEndScratch({ device })).catch(passOver);
    },

  /** The bundles that hold the selected product. How it ended stands in the store. */
  loadProductBundles:
    (): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(bundleActions.loadBundlesStart());
      try {
        const { selectedProductId } = getState().catalog;
        const items = await fetchList<BundleItem>(APIcall, {
          url: apiEndpoints.genPath('qvrCatalog.bundleItem'),
          query: { qvr_filters: `product__EQ=${selectedProductId}` },
          token: true,
        });
        if (!items.count) {
          dispatch(bundleActions.loadBundlesFail(true));
          return;
        }
        dispatch(bundleActions.saveBundleItems(items.results));
        const parents = items.results.map(({ parent }) => parent).join(',');
        const bundles = await fetchList<Bundle>(APIcall, {
          url: apiEndpoints.genPath('qvrCatalog.bundles'),
          query: { qvr_filters: `items.parent__IN=${parents}` },
          token: true,
        });
        dispatch(
          bundles.count
            ? bundleActions.loadBundlesSuccess(bundles.results)
            : bundleActions.loadBundlesFail(true),
        );
      } catch (error) {
        dispatch(bundleActions.loadBundlesFail(toReason(error)));
      }
    },
};

function fetchRoleBundles(roleUrl?: string | null): Command<Promise<readonly Bundle[]>> {
  return async (dispatch, _getState, { APIcall }) => {
    if (!roleUrl) throw new Error('This person has no job role.');
    const { body: role } = await APIcall.get<{ readonly name: string }>({
      url: roleUrl,
      token: true,
    });
    const { body: permissions } = await APIcall.get<RolePermissions>({
      url: apiEndpoints.genPath('qvrUser.jobRoles.permissions'),
      query: { application: 'catalog', entity_type: 'qvrbundle' },
      token: true,
    });
    const allowed = permissions.job_role_permissions[role.name];
    if (!allowed) throw new Error(BUNDLE_ERRORS.bundle_missing);
    const bundles = await dispatch(fetchActiveBundles(allowed.bundles ?? []));
    return bundles.filter(isOffered);
  };
}

function isOffered({ items = [], status }: Bundle): boolean {
  return status === BUNDLE_STATUS.ACTIVE && items.some((item) => item.status === status);
}

/** What the server said, or our own words. */
function toReason(error: unknown): unknown {
  const reason = readFailure(error);
  return reason instanceof Error ? reason.message : reason;
}
