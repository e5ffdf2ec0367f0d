import { useLayoutEffect, useRef, useState } from 'react';
import type { Draft } from '../data/useRecordForm';
import type { LumenoActionEvent } from '../records';
import type { TableProps } from './tableTypes';

/** What rows do to their table. It stays the same object, so that a row is drawn again only for changes of its own. */
export interface TableTools<Row> {
  readonly toggleSelection: (id: string) => void;
  readonly startEditing: (id: string, record: Row) => void;
  readonly endEditing: (name: 'edit.save' | 'edit.cancel', record: Row) => void;
  readonly act: (event: LumenoActionEvent, record: Row) => void;
  /** Of the row that is edited: it waits there while the table shows another page. */
  readonly draft: Draft;
}

/** Which rows are selected, and which one is edited. */
export function useTableTools<Row extends object>({ selections, onAction }: TableProps<Row>) {
  const { max = 0, selectedRows = [] } = typeof selections === 'object' ? selections : {};
  const [selection, setSelection] = useState(selectedRows);
  const [editedId, setEditedId] = useState<string | null>(null);

  const latest = useRef({ selection, max, onAction });
  useLayoutEffect(() => {
    latest.current = { selection, max, onAction };
  });

  const [draft] = useState<Draft>({});
  const [tools] = useState<TableTools<Row>>(() => ({
    draft,
    toggleSelection: (id) => {
      const { selection: old, max: limit, onAction: tellOwner } = latest.current;
      const isSelected = old.includes(id);
      if (!isSelected && limit > 0 && old.length >= limit) return;
      setSelection(isSelected ? old.filter((other) => other !== id) : [...old, id]);
      tellOwner?.({ name: isSelected ? 'unselect' : 'select', selection: [...old, id] });
    },
    startEditing: (id, record) => {
      latest.current.onAction?.({ name: 'edit.start' }, { ...record });
      draft.form = undefined;
      setEditedId(id);
    },
    endEditing: (name, record) => {
      latest.current.onAction?.({ name }, record);
      draft.form = undefined;
      setEditedId(null);
    },
    act: (event, record) => latest.current.onAction?.(event, record),
  }));
  return { selection, editedId, tools };
}
