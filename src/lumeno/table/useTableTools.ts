import { useLayoutEffect, useRef, useState } from 'react';
import type { Draft } from '../data/useRecordForm';
import type { LumenoActionEvent } from '../records';
import type { TableProps } from './tableTypes';
import type { SelectionState } from './useSelectionState';

/** What rows do to their table. It stays the same object, so that a row is drawn again only for changes of its own. */
export interface TableTools<Row> {
  readonly toggleSelection: (id: string) => void;
  readonly startEditing: (id: string, record: Row) => void;
  readonly endEditing: () => void;
  /** Tells the owner, and gives what it gives. */
  readonly act: (event: LumenoActionEvent, record: Row) => unknown;
  /** Of the row that is edited: it waits there while the table shows another page. */
  readonly draft: Draft;
}

/** Which rows are selected, and which one is edited. */
export function useTableTools<Row extends object>({ selections, onAction }: TableProps<Row>) {
  const shared = getSharedSelection(selections);
  const { max = 0, selectedRows = [] } =
    typeof selections === 'object' && !('selectedIds' in selections) ? selections : {};
  const [ownSelection, setOwnSelection] = useState(selectedRows);
  const selection = shared?.selectedIds ?? ownSelection;
  const setSelection = shared?.setSelectedIds ?? setOwnSelection;
  const [editedId, setEditedId] = useState<string | null>(null);

  const latest = useRef({ selection, setSelection, max, onAction });
  useLayoutEffect(() => {
    latest.current = { selection, setSelection, max, onAction };
  });

  const [draft] = useState<Draft>({});
  const [tools] = useState<TableTools<Row>>(() => ({
    draft,
    toggleSelection: (id) => {
      const { selection: old, max: limit, onAction: tellOwner } = latest.current;
      const isSelected = old.includes(id);
      if (!isSelected && limit > 0 && old.length >= limit) return;
      latest.current.setSelection(isSelected ? old.filter((other) => other !== id) : [...old, id]);
      tellOwner?.({ name: isSelected ? 'unselect' : 'select', selection: [...old, id] });
    },
    startEditing: (id, record) => {
      latest.current.onAction?.({ name: 'edit.start' }, { ...record });
      draft.form = undefined;
      setEditedId(id);
    },
    endEditing: () => {
      draft.form = undefined;
      setEditedId(null);
    },
    act: (event, record) => latest.current.onAction?.(event, record),
  }));
  return { selection, editedId, tools };
}

/** The selection that the table's owner keeps, if it does. */
export function getSharedSelection(
  selections: TableProps<never>['selections'],
): SelectionState | undefined {
  return typeof selections === 'object' && 'selectedIds' in selections ? selections : undefined;
}
