import type { RootState } from '#/core/store/rootState';
import { getTenantFeatureFlags } from '#/core/tenant/tenantSelectors';
import { getCurrentUser } from '#/core/users/currentUser';
import { isManagerConfirmed } from '#/core/users/userRoleHelpers';
import { APP_MODELS } from './records';
import { findSearchContext, type SearchContext } from './searchContexts';

export const getSearchResults = (state: RootState) => state.search.results;

/** What the header searches now. Nothing where the page has no search, and no colleagues where a company hides them. */
export function selectSearchContext(state: RootState): SearchContext | null {
  const context = findSearchContext(state.search.contextName);
  const isHidden =
    context?.name === 'DIRECTORY' && getTenantFeatureFlags(state).disableDirectory_hideContacts;
  return isHidden ? null : (context ?? null);
}

/** New people look for colleagues only once their manager has confirmed them. */
export function selectMaySearch(state: RootState, context = selectSearchContext(state)): boolean {
  const user = getCurrentUser(state);
  return user !== undefined && (context?.appModel !== APP_MODELS.USER || isManagerConfirmed(user));
}
