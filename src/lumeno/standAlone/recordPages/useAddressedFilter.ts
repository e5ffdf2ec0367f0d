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
  const [first] = useState({ text, pathname: location.pathname });
  const wanted = text === first.text ? (asked ?? text) : text;
  // A link to this same page leaves the filter bar as it is.
  const isLost = location.pathname === first.pathname && wanted !== '' && !query['qvr_filters'];
  const written = useRef(asked);
  useEffect(() => {
    if (written.current === wanted && !isLost) return;
    written.current = wanted;
    const search = wanted && `?${writeQueryText({ qvr_filters: wanted })}`;
    history.replace({ ...history.location, search });
  }, [history, wanted, isLost]);
  return { filter, query };
}
