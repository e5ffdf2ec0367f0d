import { tableReducer } from '#/core/store/tableReducer';
import type { ProductResult } from '#/search/records';
import type { Product } from '../records';

/** The dialog in which somebody looks for products and orders them for a case. */
export interface ShopModalState {
  /** The gallery picture shown for each product. */
  readonly activeImage: Readonly<Record<number, number>>;
  readonly error: boolean | null;
  readonly isLoading: boolean;
  readonly isLoadingProduct: boolean;
  readonly results: readonly ProductResult[] | null;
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

/** Its rules load with the actions of the catalog and of the dialog. */
export const shopModalReducer = tableReducer<ShopModalState>(INITIAL);
