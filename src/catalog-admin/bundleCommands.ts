import type { UnknownAction } from '@reduxjs/toolkit';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { createOnce } from '#/backend/http/createOnce';
import { fetchList } from '#/backend/http/fetchList';
import { forChanges } from '#/backend/http/forChanges';
import type { ApiClient, ListAnswer } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import { deleteRecord } from '#/backend/toasts/deleteRecord';
import { bundleActions } from '#/catalog/bundles/bundleActions';
import { fetchBundle } from '#/catalog/bundles/bundleLoadCommands';
import { readBundle } from '#/catalog/bundles/readBundle';
import { catalogActions } from '#/catalog/catalogActions';
import { encodeTypedTerm, fetchProducts } from '#/catalog/catalogCommands';
import { fetchVisibleProduct } from '#/catalog/fetchVisibleProduct';
import { PRODUCT_SORT_ORDERS, type Bundle, type BundleItem } from '#/catalog/records';
import { appHistory } from '#/core/routes/appHistory';
import { appRoutes } from '#/core/routes/appRoutes';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { passOver } from '#/core/store/passOver';
import { joinRunning } from '#/core/store/runningWork';
import { watchSession } from '#/core/store/sessionEnd';
import { imageHelpers } from '#/core/utilities/imageHelpers';
import { postBundleItem } from './bundleItemCommands';
import { grantNewBundle } from './bundlePermissionCommands';
import { findItemRecord } from './findItemRecord';
import { BUNDLE_KINDS, type BundleKind } from './records';
import { scalePicture } from './scalePicture';

interface BundleSearch {
  readonly kind: BundleKind;
  readonly page?: number;
  readonly limit?: number;
  readonly term?: string;
  readonly status?: string;
  readonly order?: string;
}

/** What the form of a bundle holds. */
export type BundleValues = Pick<Bundle, 'name' | 'description' | 'selects'>;

const found = { bundle: new NewestLoad(), role_bundle: new NewestLoad() };
const picked = new NewestLoad();
const opened = new NewestLoad();

const LONGEST_SIDE = 480;

/**
 * What administrators do about bundles. Loads tell nobody of a failure: the page does, where the bundles would stand. Of
 * all else the client tells.
 */
export const bundleThunks = {
  searchBundles:
    ({
      kind,
      page = 1,
      limit = 24,
      term,
      status,
      order = PRODUCT_SORT_ORDERS.NEGATIVE_SYS_DATE_CREATED,
    }: BundleSearch): Command<Promise<ListAnswer<Bundle> | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      const isRoleBundle = kind === BUNDLE_KINDS.ROLE_BUNDLE;
      dispatch(
        isRoleBundle
          ? bundleActions.loadStartSearchRoleBundles()
          : bundleActions.loadStartSearchBundles(),
      );
      const terms = [
        writeKindTerm(kind),
        term && `name__IC=${encodeTypedTerm(term)}`,
        status && `status__EQ=${status}`,
      ];
      try {
        const loaded = await found[kind].begin(
          fetchList<Bundle>(APIcall, {
            url: apiEndpoints.genPath('qvrCatalog.bundles'),
            query: {
              qvr_filters: terms.filter(Boolean).join('&'),
              limit,
              offset: (page - 1) * limit,
              order_by: order,
            },
            token: true,
            preventShowError: true,
          }),
        );
        if (loaded === 'dropped') return loaded;
        const answer = { ...loaded, results: loaded.results.map(readBundle) };
        dispatch(
          isRoleBundle
            ? bundleActions.setSearchResultsRoleBundles(answer)
            : bundleActions.setSearchResultsBundles(answer),
        );
        return answer;
      } catch (error) {
        dispatch(bundleActions.loadBundlesFail(error));
        throw error;
      }
    },

  /** The bundles that can be put into a role bundle. */
  searchProductBundles:
    (term = ''): Command<Promise<readonly Bundle[] | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      const name = term && `&name__IC=${encodeTypedTerm(term)}`;
      const answer = await picked.begin(
        fetchList<Bundle>(APIcall, {
          url: apiEndpoints.genPath('qvrCatalog.bundles'),
          query: { qvr_filters: writeKindTerm(BUNDLE_KINDS.BUNDLE) + name },
          token: true,
          preventShowError: true,
        }),
      );
      if (answer === 'dropped') return answer;
      dispatch(bundleActions.loadBundlesSuccess(answer.results));
      return answer.results;
    },

  /** A bundle, and after it what it holds: all of that, or only what isn't there yet. */
  loadBundleDetailAdmin:
    (bundleID: number, isAgain = false): Command<Promise<Bundle | 'dropped'>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(bundleActions.loadBundleAdminDetailStart());
      let bundle: Bundle | 'dropped';
      try {
        const url = apiEndpoints.genPath('qvrCatalog.bundles.instance', { bundleID });
        const call = { url, token: true, preventShowError: true };
        bundle = await opened.begin(
          APIcall.get<Bundle>(call).then((answer) => readBundle(readRecord(answer))),
        );
        if (bundle === 'dropped') return bundle;
      } catch (error) {
        dispatch(bundleActions.loadBundleAdminDetailError());
        throw error;
      }
      dispatch(bundleActions.loadBundleAdminDetailSuccess(bundle));
      const { items = [] } = bundle;
      const needed = isAgain ? items.filter((item) => !findItemRecord(getState(), item)) : items;
      // What can't be had of it is left out.
      await Promise.all(needed.map((item) => dispatch(loadItem(item)).catch(passOver)));
      return bundle;
    },

  /** The products among a bundle's items. */
  loadBundleItemsProducts: (bundle: Bundle) => loadItemProducts(bundle, 'product'),

  /** All variants of the products among a bundle's items. */
  loadBundleItemsProductFamilies: (bundle: Bundle) => loadItemProducts(bundle, 'product_family'),

  /** After a change, unless another bundle is open by now. */
  reloadBundle:
    (bundleID: number): Command<Promise<void>> =>
    async (dispatch, getState) => {
      if (getState().bundles.currentBundle.id !== bundleID) return;
      await dispatch(bundleThunks.loadBundleDetailAdmin(bundleID, true));
    },

  /** Takes only what somebody has changed, and leaves the rest as colleagues have it by now. */
  updateBundle: (bundleID: number, changes: Partial<BundleValues>): Command<Promise<Bundle>> =>
    saveBundle(bundleID, changes),

  changeBundleStatus: (bundleID: number, status: string): Command<Promise<Bundle>> =>
    saveBundle(bundleID, { status }),

  /**
   * Creates a bundle with the pictures, items and job roles that were chosen for it, and opens its page. Once it exists,
   * it stays also when one of these is refused: people are told, and its page shows what is there.
   */
  createNewBundle:
    (values: BundleValues & Pick<Bundle, 'role_bundle' | 'status'>): Command<Promise<Bundle>> =>
    (dispatch, getState, { APIcall }) =>
      // Somebody may begin with another one meanwhile.
      joinRunning(`new bundle ${JSON.stringify(values)}`, async () => {
        dispatch(bundleActions.createNewBundleStart());
        const { pathname } = appHistory.location;
        const { temporaryImages, temporaryPermissions, tmpBundleItems } = getState().bundles;
        let bundle: Bundle;
        try {
          bundle = await postBundle(APIcall, values);
        } catch (error) {
          dispatch(bundleActions.createNewBundleError());
          throw error;
        }
        await Promise.all(
          temporaryImages.map(({ image_480: address }) =>
            uploadPicture(APIcall, bundle.id, address).catch(passOver),
          ),
        );
        await Promise.all(
          tmpBundleItems.map(({ bundle: part, product }, weight) =>
            dispatch(postBundleItem({ parent: bundle.id, weight, bundle: part, product })).catch(
              passOver,
            ),
          ),
        );
        await dispatch(grantNewBundle(bundle.id, temporaryPermissions)).catch(passOver);
        const { bundles } = getState();
        if (bundles.temporaryImages === temporaryImages) dispatch(bundleActions.clearTmpImage());
        if (bundles.tmpBundleItems === tmpBundleItems) {
          dispatch(bundleActions.clearTemporaryBundleItem());
        }
        dispatch(bundleActions.createNewBundleSuccess(bundle));
        // Whoever has gone elsewhere meanwhile stays there. Back leads to the list, and not to an empty form.
        if (appHistory.location.pathname === pathname) appHistory.replace(getBundlePath(bundle));
        return bundle;
      }),

  /** Takes a form that `imageHelpers.convertFormDataBundle` has made. */
  addBundleImage:
    (picture: FormData): Command<Promise<void>> =>
    async (_dispatch, _getState, { APIcall }) => {
      const url = apiEndpoints.genPath('qvrCatalog.bundleImage');
      await forChanges(APIcall).post({ url, data: picture, token: true });
    },

  deleteBundleImage: (imageID: number): Command<Promise<void>> =>
    deleteRecord(apiEndpoints.genPath('qvrCatalog.bundleImage.instance', { imageID })),
};

function writeKindTerm(kind: BundleKind): string {
  return `role_bundle__EQ=${kind === BUNDLE_KINDS.ROLE_BUNDLE ? 1 : 0}`;
}

function postBundle(APIcall: ApiClient, data: Partial<Bundle>): Promise<Bundle> {
  const common = { url: apiEndpoints.genPath('qvrCatalog.bundles'), token: true };
  return createOnce({
    url: common.url,
    data,
    create: async () => readRecord(await forChanges(APIcall).post<Bundle>({ ...common, data })),
    find: async (isOurs) => {
      const query = { limit: 24, order_by: PRODUCT_SORT_ORDERS.NEGATIVE_SYS_DATE_CREATED };
      const { results } = await fetchList<Bundle>(APIcall, { ...common, query });
      return results.find(isOurs);
    },
  });
}

function saveBundle(bundleID: number, changes: Partial<Bundle>): Command<Promise<Bundle>> {
  return async (dispatch, getState, { APIcall }) => {
    dispatch(bundleActions.loadBundleAdminDetailStart());
    try {
      const url = apiEndpoints.genPath('qvrCatalog.bundles.instance', { bundleID });
      const answer = await forChanges(APIcall).patch<Bundle>({ url, data: changes, token: true });
      const known = () => {
        const { currentBundle } = getState().bundles;
        return currentBundle.id === bundleID ? currentBundle : { id: bundleID };
      };
      const bundle = readBundle(await readChanged(APIcall, answer, { known }));
      // By now another one may be open.
      const isOpen = getState().bundles.currentBundle.id === bundleID;
      dispatch(
        isOpen
          ? bundleActions.loadBundleAdminDetailSuccess(bundle)
          : bundleActions.loadBundleAdminDetailError(),
      );
      return bundle;
    } catch (error) {
      dispatch(bundleActions.loadBundleAdminDetailError());
      throw error;
    }
  };
}

function loadItem({
  bundle,
  product: productID,
  product_family: family,
}: BundleItem): Command<Promise<void>> {
  return async (dispatch) => {
    const hasSessionEnded = watchSession();
    const keep = (loaded: UnknownAction) => {
      if (!hasSessionEnded()) dispatch(loaded);
    };
    if (bundle) {
      keep(bundleActions.loadBundlesSuccess([await dispatch(fetchBundle(bundle, 'extra'))]));
    } else if (family) {
      await dispatch(findProducts(`product_family__EQ=${family}`));
    } else if (productID) {
      const product = await dispatch(fetchVisibleProduct(productID));
      if (product) keep(catalogActions.loadProductsSuccess([product]));
    }
  };
}

/** Gives the bundle once all are there. */
function loadItemProducts(
  bundle: Bundle,
  field: 'product' | 'product_family',
): Command<Promise<Bundle>> {
  return async (dispatch) => {
    const term = field === 'product' ? 'id__EQ' : 'product_family__EQ';
    const ids = bundle.items?.flatMap((item) => item[field] ?? []) ?? [];
    await Promise.all(ids.map((id) => dispatch(findProducts(`${term}=${id}`))));
    return bundle;
  };
}

function findProducts(filter: string): Command<Promise<void>> {
  return async (dispatch) => {
    const hasSessionEnded = watchSession();
    const { results } = await dispatch(fetchProducts({ qvr_filters: filter }, true));
    if (!hasSessionEnded()) dispatch(catalogActions.loadProductsSuccess(results));
  };
}

async function uploadPicture(APIcall: ApiClient, id: number, address: string): Promise<void> {
  const picture_960 = await scalePicture(address, LONGEST_SIDE);
  const url = apiEndpoints.genPath('qvrCatalog.bundleImage');
  const data = imageHelpers.convertFormDataBundle({ id, picture_960 });
  await forChanges(APIcall).post({ url, data, token: true });
}

/** The page on which a bundle is edited. */
export function getBundlePath({ id, role_bundle: isRoleBundle }: Bundle): string {
  return appRoutes.genPath(isRoleBundle ? 'admin.roleBundle.detail' : 'admin.bundle.detail', {
    bundleID: id,
  });
}
