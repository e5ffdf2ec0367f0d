/*
 * Fills in what a table's owner leaves open: the columns, the attribute that serves as id, and the
 * list of sortable attributes. Columns and id are judged by the first record alone, so an
 * attribute that only later records have gets no column.
 */
import type { DataDisplayEntry, DataModuleName } from '../records';
import type { TableProps } from './tableTypes';

/** A column for each attribute of the first record. */
export function deriveColumns(records: readonly object[]): readonly DataDisplayEntry[] {
  return Object.entries(records[0] ?? {}).map(([attribute, value]) => ({
    attribute,
    label: attribute,
    module: findModule(value),
  }));
}

function findModule(value: unknown): DataModuleName {
  if (typeof value === 'boolean') return 'checkbox';
  // `typeof null` is "object" as well, so a null in the first record makes a "json" column,
  // whatever later records hold.
  return typeof value === 'object' ? 'json' : 'text';
}

/**
 * The order decides: a record with both `uuid` and `id` is known by its `uuid`.
 */
const ID_ATTRIBUTES = ['eid', 'uuid', 'id', 'sys_date_created', 'number'];

/** The attribute by which records are told apart, if they have any. */
export function findIdAttribute(records: readonly object[]): string | undefined {
  return ID_ATTRIBUTES.find((attribute) => attribute in (records[0] ?? {}));
}

export function getSortableAttributes(
  sortable: TableProps<object>['sortable'],
  columns: readonly DataDisplayEntry[],
): readonly (string | undefined)[] {
  // Columns without an attribute leave an undefined here; `createHeadings` gives those no sorting.
  if (sortable === true) return columns.map(({ attribute }) => attribute);
  if (!sortable) return [];
  return typeof sortable === 'string' ? [sortable] : sortable;
}
