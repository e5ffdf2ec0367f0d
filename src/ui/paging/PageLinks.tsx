import { Link } from '#/core/routes/Link';
import { useIntl } from '#/i18n/useIntl';
import { Icon } from '#/ui/kit/Icon';
import { Loader } from '#/ui/kit/Loader';
import { MenuBar, MenuBarItem } from '#/ui/kit/MenuBar';
import styles from './PageLinks.module.css';

interface PageLinksProps {
  /** From 1 on. */
  readonly currentPage: number;
  readonly numberPages: number;
  /** The address of a page. */
  readonly genPath: (page: number) => string;
  /** Whether Back leaves the list, in place of turning its pages back. */
  readonly replace?: boolean;
  /** The current page is on its way. */
  readonly loading?: boolean;
}

/** Links to the pages of a list; nothing where there is only one. */
export function PageLinks({
  currentPage,
  numberPages,
  genPath,
  replace,
  loading = false,
}: PageLinksProps) {
  const intl = useIntl();
  if (!(numberPages > 1)) return null;

  const drawStep = (page: number, icon: 'chevron left' | 'chevron right', isAtEnd: boolean) => (
    <MenuBarItem
      className={isAtEnd ? 'disabled' : undefined}
      aria-disabled={isAtEnd || undefined}
      tabIndex={isAtEnd ? -1 : undefined}
      aria-label={intl.formatMessage({
        id: icon === 'chevron left' ? 'ui.pager.previous' : 'ui.pager.next',
      })}
      render={<Link to={genPath(Math.max(1, Math.min(page, numberPages)))} replace={replace} />}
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
        <MenuBarItem
          key={page}
          active={page === currentPage}
          render={<Link to={genPath(page)} replace={replace} />}
        >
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
