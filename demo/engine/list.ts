import { compareKeys, parseFilter, readField, toSortKey } from './filter';
import type { Fields } from './records';

export interface ListAnswer<Row> {
  readonly count: number;
  readonly next: string | null;
  readonly previous: string | null;
  readonly results: readonly Row[];
}

export interface ListOptions {
  readonly pageSize?: number;
  /** Some callers encode their filter before the query does it once more. */
  readonly isFilterEncodedTwice?: boolean;
}

/** One page of the rows that a list's address asks for: filtered, in order, with links to its neighbours. */
export function answerList<Row extends Fields>(
  rows: readonly Row[],
  address: URL,
  { pageSize, isFilterEncodedTwice = false }: ListOptions = {},
): ListAnswer<Row> {
  const filter = readFilter(address.searchParams);
  const found = rows.filter(
    isFilterEncodedTwice ? parseEncodedFilter(filter) : parseFilter(filter),
  );
  const order = address.searchParams.get('order_by') ?? address.searchParams.get('orderBy') ?? '';
  return answerPage(sortRows(found, order), address, pageSize);
}

/** One page of rows that are already those which the address asks for. */
export function answerPage<Row>(
  rows: readonly Row[],
  address: URL,
  pageSize = 20,
): ListAnswer<Row> {
  const limit = readCount(address, 'limit') || pageSize;
  const offset = readCount(address, 'offset');
  const linkTo = (start: number) => {
    const link = new URL(address);
    link.searchParams.set('limit', String(limit));
    link.searchParams.set('offset', String(start));
    return link.href;
  };
  return {
    count: rows.length,
    next: offset + limit < rows.length ? linkTo(offset + limit) : null,
    previous: offset > 0 ? linkTo(Math.max(0, offset - limit)) : null,
    results: rows.slice(offset, offset + limit),
  };
}

/** A filter appended to an address as it stands falls apart at its "&": its terms are then parameters. */
export function readFilter(query: URLSearchParams): string {
  const loose = [...query]
    .filter(([name]) => /__!?[A-Z]+$/.test(name))
    .map(([name, value]) => `${name}=${value}`);
  return [query.get('qvr_filters') ?? '', ...loose].filter(Boolean).join('&');
}

/** Either each value was encoded once more, so that its "&" divides no terms, or the filter as a whole. */
function parseEncodedFilter(filter: string) {
  return filter.includes('=') ? parseFilter(filter, decodeAgain) : parseFilter(decodeAgain(filter));
}

function decodeAgain(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

function sortRows<Row extends Fields>(rows: readonly Row[], order: string): readonly Row[] {
  if (!order) return rows;
  const fields = order.split(',').map((field) => ({
    name: field.replace(/^-/, ''),
    direction: field.startsWith('-') ? -1 : 1,
  }));
  return rows
    .map((row) => ({ row, keys: fields.map(({ name }) => toSortKey(readField(row, name))) }))
    .toSorted((left, right) => {
      for (const [index, { direction }] of fields.entries()) {
        const difference = compareKeys(left.keys[index] ?? null, right.keys[index] ?? null);
        if (difference !== 0) return difference * direction;
      }
      return 0;
    })
    .map(({ row }) => row);
}

function readCount(address: URL, name: string): number {
  const count = Number(address.searchParams.get(name));
  return Number.isInteger(count) && count > 0 ? count : 0;
}
