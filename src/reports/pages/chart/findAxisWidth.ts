import type { UnknownRecord } from '#/core/entities/entityRecords';

const DIGIT = 7;
const SURROUNDINGS = 20;

/** Room for the largest number that an axis has to write, whatever else is shown or hidden. Give it the fields that stand on it. */
export function findAxisWidth(
  rows: readonly UnknownRecord[],
  fields: readonly string[],
  [, highest = 0]: readonly number[] = [],
): number {
  const sums = rows.map((row) => fields.reduce((sum, field) => sum + (Number(row[field]) || 0), 0));
  // Scales end with a round number above the highest one.
  const end = Math.max(highest, ...sums.map((sum) => Math.ceil(sum * 1.5)));
  return SURROUNDINGS + DIGIT * String(end).length;
}
