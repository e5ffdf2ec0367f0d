import type { RootState } from '#/core/store/rootState';
import type { TableData, TableRecord } from './records';

const NOTHING_KNOWN: TableData = { isLoading: false };
const NO_RECORDS: readonly TableRecord[] = [];

/** Where the state keeps what was found in a table, or in one of its columns. */
export function getTableKey(tableName: string, field?: string): string {
  return field ? `${tableName}.${field}` : tableName;
}

export function getTableRecords(
  { integration }: RootState,
  tableName: string,
  field?: string,
): readonly TableRecord[] {
  return integration.genericTableResults[getTableKey(tableName, field)] ?? NO_RECORDS;
}

export function getTableData(
  { integration }: RootState,
  tableName: string,
  field?: string,
): TableData {
  return integration.genericTableData[getTableKey(tableName, field)] ?? NOTHING_KNOWN;
}
