import { appRoutes } from '#/core/routes/appRoutes';
import { Link } from '#/core/routes/Link';
import type { RouteQuery } from '#/core/routes/routeLocation';
import type { RouteKey } from '#/core/routes/routeTable';
import { joinQueries } from '#/core/urls/joinQueries';
import { useIntl } from '#/i18n/useIntl';
import { Icon } from '#/ui/kit/Icon';
import { Loader } from '#/ui/kit/Loader';
import { MenuBar, MenuBarItem } from '#/ui/kit/MenuBar';
import styles from './PaginationMenu.module.css';

type RouteParams = Readonly<Record<string, string | number | null | undefined>>;
type Query = RouteQuery | string;

export interface PaginationMenuProps {
  /** From 1 on. */
  readonly currentPage: number;
  readonly numberPages: number;
  /** Where the links lead. Its parameter `page` gets the page. */
  readonly pathname: RouteKey;
  /** Other parameters of the route. */
  readonly pathOptions?: RouteParams;
  /** Puts the page into the query instead; `urlParameter` then holds the parameters of the route. */
  readonly pageByQuery?: boolean;
  readonly urlParameter?: RouteParams;
  /** What the links keep of the address, and what they add to it. */
  readonly query?: Query;
  readonly search?: Query;
  /** The current page is on its way. */
  readonly loading?: boolean;
}

/** Links to the pages of a list whose page stands in the address; nothing where there is only one. */
export function PaginationMenu(props: PaginationMenuProps) {
  const { currentPage, numberPages, pathname, pageByQuery = false, loading = false } = props;
  const intl = useIntl();
  if (!(numberPages > 1)) return null;

  const getPath = (page: number) => {
    const params = { ...(pageByQuery ? props.urlParameter : { page }), ...props.pathOptions };
    const query = joinQueries(props.query, pageByQuery ? { page: String(page) } : '', props.search);
    return appRoutes.genPath(pathname, params as never) + query;
  };
  const drawStep = (page: number, icon: 'chevron left' | 'chevron right', isAtEnd: boolean) => (
    <MenuBarItem
      className={isAtEnd ? 'disabled' : undefined}
      aria-disabled={isAtEnd || undefined}
      tabIndex={isAtEnd ? -1 : undefined}
      aria-label={intl.formatMessage({
        id: icon === 'chevron left' ? 'ui.pager.previous' : 'ui.pager.next',
      })}
      render={<Link to={getPath(Math.max(1, Math.min(page, numberPages)))} />}
    >
      <Icon name={icon} />
    </MenuBarItem>
  );
  return (
    <MenuBar
      pagination
      className={styles.pages}
      aria-label={intl.formatMessage({ id: 'ui.pager.turn' })}
    >
      {numberPages > 2 && drawStep(currentPage - 1, 'chevron left', currentPage <= 1)}
      {getShownPages(currentPage, numberPages).map((page) => (
        <MenuBarItem key={page} active={page === currentPage} render={<Link to={getPath(page)} />}>
          {page}
          {loading && page === currentPage && <Loader inline size="small" />}
        </MenuBarItem>
      ))}
      {numberPages > 2 && drawStep(currentPage + 1, 'chevron right', currentPage >= numberPages)}
    </MenuBar>
  );
}

/** The first page, the last one, and up to three around the current page. */
function getShownPages(current: number, last: number): number[] {
  const middle = Math.max(3, Math.min(current, last - 2));
  const pages = [1, middle - 1, middle, middle + 1, last];
  return [...new Set(pages)].filter((page) => page <= last).toSorted((a, b) => a - b);
}
