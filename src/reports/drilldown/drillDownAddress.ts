import { DateTools } from '#/core/dates/DateTools';
import { readCount, readQueryText, writeQueryText } from '#/core/urls/queryText';
import type { FilterParams } from '#/lumeno/admin/filter/filterRecords';
import { DATE_RANGE_LIMITS } from '../dashboard/dashboardDateRange';
import { DEFAULT_FILTER_VALUES } from '../dashboard/interactionFilters';
import { DEFAULT_PAGING } from '../dashboard/paging';

export interface Paging {
  readonly limit: number;
  readonly offset: number;
  /** Counted from 1. */
  readonly page: number;
}

/** What the table of interactions shows. All of it stands in its address. */
export interface DrillDownView {
  readonly dates: { readonly start_date: string; readonly end_date: string };
  /** People search for words or set conditions; the words win. */
  readonly keyword?: string;
  readonly conditions: FilterParams;
  readonly paging: Paging;
}

/** Reads the query of an address, with or without its "?". */
export function readDrillDownView(search: string): DrillDownView {
  const {
    start_date,
    end_date,
    limit,
    offset,
    page,
    searchValue,
    list_searchTerm: _term,
    ...conditions
  } = readQueryText(search);
  const isSearch = typeof searchValue === 'string';
  return {
    dates: readDates(start_date, end_date),
    ...(isSearch && searchValue && { keyword: searchValue }),
    conditions: isSearch ? {} : conditions,
    paging: {
      limit: readCount(limit) ?? DEFAULT_PAGING.limit,
      offset: readCount(offset) ?? DEFAULT_PAGING.offset,
      page: readCount(page) ?? DEFAULT_PAGING.page,
    },
  };
}

/** The address's query, with its "?". Without a page it is that of the first one. */
export function writeDrillDownView({
  dates,
  keyword,
  conditions,
  paging = DEFAULT_PAGING,
}: Omit<DrillDownView, 'paging'> & { readonly paging?: Paging }): string {
  const asked = keyword ? { searchValue: keyword } : conditions;
  return `?${writeQueryText({ ...asked, ...dates })}&${writeQueryText({ ...paging })}`;
}

/** Both dates, in order and at most a year apart; otherwise the last days. */
function readDates(first: unknown, last: unknown): DrillDownView['dates'] {
  // Whoever types an address may write "2026-12-5".
  const [start, end] = [first, last].map((day) =>
    typeof day === 'string' ? DateTools.getFormatDate(day) : undefined,
  );
  const isRange =
    start !== undefined &&
    end !== undefined &&
    DateTools.isValid(start) &&
    DateTools.isValid(end) &&
    start <= end &&
    DateTools.getDiffInDays(end, start) <= DATE_RANGE_LIMITS.MAX;
  if (isRange) return { start_date: start, end_date: end };
  const { start_date, end_date } = DEFAULT_FILTER_VALUES;
  return { start_date, end_date };
}
