import { useMemo } from 'react';
import { toText } from '../data/toText';
import { readAttribute, type DataDisplayEntry } from '../records';
import { findIdAttribute } from './columns';
import { sortRecords } from './sortRecords';
import type { SortOrder } from './useTableSortState';

interface RowsOptions<Row extends object> {
  readonly data: readonly Row[];
  readonly columns: readonly DataDisplayEntry[];
  readonly uniqueIdAttribute?: string;
  readonly sortAttribute?: string | null;
  readonly sortOrder?: SortOrder;
}

/** The records with their ids, in the order in which they are shown. */
export function useSortedRows<Row extends object>({
  data,
  columns,
  uniqueIdAttribute,
  sortAttribute,
  sortOrder = 'UNSORTED',
}: RowsOptions<Row>) {
  return useMemo(() => {
    const idAttribute = uniqueIdAttribute || findIdAttribute(data);
    const rows = data.map((record, index) => ({
      record,
      // Records without an id are known by their place.
      id: toText(readAttribute(record, idAttribute) ?? index),
    }));
    return sortRecords(rows, columns, { sortAttribute, sortOrder });
  }, [data, columns, uniqueIdAttribute, sortAttribute, sortOrder]);
}
