/** A value in words: a text as it is, anything else as JSON writes it. Never throws: one odd value must not cost a page. */
export function toText(value: unknown): string {
  if (value === null || value === undefined) return '';
  return typeof value === 'string' ? value : toJson(value, 0);
}

export function toJson(value: unknown, indent = 4): string {
  try {
    return JSON.stringify(value, null, indent) ?? '';
  } catch {
    return String(value);
  }
}
