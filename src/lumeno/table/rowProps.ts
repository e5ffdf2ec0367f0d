/*
 * Describes what one row of a table is drawn from. Selection and editing arrive as flags about
 * this row alone, and what the row does to its table goes through `tools`, so a change to one row
 * needn't alter the props of another.
 */
import type { DataDisplayEntry } from '../records';
import type { RowActions, TableProps } from './tableTypes';
import type { TableTools } from './useTableTools';

export interface RowProps<Row extends object> {
  readonly id: string;
  readonly record: Row;
  readonly columns: readonly DataDisplayEntry[];
  readonly cells?: TableProps<Row>['cells'];
  readonly actions?: RowActions<Row>;
  readonly menu?: TableProps<Row>['menu'];
  readonly truncateColumns?: number;
  /** Absent where rows can't be selected. */
  readonly isSelected?: boolean;
  readonly isSelectable: boolean;
  readonly isEditing: boolean;
  readonly tools: TableTools<Row>;
}
