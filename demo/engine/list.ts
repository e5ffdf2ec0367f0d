import { compareValues, parseFilter, readField } from './filter';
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
  { pageSize = 20, isFilterEncodedTwice = false }: ListOptions = {},
): ListAnswer<Row> {
  const filter = readFilter(address.searchParams);
  const found = rows.filter(parseFilter(isFilterEncodedTwice ? decodeAgain(filter) : filter));
  const order = address.searchParams.get('order_by') ?? address.searchParams.get('orderBy') ?? '';
  const ordered = order ? found.toSorted(compareBy(order.split(','))) : found;
  const limit = readCount(address, 'limit') || pageSize;
  const offset = readCount(address, 'offset');
  const linkTo = (start: number) => {
    const link = new URL(address);
    link.searchParams.set('limit', String(limit));
    link.searchParams.set('offset', String(start));
    return link.href;
  };
  return {
    count: ordered.length,
    next: offset + limit < ordered.length ? linkTo(offset + limit) : null,
    previous: offset > 0 ? linkTo(Math.max(0, offset - limit)) : null,
    results: ordered.slice(offset, offset + limit),
  };
}

/** A filter appended to an address as it stands falls apart at its "&": its terms are then parameters. */
function readFilter(query: URLSearchParams): string {
  const loose = [...query]
    .filter(([name]) => /__!?[A-Z]+$/.test(name))
    .map(([name, value]) => `${name}=${value}`);
  return [query.get('qvr_filters') ?? '', ...loose].filter(Boolean).join('&');
}

function decodeAgain(filter: string): string {
  try {
    return decodeURIComponent(filter);
  } catch {
    return filter;
  }
}

function compareBy(fields: readonly string[]) {
  return (left: Fields, right: Fields): number => {
    for (const field of fields) {
      const isFalling = field.startsWith('-');
      const name = isFalling ? field.slice(1) : field;
      const order = compareValues(readField(left, name), readField(right, name));
      if (order !== 0) return isFalling ? -order : order;
    }
    return 0;
  };
}

function readCount(address: URL, name: string): number {
  const count = Number(address.searchParams.get(name));
  return Number.isInteger(count) && count > 0 ? count : 0;
}
