/*
 * Turns column descriptions into headings for the kit's table, in the same order. A heading can be
 * pressed only if its column has an attribute, that attribute is listed as sortable and there is a
 * sort state; otherwise it carries neither `sort` nor `onSort`.
 */
import type { ReactNode } from 'react';
import type { TableHeading } from '#/ui/kit/Table';
import { createKeys } from '../createKeys';
import type { DataDisplayEntry } from '../records';
import type { TableSortState } from './useTableSortState';

const KIT_ORDERS = { ASCENDING: 'ascending', DESCENDING: 'descending', UNSORTED: 'none' } as const;

export function createHeadings(
  columns: readonly DataDisplayEntry[],
  sortableAttributes: readonly (string | undefined)[],
  sortState: TableSortState | undefined,
  ownHeadings: Readonly<Record<string, ReactNode>> = {},
): readonly TableHeading[] {
  const keys = createKeys(columns.map(({ attribute }) => attribute));
  return columns.map(({ module, attribute, label = '' }, index) => {
    // An own heading of null or undefined falls back to the label; an empty text does not.
    const heading = {
      key: keys[index] ?? '',
      content: ownHeadings[attribute ?? ''] ?? label,
      numeric: module === 'number',
    };
    if (!attribute || !sortState || !sortableAttributes.includes(attribute)) return heading;
    const isCurrent = sortState.sortAttribute === attribute;
    // Sorted by `name`, descending, the heading of `name` gets "descending" and the other sortable
    // ones "none".
    return {
      ...heading,
      sort: isCurrent ? KIT_ORDERS[sortState.sortOrder] : 'none',
      onSort: () => sortState.sortRecordsBy(attribute),
    };
  });
}
