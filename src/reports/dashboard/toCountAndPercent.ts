import { currentLocale } from '#/core/currentLocale';
import { toLanguageTag } from '#/core/dates/toLanguageTag';

interface CountedEntry {
  readonly entry: { readonly total: number };
  /** What its share is taken of. */
  readonly totalInteractions: number | string;
}

/** A row of a top list. */
export type TopListRow<Entry> = Omit<Entry, 'total'> & {
  readonly count: number;
  /** "34%", rounded up; "-" where there is nothing to take a share of. */
  readonly percent: string;
};

export function toCountAndPercent<Entry extends CountedEntry['entry']>({
  entry,
  totalInteractions,
}: CountedEntry & { readonly entry: Entry }): TopListRow<Entry> {
  const { total: count, ...rest } = entry;
  // Multiplied first: 7 / 100 * 100 is a little more than 7.
  const share = Math.ceil((count * 100) / Number(totalInteractions));
  const numbers = new Intl.NumberFormat(toLanguageTag(currentLocale.get()), { style: 'percent' });
  return { ...rest, count, percent: Number.isFinite(share) ? numbers.format(share / 100) : '-' };
}
