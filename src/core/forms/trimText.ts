/** For fields in which a blank is a slip, as addresses and codes that people paste: `<FormField normalize={trimText} />`. */
export function trimText(value: unknown): unknown {
  return typeof value === 'string' ? value.trim() : value;
}
