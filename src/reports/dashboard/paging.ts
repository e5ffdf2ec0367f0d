/** The names under which an address keeps the page of a list. */
export const PAGING_PARAMS = { LIMIT: 'limit', OFFSET: 'offset', PAGE: 'page' } as const;

export const DEFAULT_PAGING = { limit: 25, offset: 0, page: 1 } as const;
