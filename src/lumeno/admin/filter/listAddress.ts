import { readCount, readQueryText, writeQueryText } from '#/core/urls/queryText';
import type { FilterParams } from './filterRecords';

export const ITEMS_PER_PAGE_OPTIONS_DEFAULT = [10, 25, 50, 75, 100, 150, 250];

export interface ListPaging {
  readonly limit: number;
  /** Counted from 1. */
  readonly page: number;
}

export const DEFAULT_LIST_PAGING: ListPaging = { limit: 10, page: 1 };

/** With a keyword to be typed, so that the search stands open. */
export const DEFAULT_LIST = { searchValue: '' };

/** The list as its address asks for it: conditions or a keyword, and the page. */
export function readListAddress(query: string, fallback = DEFAULT_LIST_PAGING) {
  const { limit, page, offset: _offset, ...filters } = readQueryText(query);
  const { searchValue } = filters;
  return {
    filters,
    keyword: typeof searchValue === 'string' ? searchValue : '',
    paging: {
      limit: readCount(limit) ?? fallback.limit,
      page: readCount(page) ?? fallback.page,
    },
    /** Whether it says itself which page is meant. */
    hasPaging: Boolean(readCount(limit) && readCount(page)),
  };
}

export function writeListAddress(filters: FilterParams, paging = DEFAULT_LIST_PAGING): string {
  return `?${writeQueryText({ ...filters, ...paging })}`;
}
