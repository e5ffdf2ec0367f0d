import type { ReactNode } from 'react';
import { isMatch, type RouteElementProps } from './SwitchWithProps';
import { useLocation } from './useLocation';

interface RouteProps extends RouteElementProps {
  readonly children?: ReactNode;
}

/** Draws its children while the path matches, on its own or as one of a switch; without a path, always. */
export function Route({ path, exact, location, children }: RouteProps) {
  const current = useLocation();
  return isMatch({ path, exact }, (location ?? current).pathname) ? children : null;
}
