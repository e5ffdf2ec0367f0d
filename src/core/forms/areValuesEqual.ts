type Values = Readonly<Record<string, unknown>>;

/** Whether two form values mean the same: what is missing equals an empty text, so an input that was filled and emptied again is unchanged. */
export function areValuesEqual(one: unknown, other: unknown): boolean {
  if (Object.is(one, other) || (isBlank(one) && isBlank(other))) return true;
  if (Array.isArray(one) && Array.isArray(other)) {
    return one.length === other.length && one.every((item, at) => areValuesEqual(item, other[at]));
  }
  if (one instanceof Date && other instanceof Date) return one.getTime() === other.getTime();
  if (!isPlain(one) || !isPlain(other)) return false;
  return Object.keys({ ...one, ...other }).every((key) => areValuesEqual(one[key], other[key]));
}

function isBlank(value: unknown): boolean {
  return value === undefined || value === null || value === '';
}

/** Files and their like have a class of their own and are compared as objects. */
export function isPlain(value: unknown): value is Values {
  return (
    typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype
  );
}
