import type { ListAnswer } from '#/backend/http/httpTypes';
import { readQueryText } from '#/core/urls/queryText';
import type { PaginationState } from '#/lumeno/usePaginationState';
import type { Paging } from './drillDownAddress';

/**
 * Lets a pager turn the pages of the table. It tells a new size and then the first page, so where the table stands is asked
 * anew for each.
 */
export function createPager(
  getPaging: () => Paging,
  { next, previous }: Partial<Pick<ListAnswer<unknown>, 'next' | 'previous'>>,
  turnTo: (paging: Paging) => void,
): PaginationState {
  const { limit, page } = getPaging();
  return {
    currentPage: page,
    perPage: limit,
    setPerPage: (count) => {
      if (count !== getPaging().limit) turnTo({ limit: count, offset: 0, page: 1 });
    },
    setCurrentPage: (target) => {
      const place = getPaging();
      if (target === place.page) return;
      // The server says where its neighbouring pages begin.
      const link = { [place.page + 1]: next, [place.page - 1]: previous }[target];
      const offset = link ? readOffset(link) : (target - 1) * place.limit;
      turnTo({ limit: place.limit, offset, page: target });
    },
  };
}

function readOffset(link: string): number {
  return Number(readQueryText(link.slice(link.indexOf('?')))['offset']) || 0;
}
