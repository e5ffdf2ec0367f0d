/** Leads to a value: `['groups', 1, 'title']`. */
export type FieldPath = readonly (string | number)[];

/** A field of a form in the store is written "groups[1].title"; whoever has names with dots in them gives the path. */
export type FieldName = string | FieldPath;

export function toFieldPath(name: FieldName): FieldPath {
  if (typeof name !== 'string') return name;
  return name
    .split(/[.[\]]+/)
    .filter((key) => key !== '')
    .map((key, index) => (index > 0 && /^\d+$/.test(key) ? Number(key) : key));
}

export function readField(values: unknown, name: FieldName): unknown {
  let value = values;
  for (const key of toFieldPath(name)) {
    if (typeof value !== 'object' || value === null) return undefined;
    value = (value as Readonly<Record<string | number, unknown>>)[key];
  }
  return value;
}

/** The values with another one in this place. Whatever lies beside it stays the same object; so do all if nothing changes. */
export function writeField<Values>(values: Values, name: FieldName, value: unknown): Values {
  return writeAlong(values, toFieldPath(name), value) as Values;
}

function writeAlong(holder: unknown, path: FieldPath, value: unknown): unknown {
  const [key, ...rest] = path;
  if (key === undefined) return value;
  const old = readField(holder, [key]);
  const next = writeAlong(old, rest, value);
  if (Object.is(old, next) && holder != null) return holder;
  // A record may have numbers for keys: only where nothing is yet does a number begin a list.
  const isRecord = typeof holder === 'object' && holder !== null && !Array.isArray(holder);
  if (isRecord || (!Array.isArray(holder) && typeof key === 'string')) {
    return { ...(isRecord && holder), [key]: next };
  }
  const list: unknown[] = Array.isArray(holder) ? [...holder] : [];
  list[Number(key)] = next;
  return list;
}
