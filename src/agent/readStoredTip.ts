import type { GreetingTip } from './tellwynGreetingTips';

/** One of the company's own tips, as it is stored: as JSON in the text of its record. */
export interface StoredTip {
  /** People may see it. */
  readonly isActive: boolean;
  readonly texts: readonly GreetingTip[];
}

/** Nothing where the text can't be read. */
export function readStoredTip(text: string): StoredTip | undefined {
  try {
    const { isActive, texts } = JSON.parse(text) as Readonly<Record<string, unknown>>;
    if (!Array.isArray(texts)) return undefined;
    return { isActive: isActive === true, texts: texts as readonly GreetingTip[] };
  } catch {
    return undefined;
  }
}
