import { cloneElement, isValidElement, type ReactNode } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { getCurrentUserId } from '#/core/users/currentUser';
import { getResultParams } from '../getResultParams';
import { getSearchResults, selectSearchContext } from '../searchSelectors';

interface FirstSearchResultRouteProps {
  readonly params: Readonly<Record<string, string | number | undefined>>;
  /** The page of the kind of thing that was searched. It gets the id under the name that it has in the address. */
  readonly children?: ReactNode;
}

/** Shows beside the results the one that the address names, or else the first. */
export function FirstSearchResultRoute({ params, children }: FirstSearchResultRouteProps) {
  const context = useAppSelector(selectSearchContext);
  const first = useAppSelector((state) => getSearchResults(state)?.[0]);
  const viewerId = useAppSelector(getCurrentUserId);
  const isNamed = Object.values(params).some((value) => value !== undefined);
  if (!context || (!isNamed && !first) || !isValidElement<object>(children)) return null;

  const shown = isNamed || !first ? params : getResultParams(context, first, viewerId);
  // Another thing is another page, with nothing left of the one before.
  const shownProps = { ...shown, active: isNamed, key: JSON.stringify(shown) };
  return cloneElement(children, shownProps);
}
