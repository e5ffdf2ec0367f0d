import { cloneElement, isValidElement, useState, type ReactNode } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { getDirectoryUserRecords } from '../directory/directorySelectors';
import { useAreContactsHidden } from '../directory/useAreContactsHidden';

interface DirectoryUserRouteProps {
  readonly params: { readonly userID?: number | string };
  /** The profile. It is told whose, and begins anew for everybody. */
  readonly children?: ReactNode;
}

/** Shows beside the directory the person that the address names, or else the first of the list. */
export function DirectoryUserRoute({ params, children }: DirectoryUserRouteProps) {
  const firstId = useFirstPerson();
  const areHidden = useAreContactsHidden();
  const userID = params.userID ?? (areHidden ? undefined : firstId);
  if (userID === undefined || !isValidElement<object>(children)) return null;
  const shown = { active: params.userID !== undefined, key: userID, userID };
  return cloneElement(children, shown);
}

/** Stays the same while the list loads, and while somebody leafs through a later part of it. */
function useFirstPerson(): number | undefined {
  const firstId = useAppSelector((state) => getDirectoryUserRecords(state)?.[0]?.id);
  const isLaterPart = useAppSelector(({ directory }) => directory.users.pagination.prev !== null);
  const isLoaded = useAppSelector(({ directory }) => directory.users.ids !== null);
  const [shownId, setShownId] = useState(firstId);
  const isKept = shownId !== undefined && (isLaterPart || !isLoaded);
  if (!isKept && shownId !== firstId) setShownId(firstId);
  return isKept ? shownId : firstId;
}
