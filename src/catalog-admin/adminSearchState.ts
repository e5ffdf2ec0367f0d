import { tableReducer } from '#/core/store/tableReducer';
import type { adminSearchActions } from './adminSearchActions';

/** What was searched for in each part of the catalog's administration, and the page seen there last. */
export interface AdminSearchState {
  readonly catalog: string;
  readonly dpc: string;
  readonly productBundles: string;
  readonly roleBundles: string;
  readonly url: string;
}

/** The list that remembers what was searched for. */
export type AdminSearchContext = Exclude<keyof AdminSearchState, 'url'>;

declare module '#/core/store/rootState' {
  interface RootState {
    readonly adminSearch: AdminSearchState;
  }
}

const INITIAL: AdminSearchState = {
  catalog: '',
  dpc: '',
  productBundles: '',
  roleBundles: '',
  url: '',
};

export const adminSearchReducer = tableReducer<AdminSearchState, typeof adminSearchActions>(
  INITIAL,
  {
    SET_ADMIN_SEARCH_TERM: (state, { context, searchTerm }) => {
      state[context] = searchTerm;
    },
    SET_ADMIN_LAST_PAGE_VISITED: (state, { url }) => {
      state.url = url;
    },
  },
);
