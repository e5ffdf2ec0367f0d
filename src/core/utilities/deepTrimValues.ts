import { isPlain } from '#/core/forms/areValuesEqual';

/** The value with every text in it trimmed, at any depth. Files, dates and their like stay as they are. */
export function deepTrimValues<Value>(value: Value): Value {
  return trim(value) as Value;
}

function trim(value: unknown): unknown {
  if (typeof value === 'string') return value.trim();
  if (Array.isArray(value)) return value.length > 0 ? value.map(trim) : value;
  if (!isPlain(value) || Object.keys(value).length === 0) return value;
  return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, trim(item)]));
}
