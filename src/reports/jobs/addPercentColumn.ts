import type { UnknownRecord } from '#/core/entities/entityRecords';

/** Adds the share that one field has of another, or of the sum of several: `percent`, to one decimal. Nothing has no share. */
export function addPercentColumn<Row extends UnknownRecord>(
  rows: readonly Row[],
  total: string | readonly string[],
  proportion: string,
): readonly (Row & { readonly percent: number })[] {
  return rows.map((row) => {
    const sum = [total].flat().reduce((found, key) => found + Number(row[key]), 0);
    const percent = Math.round((1000 * Number(row[proportion])) / sum) / 10;
    return { ...row, percent: Number.isFinite(percent) ? percent : 0 };
  });
}
