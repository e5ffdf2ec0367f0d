import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchList } from '#/backend/http/fetchList';
import { forExtras } from '#/backend/http/forExtras';
import { readRecord } from '#/backend/http/readRecord';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { BUNDLE_STATUS, type Bundle } from '../records';
import { bundleActions } from './bundleActions';
import { readBundle } from './readBundle';

/** "extra": the page can do without it. "told": the caller tells of a failure. */
export function fetchBundle(bundleID: number, use?: 'extra' | 'told'): Command<Promise<Bundle>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const url = apiEndpoints.genPath('qvrCatalog.bundles.instance', { bundleID });
    const client = use === 'extra' ? forExtras(APIcall) : APIcall;
    const call = { url, token: true, preventShowError: use === 'told' };
    return readBundle(readRecord(await client.get<Bundle>(call)));
  };
}

/** A bundle and those inside it, unless it is loaded: after a reload in the middle of a workflow it isn't. */
export function loadBundleTree(bundleId: number): Command<Promise<void>> {
  return async (dispatch, getState) => {
    if (selectEntity(getState(), 'bundles', bundleId)) return;
    const bundle = await dispatch(fetchBundle(bundleId));
    dispatch(bundleActions.addBundlesChildSuccess([bundle]));
    await Promise.all((bundle.child_bundles ?? []).map((id) => dispatch(loadBundleTree(id))));
  };
}

/** Those of the bundles that can be chosen now. The caller tells of a failure. */
export function fetchActiveBundles(ids: readonly number[]): Command<Promise<readonly Bundle[]>> {
  return async (_dispatch, _getState, { APIcall }) => {
    if (ids.length === 0) return [];
    const answer = await fetchList<Bundle>(APIcall, {
      url: apiEndpoints.genPath('qvrCatalog.bundles'),
      query: {
        qvr_filters: `status__EQ=${BUNDLE_STATUS.ACTIVE}&id__IN=${ids.join(',')}`,
        limit: ids.length,
      },
      token: true,
      preventShowError: true,
    });
    return answer.results;
  };
}
