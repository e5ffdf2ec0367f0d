import type { RouteLocation } from '#/core/routes/routeLocation';
import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { searchActions } from './searchActions';
import { searchThunks } from './searchCommands';
import { getSearchContextForRoute } from './searchContexts';
import { selectMaySearch } from './searchSelectors';

/** Searches what belongs to the page at an address, and on a page of results what the address asks for. */
export function followAddress({ pathname, query }: RouteLocation): Command {
  return (dispatch, getState) => {
    const context = getSearchContextForRoute(pathname);
    const name = context?.name ?? null;
    if (name !== getState().search.contextName) dispatch(searchActions.setContextName(name));
    if (!context?.isFullResultsMode || !selectMaySearch(getState())) return;

    const userInput = [query.q ?? ''].flat()[0] ?? '';
    // Whoever types on a page of results is ahead of the address, which follows.
    if (userInput === getState().search.userInput) return;
    dispatch(searchActions.setUserInput(userInput));
    if (userInput.trim()) dispatch(searchThunks.search()).catch(passOver);
  };
}
