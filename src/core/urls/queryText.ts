type QueryValue = string | number | boolean | null | undefined;
type WritableQuery = Readonly<Record<string, QueryValue | readonly QueryValue[]>>;

/** What an address asks for: a text for each name, a list for a name that repeats, null for one without "=". */
export type AddressQuery = Readonly<Record<string, string | readonly string[] | null | undefined>>;

/** Reads the query of an address, with or without its "?". The names come in ascending order. */
export function readQueryText(text: string): AddressQuery {
  const query = new Map<string, string | readonly string[] | null>();
  for (const pair of text.replace(/^\?/, '').split('&')) {
    if (!pair) continue;
    const [name = '', ...rest] = pair.split('=');
    const key = decode(name);
    const value = rest.length > 0 ? decode(rest.join('=')) : null;
    const known = query.get(key);
    query.set(key, known === undefined ? value : [known ?? '', value ?? ''].flat());
  }
  return Object.fromEntries([...query].toSorted(([a], [b]) => compare(a, b)));
}

/** A page or a size that an address names: a whole number from 1; nothing where it is anything else. */
export function readCount(value: AddressQuery[string]): number | undefined {
  return typeof value === 'string' && /^[1-9]\d{0,5}$/.test(value) ? Number(value) : undefined;
}

/** Writes a query without "?", as `readQueryText` reads it. What is undefined is left out. */
export function writeQueryText(query: WritableQuery): string {
  return Object.entries(query)
    .toSorted(([a], [b]) => compare(a, b))
    .flatMap(([name, value]) => [value].flat().map((single) => writePair(name, single)))
    .filter(Boolean)
    .join('&');
}

/**
 * Several lists keep their choices in one address: "list_page=2&topics_page=1". These are the choices of one of them,
 * under their own names.
 */
export function pickKeyFamily<Value>(
  query: Readonly<Record<string, Value>>,
  family: string,
): Readonly<Record<string, Value>> {
  return Object.fromEntries(
    Object.entries(query)
      .filter(([name]) => name.includes(family))
      .map(([name, value]) => [name.replace(`${family}_`, ''), value]),
  );
}

/** The query with choices of one list changed. All others stay. */
export function changeKeyFamily(
  query: WritableQuery,
  family: string,
  choices: WritableQuery,
): WritableQuery {
  const named = Object.entries(choices).map(([name, value]) => [`${family}_${name}`, value]);
  return { ...query, ...(Object.fromEntries(named) as WritableQuery) };
}

function writePair(name: string, value: QueryValue): string {
  if (value === undefined) return '';
  const key = encodeURIComponent(name);
  return value === null ? key : `${key}=${encodeURIComponent(value)}`;
}

/** Reads "+" as a blank, and leaves a broken escape as it is. */
function decode(text: string): string {
  return new URLSearchParams(`text=${text}`).get('text') ?? '';
}

/** By character, so that an address looks the same in every language. */
function compare(a: string, b: string): number {
  return a < b ? -1 : Number(a > b);
}
