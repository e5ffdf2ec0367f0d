import { use } from 'react';
import { ActionButton } from '../actions/ActionButton';
import { EditButton } from '../actions/EditButton';
import { createKeys } from '../createKeys';
import type { EditAction } from '../records';
import { ActionCell } from './ActionCell';
import { drawValue } from './drawValue';
import { EditedRowContext } from './editedRowContext';
import type { RowProps } from './rowProps';

export function ReadCells<Row extends object>(props: RowProps<Row>) {
  const { id, record, columns, cells, truncateColumns, tools } = props;
  const keys = createKeys(columns.map(({ attribute }) => attribute));
  return (
    <>
      {columns.map((column, index) => (
        <td
          key={keys[index]}
          data-label={column.label}
          className={column.module === 'number' ? 'numeric' : undefined}
        >
          {cells?.[column.attribute ?? '']?.(record) ?? drawValue(record, column, truncateColumns)}
        </td>
      ))}
      <ActionCell {...props}>
        {(action) =>
          action.module === 'edit' ? (
            <RowEditButton
              key="edit"
              action={action}
              onClick={() => tools.startEditing(id, record)}
            />
          ) : (
            <ActionButton
              key={action.name}
              action={action}
              onPress={(event) => tools.act(event, record)}
            />
          )
        }
      </ActionCell>
    </>
  );
}

interface RowEditButtonProps {
  readonly action: EditAction;
  readonly onClick: () => void;
}

function RowEditButton(props: RowEditButtonProps) {
  const isOtherEdited = use(EditedRowContext);
  return <EditButton {...props} isCompact disabled={isOtherEdited} />;
}
