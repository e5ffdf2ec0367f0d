/*
 * Joins the fixed list of columns with the selection that the browser remembers. Options are
 * translated anew when the language changes, while stored entries keep their old labels. Entries
 * are therefore matched by `attribute` in both directions: `rename` on the way out to the table,
 * `find` on the way back to the store.
 */
import { useMemo } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { useViewConfigState } from '#/lumeno/columns/useViewConfigState';
import type { DataDisplayEntry } from '#/lumeno/records';
import { INTERACTION_TABLE_COLUMNS } from './interactionColumns';

/** All columns, those shown at first before the others, and which ones somebody has chosen. */
export function useInteractionColumns() {
  const { formatMessage } = useIntl();
  const options = useMemo(() => {
    const isFirst = ({ isDefault = false }) => isDefault;
    const sorted = [
      ...INTERACTION_TABLE_COLUMNS.filter(isFirst),
      ...INTERACTION_TABLE_COLUMNS.filter((column) => !isFirst(column)),
    ];
    return sorted.map(({ attribute, label, module = 'text', isEditable = false }) => ({
      attribute,
      label: formatMessage({ id: label }),
      module,
      isEditable,
      isLabeled: false,
    }));
  }, [formatMessage]);
  // Works because the defaults were sorted to the front: ten of them are marked, so these are the
  // first ten options.
  const defaults = options.slice(
    0,
    INTERACTION_TABLE_COLUMNS.filter((one) => one.isDefault).length,
  );
  const stored = useViewConfigState<DataDisplayEntry>({ initialSelection: defaults });

  // The browser remembers names in the language in which they were chosen.
  const rename = (entry: DataDisplayEntry) =>
    options.find(({ attribute }) => attribute === entry.attribute) ?? entry;
  // Gives back the entry as it is stored, old label included, since the table hands over a renamed
  // copy.
  const find = (entry: DataDisplayEntry) =>
    stored.currentSelection.find(({ attribute }) => attribute === entry.attribute) ?? entry;
  return {
    options,
    state: {
      currentSelection: stored.currentSelection.map(rename),
      itemAdd: stored.itemAdd,
      itemRemove: (entry: DataDisplayEntry) => stored.itemRemove(find(entry)),
      moveItemUp: (entry: DataDisplayEntry) => stored.moveItemUp(find(entry)),
      moveItemDown: (entry: DataDisplayEntry) => stored.moveItemDown(find(entry)),
    },
  };
}
