import { Boundaries } from '#/ui/boundary/Boundaries';
import { SaveButtons } from '../actions/SaveButtons';
import { useSaving } from '../actions/useSaving';
import { createKeys } from '../createKeys';
import { DataControl } from '../data/DataControl';
import { dataModules } from '../data/dataModules';
import { useRecordForm } from '../data/useRecordForm';
import { ActionCell } from './ActionCell';
import { drawValue } from './drawValue';
import styles from './RecordTable.module.css';
import type { RowProps } from './rowProps';

/** What was typed lives as long as the editing, also when the rows change their order. */
export function EditedCells<Row extends object>(props: RowProps<Row>) {
  const { record, columns, cells, truncateColumns, tools } = props;
  const keys = createKeys(columns.map(({ attribute }) => attribute));
  const form = useRecordForm(record, columns, tools.draft, 'merge');
  const { isSaving, closeAfter } = useSaving();
  const end = (name: string, edited: Row) =>
    closeAfter(tools.act({ name }, edited), tools.endEditing);
  return (
    <>
      {columns.map((column, index) => {
        const value = drawValue(record, column, truncateColumns);
        const isEditable = column.isEditable !== false && Object.hasOwn(dataModules, column.module);
        return (
          <td
            key={keys[index]}
            data-label={column.label}
            className={column.module === 'number' && !isEditable ? 'numeric' : undefined}
          >
            {isEditable ? (
              <div className={styles.control}>
                {/* Keeps the column as wide as it was. */}
                <div aria-hidden>{value}</div>
                <div>
                  <Boundaries>
                    <DataControl entry={column} form={form} isCompact />
                  </Boundaries>
                </div>
              </div>
            ) : (
              (cells?.[column.attribute ?? '']?.(record) ?? value)
            )}
          </td>
        );
      })}
      <ActionCell {...props}>
        {(action) =>
          action.module === 'edit' && (
            <SaveButtons
              key="edit"
              action={action}
              isDirty={form.isDirty}
              isSaving={isSaving}
              isCompact
              onCancel={() => end('edit.cancel', { ...record })}
              onSave={() => end('edit.save', { ...record, ...form.getChanges() })}
            />
          )
        }
      </ActionCell>
    </>
  );
}
