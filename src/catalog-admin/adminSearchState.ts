import { tableReducer } from '#/core/store/tableReducer';

/** What was searched for in each part of the catalog's administration, and the page seen there last. */
export interface AdminSearchState {
  readonly catalog: string;
  readonly dpc: string;
  readonly productBundles: string;
  readonly roleBundles: string;
  readonly url: string;
}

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

export const adminSearchReducer = tableReducer<AdminSearchState>(INITIAL, {
  SET_ADMIN_SEARCH_TERM: (
    state,
    {
      context,
      searchTerm,
    }: { context: Exclude<keyof AdminSearchState, 'url'>; searchTerm: string },
  ) => {
    state[context] = searchTerm;
  },
  SET_ADMIN_LAST_PAGE_VISITED: (state, { url }: { url: string }) => {
    state.url = url;
  },
});
