/** Texts by dot key: 'label.cancel', 'label.order.one'. */
export type FlatCatalogue = ReadonlyMap<string, string>;

export interface NestedTexts {
  readonly [key: string]: string | NestedTexts;
}

export function flattenMessages(texts: NestedTexts, prefix = ''): Map<string, string> {
  const flat = new Map<string, string>();
  for (const [key, entry] of Object.entries(texts)) {
    const dotKey = prefix ? `${prefix}.${key}` : key;
    if (typeof entry === 'string') flat.set(dotKey, entry);
    else for (const [id, text] of flattenMessages(entry, dotKey)) flat.set(id, text);
  }
  return flat;
}
