import { readDate } from '#/core/dates/readDate';
import { readAttribute, type DataDisplayEntry, type DataModuleName } from '../records';
import type { TableSortPlace } from './useTableSortState';

/**
 * The rows in another order, by the attribute and the kind of its column; equal ones keep their places. Ascending
 * dates begin with the newest, months and weeks don't look at their year. What has no value to go by comes last.
 */
export function sortRecords<Row extends { readonly record: object }>(
  rows: readonly Row[],
  columns: readonly DataDisplayEntry[],
  { sortAttribute, sortOrder }: TableSortPlace,
): readonly Row[] {
  const column = columns.find(({ attribute }) => attribute && attribute === sortAttribute);
  if (!column || sortOrder === 'UNSORTED') return rows;

  const { attribute, module } = column;
  const isNewestFirst = module === 'date' || module === 'datetime';
  const direction = (sortOrder === 'ASCENDING') === isNewestFirst ? -1 : 1;
  return rows
    .map((row) => ({ row, key: toSortKey(readAttribute(row.record, attribute), module) }))
    .toSorted((one, other) => compareKeys(one.key, other.key, direction))
    .map(({ row }) => row);
}

type SortKey = string | number | undefined;

function toSortKey(value: unknown, module: DataModuleName): SortKey {
  if (module === 'date' || module === 'datetime') {
    const time = typeof value === 'string' ? readDate(value).valueOf() : Number.NaN;
    return Number.isNaN(time) ? undefined : time;
  }
  if (module === 'month' || module === 'week') {
    return typeof value === 'string' ? value.slice(-2) : undefined;
  }
  if (typeof value === 'string') return value.toLowerCase();
  if (typeof value === 'boolean') return Number(value);
  return typeof value === 'number' && !Number.isNaN(value) ? value : undefined;
}

/** Numbers stand before texts, so that a column of both keeps one order. */
function compareKeys(one: SortKey, other: SortKey, direction: number): number {
  if (one === other) return 0;
  if (one === undefined) return 1;
  if (other === undefined) return -1;
  if (typeof one !== typeof other) return typeof one === 'number' ? -direction : direction;
  return one < other ? -direction : direction;
}
