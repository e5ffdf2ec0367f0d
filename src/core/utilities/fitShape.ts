/** What a value has to be. Of a record only the fields are looked at that are named. */
export type Shape = 'text' | 'id' | readonly [entry: Shape] | { readonly [field: string]: Shape };

/**
 * For records of which a single wrong field would take a whole page with it: gives the record without what is not as it
 * has to be. One that is right comes back as the very object it was.
 *
 *     fitShape(user, { title: 'text', groups: ['text'], images: [{ picture: 'text' }] })
 */
export function fitShape<Value>(value: Value, shape: Shape): Value | undefined {
  return fit(value, shape) as Value | undefined;
}

function fit(value: unknown, shape: Shape): unknown {
  if (shape === 'text') return typeof value === 'number' ? String(value) : keepIf('string', value);
  if (shape === 'id') return keepIf('number', value) ?? keepIf('string', value);
  if (isList(shape)) return Array.isArray(value) ? fitEntries(value, shape[0]) : undefined;
  if (typeof value !== 'object' || value === null || Array.isArray(value)) return undefined;
  const record = value as Readonly<Record<string, unknown>>;
  const changes = Object.entries(shape)
    .filter(([name]) => record[name] !== undefined)
    .map(([name, fieldShape]) => [name, fit(record[name], fieldShape)] as const)
    .filter(([name, field]) => field !== record[name]);
  return changes.length > 0 ? { ...record, ...Object.fromEntries(changes) } : value;
}

function fitEntries(list: readonly unknown[], shape: Shape): readonly unknown[] {
  const entries = list.map((entry) => fit(entry, shape)).filter((entry) => entry !== undefined);
  const isSame = entries.length === list.length && entries.every((entry, at) => entry === list[at]);
  return isSame ? list : entries;
}

function keepIf(type: 'string' | 'number', value: unknown): unknown {
  return typeof value === type ? value : undefined;
}

function isList(shape: Shape): shape is readonly [Shape] {
  return Array.isArray(shape);
}
