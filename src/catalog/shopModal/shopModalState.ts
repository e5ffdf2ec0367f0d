import type { UnknownRecord } from '#/core/entities/entityRecords';
import { tableReducer } from '#/core/store/tableReducer';
import type { Product } from '../records';

/** The dialog in which somebody looks for products and orders them for a case. */
export interface ShopModalState {
  /** The gallery picture shown for each product. */
  readonly activeImage: Readonly<Record<number, number>>;
  readonly error: boolean | null;
  readonly isLoading: boolean;
  readonly isLoadingProduct: boolean;
  readonly results: readonly UnknownRecord[] | null;
  readonly selectedProduct: Product | null;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly shopModal: ShopModalState;
  }
}

const INITIAL: ShopModalState = {
  activeImage: {},
  error: null,
  isLoading: false,
  isLoadingProduct: false,
  results: null,
  selectedProduct: null,
};

export const shopModalReducer = tableReducer<ShopModalState>(INITIAL, {});
