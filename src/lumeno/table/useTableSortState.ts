import { useMemo, useReducer } from 'react';

export const SORT_ORDER = {
  ASCENDING: 'ASCENDING',
  DESCENDING: 'DESCENDING',
  UNSORTED: 'UNSORTED',
} as const;

export type SortOrder = keyof typeof SORT_ORDER;

export interface TableSortPlace {
  readonly sortAttribute?: string | null;
  readonly sortOrder: SortOrder;
}

export interface TableSortState extends TableSortPlace {
  /** Somebody pressed the heading of this attribute. */
  readonly sortRecordsBy: (attribute: string) => void;
}

const FOLLOWING: Readonly<Record<SortOrder, SortOrder>> = {
  UNSORTED: 'ASCENDING',
  ASCENDING: 'DESCENDING',
  DESCENDING: 'UNSORTED',
};

/**
 * Keeps how a table is sorted: `const sorting = useTableSortState({ sortAttribute: 'name' })`. A press on the same
 * heading leads to the next order, a press on another one keeps the order.
 */
export function useTableSortState(initial: Partial<TableSortPlace> = {}): TableSortState {
  const [place, sortRecordsBy] = useReducer(followPress, {
    sortAttribute: null,
    sortOrder: 'ASCENDING',
    ...initial,
  });
  return useMemo(() => ({ ...place, sortRecordsBy }), [place]);
}

function followPress(place: TableSortPlace, attribute: string): TableSortPlace {
  return attribute === place.sortAttribute
    ? { ...place, sortOrder: FOLLOWING[place.sortOrder] }
    : { ...place, sortAttribute: attribute };
}
