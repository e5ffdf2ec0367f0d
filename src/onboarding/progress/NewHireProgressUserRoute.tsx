import { cloneElement, isValidElement, type ReactNode } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import { useShownItem } from '#/ui/panels/useShownItem';
import { selectManagerOnboardingProgress } from './progressSelectors';

interface NewHireProgressUserRouteProps {
  readonly params: { readonly userID?: number | string };
  /** Somebody's activities. They are told whose, and begin anew for everybody. */
  readonly children?: ReactNode;
}

/** Shows beside the list the new colleague whom the address names, or else the first. */
export function NewHireProgressUserRoute({ params, children }: NewHireProgressUserRouteProps) {
  const firstID = useAppSelector((state) => selectManagerOnboardingProgress(state)?.[0]?.user.id);
  // An address that names nobody leads to nobody, and not to the first.
  const named = params.userID === undefined ? undefined : Number(params.userID) || 0;
  const { shown: userID } = useShownItem(named, firstID);
  if (userID === undefined || !isValidElement<object>(children)) return null;
  return cloneElement(children, { active: named !== undefined, key: userID, userID } as object);
}
