/*
 * Loads and changes the person's assets and pending orders, and reports each outcome to the store
 * through `assetActions`. List loads pass through a `NewestLoad` for their kind and may end as
 * 'dropped', in which case no success is dispatched. Changes go through `saveAsset`, which sends
 * the whole record, and `saveAll` bundles several of them. `followOrders` refreshes the same lists
 * without start actions when an order's card changes. Some commands reject after a failure and
 * others leave it in the store, so callers have to know which kind they use.
 */
import { merge } from 'es-toolkit/object';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import { describeFailure, readFailure } from '#/backend/http/describeFailure';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forChanges } from '#/backend/http/forChanges';
import type { ApiClient } from '#/backend/http/httpTypes';
import { readChanged } from '#/backend/http/readChanged';
import { readRecord } from '#/backend/http/readRecord';
import type { Command } from '#/core/store/command';
import { NewestLoad } from '#/core/store/NewestLoad';
import { watchSession } from '#/core/store/sessionEnd';
import { unlessDropped } from '#/core/store/unlessDropped';
import { getCurrentUserId } from '#/core/users/currentUser';
import { CARD_TYPES, type Card } from '#/feed/records';
import { workflowStateActions } from '#/workflow/workflowStateActions';
import { CART_STATUS, type Asset, type PendingOrder, type PendingOrderItem } from '../records';
import { assetActions } from './assetActions';

/** Why the server refuses a change, the first reason first. */
export type AssetErrors = readonly { readonly message?: string }[];

/**
 * Assets, orders and order lines have one each, so that a new load of one kind does not displace a
 * running load of another.
 */
const assetLists = new NewestLoad();
const orderLists = new NewestLoad();
const orderItems = new NewestLoad();

/** Whoever shows what could not be loaded says so. */
export const assetThunks = {
  /** What the person has been given: all of it, or one top shelf such as "Hardware". */
  loadAssets:
    (category?: string): Command<Promise<readonly Asset[] | 'dropped'>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(assetActions.loadAssetsStart());
      try {
        const assets = await fetchAssets(APIcall, getCurrentUserId(getState()), category);
        // A dropped load leaves the success action out, and the caller gets 'dropped' instead of a
        // list.
        if (assets !== 'dropped') dispatch(assetActions.loadAssetsSuccess(assets));
        return assets;
      } catch (error) {
        dispatch(assetActions.loadAssetsFailure(error));
        // Thrown on after it was stored, so a caller that relies on the store alone still has to
        // catch it.
        throw error;
      }
    },

  /** One thing, unless it is on its way already. How it ended stands in the store. */
  loadOneAsset:
    (assetID: number): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      // Two components may ask for the same asset; the second call returns at once and does not
      // wait for the first request.
      if (getState().asset.isLoadingAssetStatus[assetID]) return;
      dispatch(assetActions.loadOneAssetStart(assetID));
      try {
        const url = apiEndpoints.genPath('qvrAssets.instance', { assetID });
        const answer = await unlessDropped(
          APIcall.get<Asset>({ url, token: true, preventShowError: true }),
          watchSession(),
        );
        // Neither success nor failure is reported for a dropped answer, so nothing from it reaches
        // the store.
        if (answer === 'dropped') return;
        dispatch(assetActions.loadOneAssetSuccess(assetID, readRecord(answer)));
      } catch (error) {
        // The error ends here as text in the store. The promise resolves all the same, so callers
        // cannot learn of the failure from it.
        dispatch(assetActions.loadOneAssetFail(assetID, describeFailure(error)));
      }
    },

  /** The person no longer has these things. Whoever shows other records than the store holds hands them over. */
  removeArrayOfAssets:
    (assetIds: readonly number[], shown?: readonly Asset[]): Command<Promise<void>> =>
    async (dispatch) => {
      // Checked at run time too, beyond the type. An empty list is refused as well, before
      // anything is sent.
      if (!Array.isArray(assetIds)) throw new Error('assetIDArray must be an Array');
      if (assetIds.length === 0) throw new Error('assetIDArray Array is empty');
      // The assets are not deleted but get another lifecycle. `fetchAssets` asks for 'ACTIVE'
      // ones, so they no longer match its filter.
      const given = { lifecycle: 'USER_DISOWNED' };
      try {
        // One rejected save out of three is enough for `removeItemFail`; `removeItemSuccess` needs
        // all three to go through.
        await dispatch(saveAll(assetIds.map((id) => saveAsset(id, given, { shown }))));
      } catch (error) {
        dispatch(assetActions.removeItemFail());
        throw error;
      }
      dispatch(assetActions.removeItemSuccess(assetIds));
    },

  /** The person has these things after all: each is stored as it was. */
  returnAssets: (shown: readonly Asset[]): Command<Promise<void>> =>
    saveAll(shown.map(({ id }) => saveAsset(id, {}, { shown }))),

  /** How often the person uses a program. */
  changeAssetFrequency:
    (assetId: number, frequency: string, shown?: readonly Asset[]): Command<Promise<void>> =>
    async (dispatch) => {
      dispatch(assetActions.loadOneAssetStart(assetId));
      const asset = await dispatch(saveAsset(assetId, { usage_frequency: frequency }, { shown }));
      dispatch(assetActions.updateOneAssetSuccess(assetId, asset));
    },

  /** Says nothing when the server refuses: it rejects with the reasons, an `AssetErrors`. */
  updateAssetValues:
    (assetId: number, values: Partial<Asset>): Command<Promise<Asset>> =>
    async (dispatch) => {
      dispatch(assetActions.loadOneAssetStart(assetId));
      try {
        // The modal shows the reasons itself, so the general error display is switched off for
        // this call.
        const asset = await dispatch(saveAsset(assetId, values, { preventShowError: true }));
        dispatch(assetActions.updateOneAssetSuccess(assetId, asset));
        return asset;
      } catch (error) {
        // The server's own reasons go first. If there are none, for example because the asset was
        // not found in the store, a single reason is made from the error. The caller can thus
        // count on at least one entry.
        const { errors } = readFailure(error) as { readonly errors?: AssetErrors };
        // oxlint-disable-next-line typescript/only-throw-error
        throw errors?.length ? errors : [{ message: describeFailure(error) }];
      }
    },

  /** What the person has ordered and not received. */
  getPendingOrders:
    (): Command<Promise<readonly PendingOrder[] | 'dropped'>> =>
    async (dispatch, getState, { APIcall }) => {
      dispatch(assetActions.getPendingOrdersStart());
      try {
        const orders = await fetchOrders(APIcall, getCurrentUserId(getState()));
        if (orders !== 'dropped') dispatch(assetActions.getPendingOrdersSuccess(orders));
        return orders;
      } catch (error) {
        // The store gets this fixed text, while the original error stays reachable as the `cause`
        // of the one thrown.
        const text = 'Unable to get orders.';
        dispatch(assetActions.getPendingOrdersFail(text));
        throw new Error(text, { cause: error });
      }
    },

  /** The lines of an order, with their products. */
  selectPendingOrder:
    (cartID: number): Command<Promise<readonly PendingOrderItem[] | 'dropped'>> =>
    async (dispatch, _getState, { APIcall }) => {
      // Names the order before its lines are asked for. The success action has no id of its own,
      // so this has to come first.
      dispatch(assetActions.getPendingOrderItemsStart(cartID));
      try {
        const items = await fetchOrderItems(APIcall, cartID);
        if (items !== 'dropped') dispatch(assetActions.getPendingOrderItemsSuccess(items));
        return items;
      } catch (error) {
        const text = 'Unable to get order items.';
        dispatch(assetActions.getPendingOrderItemsFail(text));
        throw new Error(text, { cause: error });
      }
    },

  /** The card of an order says that it has gone a step further. Shows that, and what has arrived, beside what is read. */
  followOrders:
    ({ type }: Pick<Card, 'type'>): Command<Promise<void>> =>
    async (dispatch, getState, { APIcall }) => {
      // The handler is called for cards of other types too; those do not concern orders and are
      // passed over.
      if (type !== CARD_TYPES.TYPE_CART) return;
      const userId = getCurrentUserId(getState());
      const { isLoading, pendingOrders, selectedPendingOrder: open } = getState().asset;
      // The fetches below go through the same `NewestLoad` objects as the ordinary loads, so
      // nothing is started while one of those is running.
      if (isLoading || pendingOrders.isLoading || open.isLoading) return;
      // No start action is dispatched, so this refresh does not announce itself as loading. With
      // no order open, 'dropped' takes the place of the lines and their success action is skipped
      // below. The results are stored after all the fetches have ended; if one rejects, none is
      // stored and the command rejects.
      const [assets, orders, items] = await Promise.all([
        fetchAssets(APIcall, userId),
        fetchOrders(APIcall, userId),
        open.id === null ? ('dropped' as const) : fetchOrderItems(APIcall, open.id),
      ]);
      if (assets !== 'dropped') dispatch(assetActions.loadAssetsSuccess(assets));
      if (orders !== 'dropped') dispatch(assetActions.getPendingOrdersSuccess(orders));
      if (items !== 'dropped') dispatch(assetActions.getPendingOrderItemsSuccess(items));
    },
};

function fetchAssets(api: ApiClient, userId: number | null, category?: string) {
  const filter = new FilterQueryBuilder();
  // Adds the conditions that hold for both kinds of request: assigned to this user and active.
  const addOwn = () => filter.equalTo('assigned_user', userId ?? '').equalTo('lifecycle', 'ACTIVE');
  // A category can stand in two places on a record, so two alternatives are joined by `or()`. For
  // "Hardware" that is own, active and `product.category_all.name`, or else own, active and
  // `product_info.category`. The own conditions are repeated because each alternative stands for
  // itself; without them the second could match other people's assets.
  if (category) {
    addOwn().equalTo('product.category_all.name', category).or();
    addOwn().equalTo('product_info.category', category);
  } else {
    addOwn();
  }
  return assetLists.begin(
    fetchWholeList<Asset>(api, {
      url: apiEndpoints.genPath('qvrAssets'),
      query: { qvr_filters: encodeURI(filter.asQueryString()) },
      token: true,
      preventShowError: true,
    }),
  );
}

function fetchOrders(api: ApiClient, userId: number | null) {
  // Written by hand as two conditions joined by `&`. `encodeURI` leaves `=` and `&` as they are,
  // so the structure of the filter survives it.
  const filter = `status__EQ=${CART_STATUS.SUBMITTED}&requested_for__EQ=${userId}`;
  return orderLists.begin(
    fetchWholeList<PendingOrder>(api, {
      url: apiEndpoints.genPath('qvrCatalog.carts'),
      query: { qvr_filters: encodeURI(filter) },
      token: true,
      preventShowError: true,
    }),
  );
}

function fetchOrderItems(api: ApiClient, cartID: number) {
  // Both `selectPendingOrder` and `followOrders` come through here, so a refresh and a newly
  // chosen order share one `NewestLoad`.
  return orderItems.begin(
    fetchWholeList<PendingOrderItem>(api, {
      url: apiEndpoints.genPath('qvrCatalog.carts.instance.items', { cartID }),
      query: { detail: 'yes' },
      token: true,
      preventShowError: true,
    }),
  );
}

/** Ends with the last of them, also when one has failed. */
function saveAll(saves: readonly Command<Promise<Asset>>[]): Command<Promise<void>> {
  return async (dispatch) => {
    dispatch(workflowStateActions.loading());
    // `Promise.all` would reject at the first failure, skip `exitLoading` and leave the loading
    // state on while other saves still run. `allSettled` waits for them all.
    const outcomes = await Promise.allSettled(saves.map((save) => dispatch(save)));
    dispatch(workflowStateActions.exitLoading());
    // Outcomes keep the order of the saves, not the order in which they ended. If the second and
    // the third of three fail, the reason of the second is thrown and the other is not reported
    // here.
    const failed = outcomes.find((outcome) => outcome.status === 'rejected');
    if (failed) throw failed.reason;
  };
}

interface AssetSaving {
  /**
   * Records to search instead of the store, for assets that the store may no longer hold.
   */
  readonly shown?: readonly Asset[];
  readonly preventShowError?: boolean;
}

/** The server takes whole records only. */
function saveAsset(
  assetID: number,
  values: Partial<Asset>,
  { shown, preventShowError = false }: AssetSaving = {},
): Command<Promise<Asset>> {
  return async (_dispatch, getState, { APIcall }) => {
    // If `shown` is given, the store is not searched as well, so an id missing from `shown` is an
    // error even when the store has it.
    const asset = (shown ?? getState().asset.assetItems).find(({ id }) => id === assetID);
    if (!asset) throw new Error(`There is no equipment with the id ${assetID}.`);
    const url = apiEndpoints.genPath('qvrAssets.instance', { assetID });
    // `merge` changes its first argument, so it works on a clone; otherwise the record in the
    // store would change without an action. With `{ lifecycle: 'USER_DISOWNED' }` the result is
    // the full record with that one field replaced. With `{}`, as `returnAssets` passes, it is the
    // shown record unchanged, earlier lifecycle included.
    const data = merge(structuredClone(asset), values);
    const call = { url, data, token: true, preventShowError };
    return readChanged(APIcall, await forChanges(APIcall).put<Asset>(call), { known: () => asset });
  };
}
