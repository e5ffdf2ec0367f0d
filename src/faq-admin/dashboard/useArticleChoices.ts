import { useCallback } from 'react';
import { apiEndpoints } from '#/backend/endpoints/apiEndpoints';
import { fetchWholeList } from '#/backend/http/fetchWholeList';
import { forExtras } from '#/backend/http/forExtras';
import type { ApiCallOptions } from '#/backend/http/httpTypes';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import type { ArticleLanguage } from './articleFigureCommands';

interface Origin {
  readonly source: string;
  /** Only tried out; nobody reads its articles. */
  readonly test_only?: boolean;
}

const NONE = { sources: [], languages: [] };

/** The sources and languages by which figures about articles can be narrowed. Where the server doesn't say them, there are none. */
export function useArticleChoices() {
  const dispatch = useAppDispatch();
  const { state, answer } = useLoad(useCallback(() => dispatch(loadChoices()), [dispatch]));
  return { isLoading: state === 'loading', ...(answer ?? NONE) };
}

function loadChoices(): Command<
  Promise<{ readonly sources: readonly string[]; readonly languages: readonly ArticleLanguage[] }>
> {
  return async (dispatch) => {
    const origins = await dispatch(
      listOrNone<Origin>({ url: apiEndpoints.genPath('qvrTellwyn.kbSupport.origins') }),
    );
    const languages = await dispatch(
      listOrNone<ArticleLanguage>({
        url: apiEndpoints.genPath('commons.supportedLanguages'),
        query: { order_by: 'code' },
      }),
    );
    const sources = origins.filter(({ test_only: isTest }) => isTest === false);
    return { sources: sources.map(({ source }) => source), languages };
  };
}

/** The client tells of a failure. */
function listOrNone<Row>(
  call: Pick<ApiCallOptions, 'query'> & { readonly url: string },
): Command<Promise<readonly Row[]>> {
  return async (_dispatch, _getState, { APIcall }) => {
    const request = fetchWholeList<Row>(forExtras(APIcall), { ...call, token: true });
    const rows = await request.catch(() => []);
    return rows === 'dropped' ? [] : rows;
  };
}
