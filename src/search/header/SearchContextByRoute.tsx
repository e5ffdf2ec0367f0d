import { useLayoutEffect } from 'react';
import { useLocation } from '#/core/routes/useLocation';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { followAddress } from '../followAddress';
import { selectMaySearch } from '../searchSelectors';

/** Keeps the search in step with the address. It draws nothing, and stands before the pages: they find it ready. */
export function SearchContextByRoute() {
  const location = useLocation();
  const dispatch = useAppDispatch();
  // Both change without the address when the state starts anew.
  const contextName = useAppSelector(({ search }) => search.contextName);
  const maySearch = useAppSelector(selectMaySearch);
  useLayoutEffect(() => {
    dispatch(followAddress(location));
  }, [dispatch, location, contextName, maySearch]);
  return null;
}
