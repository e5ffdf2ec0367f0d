import { useMemo, useState } from 'react';
import type { TableSortPlace, TableSortState } from '#/lumeno/table/useTableSortState';

const NEWEST_FIRST: TableSortPlace = { sortAttribute: 'created', sortOrder: 'DESCENDING' };

/** The newest come first, unless somebody wants another order. A third press on a heading leads back to that. */
export function useInteractionSorting(): TableSortState {
  const [place, setPlace] = useState(NEWEST_FIRST);
  return useMemo(
    () => ({
      ...place,
      sortRecordsBy: (attribute) =>
        setPlace(({ sortAttribute, sortOrder }) => {
          if (attribute !== sortAttribute) return { sortAttribute: attribute, sortOrder };
          return sortOrder === 'DESCENDING'
            ? { sortAttribute, sortOrder: 'ASCENDING' }
            : NEWEST_FIRST;
        }),
    }),
    [place],
  );
}
