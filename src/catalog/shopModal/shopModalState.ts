import { tableReducer } from '#/core/store/tableReducer';
import type { ProductResult } from '#/search/records';

/** The search of the dialog in which somebody orders products for a case. */
export interface ShopModalState {
  readonly error: boolean | null;
  readonly isLoading: boolean;
  readonly results: readonly ProductResult[] | null;
}

declare module '#/core/store/rootState' {
  interface RootState {
    readonly shopModal: ShopModalState;
  }
}

const INITIAL: ShopModalState = {
  error: null,
  isLoading: false,
  results: null,
};

/** Its rules load with the dialog's actions. */
export const shopModalReducer = tableReducer<ShopModalState>(INITIAL);
