import { useEffect, useRef, useState } from 'react';
import { useRouter } from '#/core/routes/routerContext';
import { writeQueryText } from '#/core/urls/queryText';
import { parseQueryString } from '../authentication/parseQueryString';
import { parseFilterText, writeFilterText } from './filter/filterText';
import { useFilterState } from './filter/useFilterState';

/**
 * The filter of a list, which stands in the page's address. An address that already has one stays as it is until
 * somebody changes the filter: it may say more than the filter bar can show. `query` is all that the address asks for.
 */
export function useAddressedFilter(basicSearchParams?: readonly string[]) {
  const { history, location } = useRouter();
  const query = parseQueryString(location.search);
  const [asked] = useState(query['qvr_filters']);
  const filter = useFilterState({
    basicSearchParams,
    initialState: asked === undefined ? [] : parseFilterText(asked),
  });

  const text = filter.isEmptyFilter ? '' : writeFilterText(filter.value);
  const written = useRef(asked === undefined ? undefined : text);
  useEffect(() => {
    if (written.current === text) return;
    written.current = text;
    const search = text && `?${writeQueryText({ qvr_filters: text })}`;
    history.replace({ ...history.location, search });
  }, [history, text]);
  return { filter, query };
}
