import { debounce } from 'es-toolkit/function';
import type { History } from 'history';
import { useEffect, useMemo } from 'react';
import { appRoutes } from '#/core/routes/appRoutes';
import { useRouter } from '#/core/routes/routerContext';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useListenAtOnce } from '#/core/store/useListenAtOnce';
import { getStartPath } from '../getStartPath';
import { searchActions } from '../searchActions';
import { searchThunks } from '../searchCommands';
import type { SearchContext } from '../searchContexts';
import { selectSearchContext } from '../searchSelectors';
import { withQuery } from '../withQuery';

const TYPING_PAUSE = 300;

export type TypedSearch = ReturnType<typeof useTypedSearch>;

/** What a field of the header's search shows and does. */
export function useTypedSearch() {
  const { history } = useRouter();
  const dispatch = useAppDispatch();
  const context = useAppSelector(selectSearchContext);
  const userInput = useAppSelector(({ search }) => search.userInput);
  useListenAtOnce();
  const hasAnswer = useAppSelector(({ search }) => Boolean(search.results ?? search.error));
  const searchLater = useMemo(
    () => debounce(() => dispatch(searchTyped(history)), TYPING_PAUSE),
    [dispatch, history],
  );
  useEffect(() => () => searchLater.cancel(), [searchLater]);

  const allResultsPath = userInput.trim() ? getAllResultsPath(context, userInput) : undefined;
  return {
    context,
    userInput,
    /** The page of all results, where there is one and something to look for. */
    allResultsPath,
    /** Before anything is typed, the agent offers its help. */
    hasSuggestions: !userInput || hasAnswer,
    type: (text: string) => {
      dispatch(searchActions.setUserInput(text));
      searchLater();
    },
    showAllResults: () => {
      if (!allResultsPath) return;
      searchLater.cancel();
      history.push(allResultsPath);
    },
    clear: () => {
      searchLater.cancel();
      if (context?.isFullResultsMode) history.push(getStartPath(context));
      else dispatch(searchActions.setUserInput(''));
    },
  };
}

/** On a page of results the address goes along, so that a reload or a colleague finds the same. */
function searchTyped(history: History): Command {
  return (dispatch, getState) => {
    const { userInput } = getState().search;
    if (selectSearchContext(getState())?.isFullResultsMode) {
      history.replace(withQuery(history.location.pathname, userInput));
    }
    if (userInput.trim()) dispatch(searchThunks.search()).catch(passOver);
  };
}

function getAllResultsPath(context: SearchContext | null, userInput: string): string | undefined {
  return context?.fullResultsRoute
    ? withQuery(appRoutes.genPath(context.fullResultsRoute), userInput)
    : undefined;
}
