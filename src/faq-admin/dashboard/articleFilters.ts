import { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import type { Query } from '#/backend/http/httpTypes';
import { DateTools } from '#/core/dates/DateTools';
import { readQueryText, type AddressQuery } from '#/core/urls/queryText';
import { dashboardConstants } from './dashboardConstants';

const ALL = dashboardConstants.ALL_OPTION.value;

/** What the figures about articles are wanted for. */
export interface KBDashboardFilterSet {
  /** The person's own days; empty where somebody has cleared one. */
  readonly dates: { readonly startDate: string; readonly endDate: string };
  readonly status: string;
  /** Names of sources, or "all" alone. So are the codes of languages. */
  readonly sources: readonly string[];
  readonly languages: readonly string[];
}

export function filterAllOption(values: readonly string[]): readonly string[] {
  return values.filter((value) => value !== ALL);
}

export function isOnlyAllOptionSelected(values: readonly string[]): boolean {
  return values.length === 1 && values[0] === ALL;
}

/** Choosing all clears every other choice, any other takes the place of all, and none means all. */
export function normalizeChoice(values: readonly string[]): readonly string[] {
  return values.length === 0 || values.indexOf(ALL) > 0 ? [ALL] : filterAllOption(values);
}

/** What all figures are asked for. */
export function getQueryFromFilters({
  dates: { startDate, endDate },
  status,
  sources,
  languages,
}: KBDashboardFilterSet): Query {
  const filter = new FilterQueryBuilder();
  if (isNarrowed(sources)) filter.in('origin_name_id', filterAllOption(sources));
  if (isNarrowed(languages)) filter.in('article_language', filterAllOption(languages));
  return {
    ...(startDate && { start_date: DateTools.getDateFromLocalToUTC(startDate) }),
    ...(endDate && { end_date: DateTools.getDateFromLocalToUTC(endDate) }),
    ...(status && status !== ALL && { status: status.toUpperCase() }),
    qvr_filters: filter.asQueryString(),
  };
}

/** The address with these filters. What else it says stays. */
export function getSearchQueryFromFilter(
  query: AddressQuery,
  { dates: { startDate, endDate }, status, sources, languages }: KBDashboardFilterSet,
): AddressQuery {
  const join = (values: readonly string[]) =>
    isNarrowed(values) ? filterAllOption(values).join(',') : undefined;
  return {
    ...query,
    start_date: startDate,
    end_date: endDate,
    status: status && status !== ALL ? status.toUpperCase() : undefined,
    sources: join(sources),
    languages: join(languages),
  };
}

/** The filters that an address names. Without days, it means the last three and today. */
export function readArticleFilters(search: string): KBDashboardFilterSet {
  const query = readQueryText(search);
  const read = (name: string) => {
    const value = query[name];
    return typeof value === 'string' ? value : undefined;
  };
  // Cleared days stay so; what is no day counts as absent.
  const readDay = (name: string) => {
    const day = read(name);
    return day && !DateTools.isValid(day) ? undefined : day;
  };
  const split = (text: string | undefined) => normalizeChoice(text?.split(',') ?? []);
  const today = DateTools.getTodaysDate();
  return {
    dates: {
      startDate: readDay('start_date') ?? DateTools.subtractDays(today, 3, 'day'),
      endDate: readDay('end_date') ?? today,
    },
    status: read('status')?.toLowerCase() ?? ALL,
    sources: split(read('sources')),
    languages: split(read('languages')),
  };
}

function isNarrowed(values: readonly string[]): boolean {
  return values.length > 0 && !isOnlyAllOptionSelected(values);
}
