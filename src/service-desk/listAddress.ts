import { joinQueries } from '#/core/urls/joinQueries';
import { readCount, readQueryText } from '#/core/urls/queryText';
import { DESK_PAGE_SIZE } from './fetchDeskPage';

/** What the address of a list asks for: "?page=2&search=berlin". Without an order of its own the list has `usualOrder`. */
export function readDeskAddress(query: string, usualOrder = '-sys_date_updated') {
  const { page: asked, orderBy, search } = readQueryText(query);
  const page = readCount(asked) ?? 1;
  return {
    page,
    search: typeof search === 'string' ? search : '',
    /** What a command has to ask for. */
    paging: {
      limit: DESK_PAGE_SIZE,
      offset: (page - 1) * DESK_PAGE_SIZE,
      orderBy: typeof orderBy === 'string' && orderBy ? orderBy : usualOrder,
    },
  };
}

/** The same list on another page. */
export function writeDeskPage(query: string, page: number): string {
  return joinQueries(query, { page: String(page) });
}
