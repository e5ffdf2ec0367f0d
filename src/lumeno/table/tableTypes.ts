import type { ReactNode } from 'react';
import type { MenuEntry } from '#/ui/actions/menuEntry';
import type { DataDisplayEntry, LumenoActionEvent, RecordAction } from '../records';
import type { SelectionState } from './useSelectionState';
import type { TableSortState } from './useTableSortState';

export interface RowActions<Row> {
  readonly modules?: readonly RecordAction[];
  /** How many buttons stand in the row; the others are in its menu. None do, unless told otherwise. */
  readonly actionButtonMenuIndex?: number;
  /** The actions that one record has. */
  readonly resolveRecordActions?: (
    record: Row,
    modules: readonly RecordAction[],
  ) => readonly RecordAction[];
}

export interface TableProps<Row extends object> {
  /** Names the table for screen readers. */
  readonly 'aria-label'?: string;
  /** The records; absent while they are on their way. */
  readonly data?: readonly Row[] | null;
  /** The columns; without them, all that the first record has. */
  readonly dataDisplay?: readonly DataDisplayEntry[];
  readonly actions?: RowActions<Row>;
  /** What can be done about a record, in a menu at the end of its row. */
  readonly menu?: readonly MenuEntry<Row>[];
  /**
   * Hears of everything but sorting; of a selection without a record. With "edit.save" the record has the changed
   * values laid over it, as their controls give them: numbers are texts. Where it gives a promise then, the row stays open
   * until that is kept.
   */
  readonly onAction?: (event: LumenoActionEvent, record?: Row) => unknown;
  /**
   * Draws what a column shows for reading in its own way, by attribute: a link to the record, a coloured word. Keep it
   * outside the component, or in a `useMemo`.
   */
  readonly cells?: Readonly<Record<string, (record: Row) => ReactNode>>;
  /**
   * What stands in a column's heading in place of its label, by attribute: a switch for the whole column. A phone shows
   * those with a control above the rows.
   */
  readonly headings?: Readonly<Record<string, ReactNode>>;
  /**
   * Lets people select rows, `max` of them at most. `selectedRows` are selected at first. Buttons that act on the
   * selected rows share it with the table through `useSelectionState`.
   */
  readonly selections?:
    | boolean
    | SelectionState
    | { readonly max?: number; readonly selectedRows?: readonly string[] };
  /** Rows that stand there without a choice, such as those that were added before. */
  readonly isSelectable?: (record: Row) => boolean;
  /** The attributes whose headings sort, or all of them. */
  readonly sortable?: boolean | string | readonly string[];
  /** From `useTableSortState`. */
  readonly sortState?: TableSortState;
  /** Lines between the rows in place of stripes. */
  readonly singleLined?: boolean;
  /** Longer texts end in "..." while they are read. */
  readonly truncateColumns?: number;
  /** Otherwise found: "eid", "uuid", "id" and their like. */
  readonly uniqueIdAttribute?: string;
  /** @deprecated Use `actions` and `dataDisplay`. */
  readonly dataConfig?: {
    readonly actions?: readonly RecordAction[];
    readonly actionButtonMenuIndex?: number;
    readonly display?: readonly DataDisplayEntry[];
  };
}
