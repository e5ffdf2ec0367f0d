import { useLayoutEffect } from 'react';
import { matchPath, type RouteMatch } from './matchPath';
import { useRouter } from './routerContext';
import type { RouteElementProps } from './SwitchWithProps';

interface RedirectProps extends RouteElementProps {
  /** The address to go to, or a function that makes it from the matched parameters. */
  readonly to: string | ((params: RouteMatch['params']) => string);
}

/**
 * Replaces the address. It takes its turn in the switch like any route and is really drawn: what stood
 * there before is unmounted, and starts anew if the new address leads back to it.
 */
export function Redirect({ to, path = '/', exact, location }: RedirectProps) {
  const router = useRouter();
  const { pathname } = location ?? router.location;
  const target = typeof to === 'function' ? to(matchPath(pathname, path, exact)?.params ?? {}) : to;
  useLayoutEffect(() => router.history.replace(target), [router.history, target]);
  return null;
}
