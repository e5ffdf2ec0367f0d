/*
 * Turns keywords or synonyms into the rows of a PanelList, sorted by label. What a row offers
 * depends on the props: with editing it can be changed or removed, with onSelection it can be
 * chosen. The text being typed stays in the editing hook, and this component just shows it in the
 * right row.
 */
import type { ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { PanelList, type PanelItem } from '#/lumeno/admin/wizard/PanelList';
import type { EntityValue } from '../records';
import { sortByLabel } from './matchingPhrases';
import type { ListLoad } from './useMatchingLists';
import type { WordEditing, WordEditor } from './useWordEditing';

interface WordEditorListProps {
  readonly editor: WordEditor;
  readonly words: readonly EntityValue[];
  readonly load: ListLoad;
  readonly chosen?: string;
  /** Without it the words can only be read, or chosen. */
  readonly editing?: WordEditing;
  readonly onSelection?: (eid: string) => void;
  readonly empty: ReactNode;
}

/** Keywords, or the synonyms of one. One at a time becomes an input, and a new one stands at the end. */
export function WordEditorList({
  editor,
  words,
  load,
  chosen,
  editing,
  onSelection,
  empty,
}: WordEditorListProps) {
  const { formatMessage } = useIntl();
  // One editing state serves both kinds of list. An edit that belongs to the other editor is
  // ignored, or a new synonym would also open an input among the keywords.
  const edit = editing?.edit?.editor === editor ? editing.edit : undefined;
  const toInput = (label: string) =>
    editing &&
    edit && { label, value: edit.text, onChange: editing.type, onEnter: () => void editing.save() };

  // Protected words get no actions, even when editing is given.
  const items = sortByLabel(words).map(({ eid, is_protected: isProtected, label }): PanelItem => ({
    key: eid,
    name: label,
    active: eid === chosen,
    editable: edit?.eid === eid ? toInput(label) : undefined,
    actions:
      editing && !isProtected
        ? [
            {
              icon: 'edit',
              label: formatMessage({ id: 'console.matching.edit_word' }, { word: label }),
              onClick: () => editing.start(editor, eid, label),
            },
            {
              icon: 'trash',
              label: formatMessage({ id: 'console.matching.remove_word' }, { word: label }),
              onClick: () => void editing.remove(editor, eid),
            },
          ]
        : undefined,
  }));
  // An edit without an eid is a new word. The first check is needed because a missing edit has no
  // eid either.
  const isAdding = edit !== undefined && edit.eid === undefined;
  const newWord = formatMessage({
    id: editor === 'keywords' ? 'console.matching.add_keyword' : 'console.matching.enter_word',
  });
  // The new row is added after sorting, so it stays last whatever is typed into it.
  return (
    <PanelList
      items={isAdding ? [...items, { key: 'new', editable: toInput(newWord) }] : items}
      state={load.state}
      onRetry={load.reload}
      empty={empty}
      onSelection={onSelection && (({ key }) => onSelection(key))}
    />
  );
}
