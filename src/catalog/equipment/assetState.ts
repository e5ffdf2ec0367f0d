import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';

/** The equipment of the signed-in person, and what they have ordered. */
export interface AssetState {
  readonly assetItems: readonly UnknownRecord[];
  readonly error: unknown;
  readonly isLoading: boolean;
  /** By asset. */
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
    readonly items: readonly UnknownRecord[] | null;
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

const INITIAL: AssetState = {
  assetItems: [],
  error: null,
  isLoading: false,
  isLoadingAssetStatus: {},
  isSupportModalOpen: false,
  loaded: false,
  pendingOrders: { error: null, isLoading: false, values: null },
  selectedPendingOrder: { error: null, id: null, isLoading: false, items: null },
  selectedPendingOrderID: null,
  status: null,
};

export const assetReducer = tableReducer<AssetState>(INITIAL, {});
