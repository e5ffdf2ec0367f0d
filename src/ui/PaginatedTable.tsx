import type { ReactNode } from 'react';
import type { RouteKey } from '#/core/routes/routeTable';
import { Table, type TableProps } from '#/ui/kit/Table';
import { PaginationMenu, type PaginationMenuProps } from '#/ui/paging/PaginationMenu';
import styles from './PaginatedTable.module.css';

export interface PaginatedTableProps extends Pick<
  TableProps,
  'aria-label' | 'celled' | 'headers' | 'emptyState'
> {
  /** The rows of this page. */
  readonly children?: ReactNode;
  readonly isLoading?: boolean;
  /** The rows of all pages together; without any, `emptyState` is shown. */
  readonly totalRows?: number;
  /** How many rows a page has. */
  readonly limit?: number;
  /** Counted from 1. */
  readonly page?: number;
  /** The route whose parameter `page` leads to the other pages; without it there are none. */
  readonly paginationURL?: RouteKey;
  /** Other parameters of the route. */
  readonly pathOptions?: PaginationMenuProps['pathOptions'];
  /** What the links add to the address. */
  readonly search?: PaginationMenuProps['search'];
}

/**
 * A table whose page stands in the address, with links to the other pages below it.
 *
 * `<PaginatedTable headers={['Name', 'Order']} totalRows={count} page={page} paginationURL="admin.locations.list">...</PaginatedTable>`
 */
export function PaginatedTable({
  children,
  isLoading = false,
  totalRows = 0,
  limit = 10,
  page = 1,
  paginationURL,
  pathOptions,
  search,
  ...rest
}: PaginatedTableProps) {
  return (
    <div className={styles.frame}>
      <Table {...rest} loading={isLoading}>
        {totalRows > 0 && children}
      </Table>
      {paginationURL && (
        <PaginationMenu
          currentPage={page}
          numberPages={Math.ceil(totalRows / limit)}
          pathname={paginationURL}
          pathOptions={pathOptions}
          search={search}
          loading={isLoading}
        />
      )}
    </div>
  );
}
