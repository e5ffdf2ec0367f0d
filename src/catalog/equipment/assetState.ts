import type { supportChannelActions } from '#/agent/supportChannelActions';
import { tableReducer } from '#/core/store/tableReducer';
import type { Asset, PendingOrderItem } from '../records';

/** The equipment of the signed-in person, and what they have ordered. */
export interface AssetState {
  readonly assetItems: readonly Asset[];
  readonly error: unknown;
  readonly isLoading: boolean;
  /** By asset. After a change it stays set until all is loaded anew. */
  readonly isLoadingAssetStatus: Readonly<Record<number, boolean>>;
  readonly isSupportModalOpen: boolean;
  readonly loaded: boolean;
  readonly pendingOrders: {
    readonly error: unknown;
    readonly isLoading: boolean;
    /** Ids, in the order of the answer. */
    readonly values: readonly number[] | null;
  };
  readonly selectedPendingOrder: {
    readonly error: unknown;
    readonly id: number | null;
    readonly isLoading: boolean;
    readonly items: readonly PendingOrderItem[] | null;
  };
  /** The order's request number. */
  readonly selectedPendingOrderID: string | null;
  readonly status: null;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly asset: AssetState;
  }
}

export const NO_ORDERS = { error: null, isLoading: false, values: null };
export const NO_ORDER = { error: null, id: null, isLoading: false, items: null };

const INITIAL: AssetState = {
  assetItems: [],
  error: null,
  isLoading: false,
  isLoadingAssetStatus: {},
  isSupportModalOpen: false,
  loaded: false,
  pendingOrders: NO_ORDERS,
  selectedPendingOrder: NO_ORDER,
  selectedPendingOrderID: null,
  status: null,
};

/** The other rules load with the actions of the equipment. */
export const assetReducer = tableReducer<AssetState, typeof supportChannelActions>(INITIAL, {
  SUPPORT_CHANNEL_START: (state) => {
    state.isSupportModalOpen = true;
  },
  CLOSE_SUPPORT_CHANNEL: (state) => {
    state.isSupportModalOpen = false;
  },
});
