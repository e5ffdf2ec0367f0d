import { useLayoutEffect, useMemo, useState, type ComponentType, type ReactNode } from 'react';
import { useStore } from 'react-redux';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import { getCurrentUser } from '#/core/users/currentUser';
import { matchPath } from './matchPath';
import type { GuardFlags } from './pageTable';
import { readRouteLocation } from './routeLocation';
import { judgeRoute, leaveRoute } from './routeGuard';
import { useRouter } from './routerContext';
import type { RouteView } from './routeView';
import type { RouteElementProps } from './SwitchWithProps';
import { typeCastParams } from './typeCastParams';

interface GuardedRouteProps extends RouteElementProps, GuardFlags {
  readonly component: RouteView;
  readonly children?: ReactNode;
  readonly [extra: string]: unknown;
}

/**
 * A route that is drawn only for people who may see it. Its view gets `params`, `location` with the parsed
 * `query`, `match`, `history` (see `RouteViewProps`), and every further property given here.
 */
export function GuardedRoute({
  component,
  children,
  path = '/',
  exact = false,
  location: given,
  isLoginRequired = false,
  isAnonsOnly = false,
  isPermissionsProtected = false,
  guardedAs,
  ...extra
}: GuardedRouteProps) {
  const router = useRouter();
  const location = readRouteLocation(given ?? router.location);
  const routeProps = useMemo(() => {
    const match = matchPath(location.pathname, path, exact);
    const params = typeCastParams(location.pathname, match?.params ?? {});
    return { match, params, location, history: router.history };
  }, [location, path, exact, router.history]);
  const flags = { isLoginRequired, isAnonsOnly, isPermissionsProtected, guardedAs };
  const isOpen = useRouteGuard(component, path, flags);
  if (!isOpen || !routeProps.match) return null;

  const View = component as ComponentType<object>;
  return (
    <View {...routeProps} {...extra}>
      {children}
    </View>
  );
}

/**
 * Checks a page when it comes up, and while it stands only once more: when the person's account turns out to be closed.
 * A switch hands one guarded route from row to row, so each new row is a new page here.
 */
function useRouteGuard(component: RouteView, path: string, flags: GuardFlags): boolean {
  const { history } = useRouter();
  const { guardedAs } = flags;
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const hasUser = useAppSelector((state) => getCurrentUser(state) !== undefined);
  const isClosed = useAppSelector((state) => getCurrentUser(state)?.is_active === false);
  const page = [component, path, ...Object.values(flags)];
  const check = () => ({
    page,
    hasUser,
    isClosed,
    verdict: judgeRoute(store.getState(), history.location.pathname, flags),
  });

  const [checked, setChecked] = useState(check);
  let current = checked;
  // Without a record nobody is refused: that page is checked once more when the record arrives.
  const isUnproven = flags.isPermissionsProtected && !checked.hasUser && hasUser;
  const isClosedNow = flags.isLoginRequired && !checked.isClosed && isClosed;
  if (isUnproven || isClosedNow || page.some((part, index) => part !== checked.page[index])) {
    current = check();
    setChecked(current);
  }

  useLayoutEffect(() => {
    dispatch(leaveRoute(current.verdict, history, guardedAs));
  }, [current, dispatch, guardedAs, history]);
  return current.verdict === 'open';
}
