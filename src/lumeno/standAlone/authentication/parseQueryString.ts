/** The names and values of a query, with or without its "?". Of a name that repeats, the last value counts. */
export function parseQueryString(text: string): Readonly<Record<string, string>> {
  return Object.fromEntries(new URLSearchParams(text));
}
