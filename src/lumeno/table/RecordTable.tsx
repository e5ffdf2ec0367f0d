import { useMemo } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { classNames } from '#/ui/kit/classNames';
import { Table } from '#/ui/kit/Table';
import { applyDataConfig } from './applyDataConfig';
import { deriveColumns, getSortableAttributes } from './columns';
import { createHeadings } from './createHeadings';
import { EditedRowContext } from './editedRowContext';
import { RecordRow } from './RecordRow';
import styles from './RecordTable.module.css';
import { SelectAll } from './SelectAll';
import type { TableProps } from './tableTypes';
import { useShownCount } from './useShownCount';
import { useSortedRows } from './useSortedRows';
import { getSharedSelection, useTableTools } from './useTableTools';

interface RecordTableProps<Row extends object> extends TableProps<Row> {
  readonly data: readonly Row[];
}

export function RecordTable<Row extends object>({ data, ...rest }: RecordTableProps<Row>) {
  const { formatMessage } = useIntl();
  const props = applyDataConfig(rest);
  const { dataDisplay, actions, selections, sortState, uniqueIdAttribute } = props;
  const { isSelectable = () => true } = props;
  const { selection, editedId, tools } = useTableTools(props);

  const derivedColumns = useMemo(() => deriveColumns(data), [data]);
  const columns = dataDisplay ?? derivedColumns;
  const sortable = getSortableAttributes(props.sortable, columns);
  const sortPlace = sortable.length > 0 ? sortState : undefined;
  const rows = useSortedRows({
    data,
    columns,
    uniqueIdAttribute,
    sortAttribute: sortPlace?.sortAttribute,
    sortOrder: sortPlace?.sortOrder,
  });

  const { count, end } = useShownCount(
    rows.length,
    `${sortPlace?.sortOrder} ${sortPlace?.sortAttribute}`,
  );
  // The row that is edited stays drawn wherever it goes, or what was typed there would be lost.
  const editedPlace = rows.findIndex(({ id }) => id === editedId);
  const drawnRows = rows.slice(0, Math.max(count, editedPlace + 1));

  const hasActions = Boolean(actions?.modules?.length);
  const hasActionCells = hasActions || Boolean(props.menu?.length);
  const headings = createHeadings(columns, sortable, sortState, props.headings);
  const sharedSelection = getSharedSelection(selections);
  const selectionHeading = sharedSelection
    ? {
        key: 'selection',
        content: (
          <SelectAll
            selection={sharedSelection}
            ids={rows.flatMap(({ id, record }) => (isSelectable(record) ? id : []))}
          />
        ),
      }
    : '';
  return (
    <EditedRowContext value={editedPlace >= 0}>
      <div className={styles.frame}>
        <Table
          data-component="Table"
          aria-label={props['aria-label']}
          aria-rowcount={rows.length + 1}
          className={classNames(styles.table, !props.singleLined && styles.striped)}
          headers={[
            ...(selections ? [selectionHeading] : []),
            ...headings,
            ...(hasActionCells
              ? [
                  {
                    key: 'actions',
                    content: (
                      <span className="only-heard">{formatMessage({ id: 'label.actions' })}</span>
                    ),
                  },
                ]
              : []),
          ]}
        >
          {drawnRows.map(({ record, id }) => (
            <RecordRow
              key={id}
              id={id}
              record={record}
              columns={columns}
              cells={props.cells}
              actions={hasActions ? actions : undefined}
              menu={props.menu}
              truncateColumns={props.truncateColumns}
              isSelected={selections ? selection.includes(id) : undefined}
              isSelectable={isSelectable(record)}
              isEditing={editedId === id}
              tools={tools}
            />
          ))}
        </Table>
        <div ref={end} />
      </div>
    </EditedRowContext>
  );
}
