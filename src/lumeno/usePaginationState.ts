import { useMemo, useState } from 'react';

export const PER_PAGE_OPTIONS = [25, 50, 100, 150] as const;

export interface PaginationState {
  /** Counted from 1. */
  readonly currentPage: number;
  readonly perPage: number;
  readonly setCurrentPage: (page: number) => void;
  readonly setPerPage: (count: number) => void;
}

/** Where a list of pages stands. Its owner loads the page; `Pagination` lets people change it. */
export function usePaginationState(
  initial: Partial<Pick<PaginationState, 'currentPage' | 'perPage'>> = {},
): PaginationState {
  const [currentPage, setCurrentPage] = useState(initial.currentPage ?? 1);
  const [perPage, setPerPage] = useState<number>(initial.perPage ?? PER_PAGE_OPTIONS[0]);
  return useMemo(
    () => ({ currentPage, perPage, setCurrentPage, setPerPage }),
    [currentPage, perPage],
  );
}
