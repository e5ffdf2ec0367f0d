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
  const named = Number(params.userID) || undefined;
  const { shown: userID } = useShownItem(named, firstID);
  if (userID === undefined || !isValidElement<object>(children)) return null;
  return cloneElement(children, { active: named !== undefined, key: userID, userID } as object);
}
