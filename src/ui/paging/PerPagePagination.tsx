import type { ComponentProps, ElementType } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { countPages } from './clampPage';
import { PagerBar } from './PagerBar';

export interface PageChoice {
  /** The page size. */
  readonly limit: number;
  readonly page: number;
}

export interface PerPagePaginationProps extends Omit<ComponentProps<'div'>, 'onChange'> {
  readonly as?: ElementType;
  readonly currentPage?: number;
  readonly itemsPerPageLimit?: number;
  readonly itemsPerPageOptions?: readonly number[];
  readonly isAllOptionAvailable?: boolean;
  /** All records of the list. */
  readonly recordCount?: number;
  /** What one record is called, and several. */
  readonly entityNameSingular?: string;
  readonly entityNamePlural?: string;
  readonly notFoundMessage?: string;
  readonly isLoading?: boolean;
  /** A larger page size may leave fewer pages than `page`: see `clampPage`. */
  readonly onPaginationChange?: (choice: PageChoice) => void;
}

const SIZES = [10, 25, 50, 75, 100, 150, 250, 500];

/**
 * A list between two pagers, for owners who keep the page and its size:
 *
 * `<PerPagePagination recordCount={count} currentPage={page} itemsPerPageLimit={limit} onPaginationChange={load}><Table ... /></PerPagePagination>`
 */
export function PerPagePagination({
  as: Element = 'div',
  currentPage = 1,
  itemsPerPageLimit: limit = 10,
  itemsPerPageOptions = SIZES,
  isAllOptionAvailable = true,
  recordCount = 0,
  entityNameSingular,
  entityNamePlural,
  notFoundMessage,
  isLoading = false,
  onPaginationChange,
  children,
  ...rest
}: PerPagePaginationProps) {
  const intl = useIntl();
  const total = intl.formatMessage({ id: 'ui.pager.total' });
  const pageCount = countPages(recordCount, limit);
  const page = currentPage > pageCount ? 1 : currentPage;
  const fitting = itemsPerPageOptions.filter((size) => size < recordCount);
  const bar = {
    page,
    pageCount,
    limit,
    sizes: fitting.length > 0 ? fitting : itemsPerPageOptions.slice(0, 1),
    allSize: isAllOptionAvailable ? Math.max(recordCount, SIZES[0] ?? 0) : undefined,
    recordCount,
    name: (recordCount === 1 ? entityNameSingular : entityNamePlural) ?? total,
    pluralName: entityNamePlural ?? total,
    notFoundMessage: notFoundMessage ?? intl.formatMessage({ id: 'ui.pager.nothing' }),
    isLoading,
    onPage: (next: number) => onPaginationChange?.({ limit, page: next }),
    onLimit: (next: number) =>
      onPaginationChange?.({ limit: next, page: next >= recordCount ? 1 : page }),
  };
  return (
    <Element {...rest}>
      <PagerBar {...bar} />
      {children}
      <PagerBar {...bar} isBelow />
    </Element>
  );
}
