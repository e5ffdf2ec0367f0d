import { appRoutes } from './appRoutes';
import { GuardedRoute } from './GuardedRoute';
import type { RouteMatch } from './matchPath';
import { getRowPath, type PageRedirect, type PageRow } from './pageTable';
import { Redirect } from './Redirect';
import { SwitchWithProps } from './SwitchWithProps';

interface PageSwitchProps {
  readonly pages: readonly PageRow[];
  /** What a frame gives its page with `cloneElement`: whom to show where the address names nobody. */
  readonly [extra: string]: unknown;
}

/** Draws the first page of a table that matches, and hands it every further property. */
export function PageSwitch({ pages, ...extra }: PageSwitchProps) {
  return <SwitchWithProps {...extra}>{pages.map(drawRow)}</SwitchWithProps>;
}

function drawRow(row: PageRow) {
  const path = getRowPath(row);
  const { redirect, page, pages, exact } = row;
  const key = `${path} ${exact}`;
  if (!page) {
    return (
      redirect && (
        <Redirect
          key={key}
          path={path}
          exact={exact}
          to={(params) => genRedirectPath(redirect, params)}
        />
      )
    );
  }
  return (
    <GuardedRoute
      key={key}
      path={path}
      exact={exact}
      component={page}
      isLoginRequired={row.isLoginRequired}
      isAnonsOnly={row.isAnonsOnly}
      isPermissionsProtected={row.isPermissionsProtected}
      guardedAs={row.guardedAs}
    >
      {pages && <PageSwitch pages={pages} />}
    </GuardedRoute>
  );
}

function genRedirectPath({ key, params: missing }: PageRedirect, params: RouteMatch['params']) {
  const present = Object.entries(params).filter(([, value]) => value !== undefined);
  return appRoutes.genPath(key, { ...missing, ...Object.fromEntries(present) } as never);
}
