import { joinQueries } from '#/core/urls/joinQueries';
import { readQueryText } from '#/core/urls/queryText';
import { DESK_PAGE_SIZE } from './fetchDeskPage';

/** What the address of a list asks for: "?page=2&search=berlin". */
export function readDeskAddress(query: string) {
  const { page: pageText, orderBy, search } = readQueryText(query);
  const page = typeof pageText === 'string' && /^[1-9]\d{0,5}$/.test(pageText) ? +pageText : 1;
  return {
    page,
    search: typeof search === 'string' ? search : '',
    /** What a command has to ask for. */
    paging: {
      limit: DESK_PAGE_SIZE,
      offset: (page - 1) * DESK_PAGE_SIZE,
      orderBy: typeof orderBy === 'string' && orderBy ? orderBy : '-sys_date_updated',
    },
  };
}

/** The same list on another page. */
export function writeDeskPage(query: string, page: number): string {
  return joinQueries(query, { page: String(page) });
}
