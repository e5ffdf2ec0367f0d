/** The sum of a field; "-" where there are no rows yet. */
export function sumField(
  rows: readonly Readonly<Record<string, unknown>>[] | undefined,
  field: string,
): number | '-' {
  return rows ? rows.reduce((sum, row) => sum + (Number(row[field]) || 0), 0) : '-';
}

/** "12.50": so many of a hundred. "-" where there is nothing to take a share of. */
export function percentOf(total: number | string | undefined, part: number | string): string {
  const percent = (100 * Number(part)) / Number(total);
  return Number.isFinite(percent) ? percent.toFixed(2) : '-';
}
