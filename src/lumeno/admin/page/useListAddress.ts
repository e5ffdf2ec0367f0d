import type { Location } from 'history';
import { useMemo } from 'react';
import { useHistory } from '#/core/routes/routerContext';
import {
  pickKeyFamily,
  readCount,
  readQueryText,
  writeQueryText,
  type AddressQuery,
} from '#/core/urls/queryText';

export interface ListAddressOptions {
  /** How many rows a page has, or has at first where people choose. */
  readonly perPage: number;
  /** Given, people choose how many rows a page has, and then see its first page, or the one with the same number. */
  readonly afterResize?: 'first page' | 'same page';
  /** How the list is sorted when the address says nothing of it. */
  readonly usualOrder?: string;
  /** For routes such as "list/:page": the page that the path names. `genPath` writes it. */
  readonly pathPage?: string;
  /** Where the list stands, if not at the path that is open. */
  readonly genPath?: (page: number) => string;
  /** Several lists share one address: the names of this one begin with "app_". */
  readonly family?: string;
  /**
   * What Back does: step through each change, or leave the list, as in a tab of a record. Otherwise it only turns pages
   * back.
   */
  readonly steps?: 'push' | 'replace';
}

type Changes = Readonly<Record<string, string | number | undefined>>;

export type ListAddress = ReturnType<typeof useListAddress>;

/**
 * What the address asks of a list, and the way to ask for something else. `AddressedList` draws it.
 *
 * `const address = useListAddress(location, { perPage: 24, usualOrder: 'name' });`
 *
 * `paging`, `asked` and `choices` stay the same until the address changes, so a load may depend on them.
 */
export function useListAddress(
  { pathname, search: query }: Pick<Location, 'pathname' | 'search'>,
  options: ListAddressOptions,
) {
  const history = useHistory();
  const { perPage, afterResize, usualOrder, pathPage, family, steps } = options;
  const { genPath: genListPath = () => pathname } = options;
  const { asked, choices, named } = useMemo(() => readList(query, family), [query, family]);
  const limit = (afterResize && readCount(named.limit)) ?? perPage;
  const page = readCount(pathPage ?? named.page) ?? 1;
  const orderBy = choices.orderBy ?? usualOrder;
  const paging = useMemo(
    () => ({ limit, offset: (page - 1) * limit, orderBy }),
    [limit, page, orderBy],
  );

  /** The same list, from its first page on, with some choices changed. */
  const genPath = (changes: Changes, to = 1) => {
    const hasPage = pathPage === undefined || family !== undefined;
    const next = Object.entries({ ...(hasPage && { page: to }), ...changes }).map(
      ([name, value]) => [family ? `${family}_${name}` : name, value] as const,
    );
    return genListPath(to) + write({ ...readQueryText(query), ...Object.fromEntries(next) });
  };
  /** Shows it. Without a page, it is another search. */
  const change = (changes: Changes, to?: number) =>
    history[steps ?? (to ? 'push' : 'replace')](genPath(changes, to));
  const narrowing = Object.keys(choices).filter(
    (name) => name !== 'orderBy' && choices[name] !== 'all',
  );
  return {
    page,
    paging,
    afterResize,
    steps,
    /** All that is asked for besides the page. */
    asked,
    /** The same, where it is a text. */
    choices,
    /** What is searched for, if the address calls it "search". */
    search: (choices.search ?? '').trim(),
    genPath,
    /** The list as it is at first, with nothing but these choices. */
    genFirstPath: (only: AddressQuery = {}) =>
      genListPath(1) + write({ ...only, limit: perPage, page: 1 }),
    change,
    /** Drops what leaves records out; there only while something does. */
    reset:
      narrowing.length > 0
        ? () => change(Object.fromEntries(narrowing.map((name) => [name, undefined])))
        : undefined,
  };
}

function readList(query: string, family: string | undefined) {
  const all = readQueryText(query);
  const named = family ? pickKeyFamily(all, family) : all;
  const { limit: _limit, offset: _offset, page: _page, ...asked } = named;
  const texts = Object.entries(asked).filter(([, value]) => typeof value === 'string' && value);
  const choices = Object.fromEntries(texts) as Readonly<Record<string, string | undefined>>;
  return { named, asked, choices };
}

function write(query: Parameters<typeof writeQueryText>[0]): string {
  const text = writeQueryText(query);
  return text && `?${text}`;
}
