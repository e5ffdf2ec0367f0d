import { ACTION_TYPES } from '#/core/actionTypes';
import type { AdminSearchContext } from './adminSearchState';

export const adminSearchActions = {
  setSearchTerm: (context: AdminSearchContext, searchTerm: string) => ({
    type: ACTION_TYPES.SET_ADMIN_SEARCH_TERM,
    context,
    searchTerm,
  }),
  /** The page of a record that was opened out of a list: whoever comes back from it finds the list as it was. */
  setUrl: (url: string) => ({ type: ACTION_TYPES.SET_ADMIN_LAST_PAGE_VISITED, url }),
};
