import type { Location } from 'history';
import { Children, createElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { matchPath } from './matchPath';
import { readRouteLocation } from './routeLocation';
import { useLocation } from './useLocation';

/** What the switch reads of its children. */
export interface RouteElementProps {
  /** A pattern of `appRoutes.genFullPattern`. Without one the route always matches. */
  readonly path?: string;
  /** Whether the pattern must match the whole path, and not only its first segments. */
  readonly exact?: boolean;
  /** Another location than the current one. */
  readonly location?: Location;
}

interface SwitchWithPropsProps {
  readonly children?: ReactNode;
  readonly location?: Location;
  readonly [extra: string]: unknown;
}

/**
 * Draws the first of its routes and redirects that matches, and hands it every further property of its own.
 * Neighbouring rows that show the same view share one instance of it, whatever their keys: only the
 * parameters change for it. To start a view anew, key the switch.
 */
export function SwitchWithProps({ children, location: given, ...extra }: SwitchWithPropsProps) {
  const current = useLocation();
  const location = given ? readRouteLocation(given) : current;
  const route = Children.toArray(children)
    .filter(isRouteElement)
    .find(({ props }) => isMatch(props, location.pathname));
  return route ? createElement(route.type, { ...route.props, ...extra, location }) : null;
}

export function isMatch({ path, exact }: RouteElementProps, pathname: string): boolean {
  return path === undefined || matchPath(pathname, path, exact) !== null;
}

function isRouteElement(child: ReactNode): child is ReactElement<RouteElementProps> {
  return isValidElement(child);
}
