import type { ReactNode } from 'react';
import { EntryMenu } from '#/ui/actions/EntryMenu';
import { listOffered } from '#/ui/actions/menuEntry';
import { ActionsMenu } from '../actions/ActionsMenu';
import type { ButtonAction, EditAction, RecordAction } from '../records';
import styles from './RecordTable.module.css';
import type { RowProps } from './rowProps';

interface ActionCellProps<Row extends object> extends RowProps<Row> {
  /** Draws the actions that don't stand in the menu. */
  readonly children: (action: RecordAction) => ReactNode;
}

/** The record's actions: editing first, then the buttons, then a menu with the others. */
export function ActionCell<Row extends object>({
  record,
  actions,
  menu,
  tools,
  children,
}: ActionCellProps<Row>) {
  if (!actions && !menu?.length) return null;
  const { modules = [], actionButtonMenuIndex = 0, resolveRecordActions } = actions ?? {};
  const offered = resolveRecordActions?.(record, modules) ?? modules;
  const edits = offered.filter((action): action is EditAction => action.module === 'edit');
  const buttons = offered.filter((action): action is ButtonAction => action.module === 'button');
  const buttonCount = Math.max(actionButtonMenuIndex, 0);
  const inMenu = buttons.slice(buttonCount);
  return (
    <td className={styles.actions}>
      <div>
        {edits.map(children)}
        {buttons.slice(0, buttonCount).map(children)}
        {inMenu.length > 0 && (
          <ActionsMenu actions={inMenu} onPress={(event) => tools.act(event, record)} />
        )}
        {menu && <EntryMenu entries={listOffered(menu, record)} subject={record} />}
      </div>
    </td>
  );
}
