/*
 * Finds the control for an entry's kind and ties it to the form: the value comes from
 * `form.values` under `getFieldName`, and changes go back through `form.change`.
 */
import type { DataDisplayEntry } from '../records';
import { dataModules } from './dataModules';
import { getFieldName, type RecordForm } from './useRecordForm';

interface DataControlProps {
  readonly entry: DataDisplayEntry;
  readonly form: RecordForm;
  readonly isCompact?: boolean;
}

/** Edits one value of a record. */
export function DataControl({ entry, form, isCompact }: DataControlProps) {
  // The kind must be a key of `dataModules`: taking apart an undefined module would throw.
  const { Control, type } = dataModules[entry.module];
  return (
    <Control
      entry={entry}
      type={type}
      isCompact={isCompact}
      value={form.values[getFieldName(entry)]}
      onChange={(value) => form.change(entry, value)}
    />
  );
}
