import { memo, useRef } from 'react';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { TableRow } from '#/ui/kit/TableRow';
import { useEditFocus } from '../actions/useEditFocus';
import { EditedCells } from './EditedCells';
import { FailedRow } from './FailedRow';
import { ReadCells } from './ReadCells';
import type { RowProps } from './rowProps';
import { SelectionCell } from './SelectionCell';

/** One record. It may fail without the others. */
function RecordRowView<Row extends object>(props: RowProps<Row>) {
  const { isSelected, isEditing } = props;
  const row = useRef<HTMLTableRowElement>(null);
  useEditFocus(row, isEditing);
  return (
    <Boundaries ErrorComponent={FailedRow}>
      <TableRow ref={row} active={isSelected}>
        {isSelected !== undefined && <SelectionCell {...props} isSelected={isSelected} />}
        {isEditing ? <EditedCells {...props} /> : <ReadCells {...props} />}
      </TableRow>
    </Boundaries>
  );
}

export const RecordRow = memo(RecordRowView) as typeof RecordRowView;
