import type { UnknownRecord } from '#/core/entities/entityRecords';

/** A series of a chart, in the words of the person who reads it. */
export interface ChartSeries {
  /** The field of the rows. */
  readonly dataKey: string;
  readonly name: string;
  /** Of bars and areas. */
  readonly fill?: string;
  /** Of lines and of the edge of areas. */
  readonly stroke?: string;
  readonly yAxisId?: string;
  /** Bars with the same one stand on each other. */
  readonly stackId?: string;
  readonly maxBarSize?: number;
}

/** What a chart says of one of its series, at one place. */
export interface ChartEntry {
  readonly dataKey: string;
  readonly name: string;
  readonly value: number;
  readonly colour?: string;
}

export interface ChartTooltip {
  /** Keys or names of series, from the last line to the first. Others aren't shown. */
  readonly order?: readonly string[];
  /** Lines that no series has. */
  readonly payload?: readonly (Omit<ChartEntry, 'value' | 'colour'> & {
    readonly fill?: string;
    readonly value: (row: UnknownRecord) => number;
  })[];
}

/** What a chart says of one row. */
export function listChartEntries(
  row: UnknownRecord,
  series: readonly ChartSeries[],
  { order = [], payload = [] }: ChartTooltip = {},
): readonly ChartEntry[] {
  const entries = [
    ...series.map(({ dataKey, name, fill, stroke }) => ({
      dataKey,
      name,
      value: row[dataKey],
      colour: fill ?? stroke,
    })),
    ...payload.map(({ fill, value, ...entry }) => ({ ...entry, value: value(row), colour: fill })),
  ].flatMap((entry) => (typeof entry.value === 'number' ? { ...entry, value: entry.value } : []));
  if (order.length === 0) return entries;
  return order
    .flatMap((key) => entries.find(({ dataKey, name }) => dataKey === key || name === key) ?? [])
    .reverse();
}
