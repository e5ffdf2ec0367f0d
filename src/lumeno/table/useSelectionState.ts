import { useMemo, useState } from 'react';

export interface SelectionState {
  /** The ids of the selected rows, also of those on other pages. */
  readonly selectedIds: readonly string[];
  readonly setSelectedIds: (ids: readonly string[]) => void;
}

/**
 * Keeps which rows are selected, for a table and the buttons that act on them: `const selection = useSelectionState()`,
 * then `<Table selections={selection} ... />`. Empty it when what was asked for is done.
 */
export function useSelectionState(): SelectionState {
  const [selectedIds, setSelectedIds] = useState<readonly string[]>([]);
  return useMemo(() => ({ selectedIds, setSelectedIds }), [selectedIds]);
}
