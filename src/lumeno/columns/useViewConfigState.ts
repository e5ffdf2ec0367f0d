import { useState } from 'react';
import { webStorage } from '#/backend/storage/webStorage';
import { areValuesEqual } from '#/core/forms/areValuesEqual';

/** Any record that a chooser can name; a table's columns mostly. */
export interface ViewEntry {
  readonly label?: string;
}

export interface ViewConfigState<Entry extends ViewEntry> {
  /** What was chosen, in the order in which it is shown. */
  readonly currentSelection: readonly Entry[];
  readonly itemAdd: (entry: Entry) => void;
  readonly itemRemove: (entry: Entry) => void;
  readonly moveItemUp: (entry: Entry) => void;
  readonly moveItemDown: (entry: Entry) => void;
}

/** A choice of columns that the browser remembers: `const columns = useViewConfigState({ initialSelection: COLUMNS })`. */
export function useViewConfigState<Entry extends ViewEntry>({
  initialSelection = [],
}: { readonly initialSelection?: readonly Entry[] } = {}): ViewConfigState<Entry> {
  // Each page has its own.
  const [key] = useState(() => `Lumeno.ViewConfig.${window.location.pathname}`);
  const [currentSelection, setSelection] = useState(
    () => readStoredSelection<Entry>(key) ?? initialSelection,
  );

  const commit = (selection: readonly Entry[]) => {
    setSelection(selection);
    if (selection.length > 0) webStorage.setItem(key, JSON.stringify(selection));
    else webStorage.removeItem(key);
  };
  const takeOut = (entry: Entry) =>
    currentSelection.filter((other) => !areValuesEqual(other, entry));
  const move = (entry: Entry, steps: number) => {
    const place = currentSelection.findIndex((other) => areValuesEqual(other, entry));
    commit(takeOut(entry).toSpliced(Math.max(place + steps, 0), 0, entry));
  };
  return {
    currentSelection,
    itemAdd: (entry) => commit([...currentSelection, entry]),
    itemRemove: (entry) => commit(takeOut(entry)),
    moveItemUp: (entry) => move(entry, -1),
    moveItemDown: (entry) => move(entry, 1),
  };
}

/** The choice of an earlier visit. What can't be one counts as none. */
function readStoredSelection<Entry extends ViewEntry>(key: string): readonly Entry[] | undefined {
  try {
    const stored: unknown = JSON.parse(webStorage.getItem(key) ?? 'null');
    return Array.isArray(stored) && stored.every(isEntry) ? (stored as Entry[]) : undefined;
  } catch {
    return undefined;
  }
}

function isEntry(value: unknown): boolean {
  return typeof value === 'object' && value !== null && 'label' in value;
}
