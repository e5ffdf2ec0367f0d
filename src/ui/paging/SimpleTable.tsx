import { Children, isValidElement, useState, type CSSProperties, type ReactNode } from 'react';
import { Table } from '#/ui/kit/Table';
import { TableRow } from '#/ui/kit/TableRow';

export interface SimpleTableProps {
  readonly headers?: readonly string[];
  /** One list of cells for each row. */
  readonly data?: readonly (readonly ReactNode[])[];
  /** Rows, in place of `data`. */
  readonly children?: ReactNode;
  readonly emptyStateContent?: ReactNode;
  readonly isLoading?: boolean;
  readonly style?: CSSProperties;
}

/** A small table of texts, or of rows made by its owner: `<SimpleTable headers={['Name', 'Order']} data={[['Laptop', 1]]} />`. */
export function SimpleTable(props: SimpleTableProps) {
  const { headers = [], data = [], children, emptyStateContent, isLoading = false, style } = props;
  useState(() => assertRowsFit(props));
  const hasRows = Children.toArray(children).length > 0;
  return (
    <Table headers={headers} emptyState={emptyStateContent} loading={isLoading} style={style}>
      {hasRows
        ? children
        : data.map((cells, row) => (
            // oxlint-disable-next-line react/no-array-index-key -- nothing else is known of a row
            <TableRow key={row}>
              {cells.map((cell, column) => (
                // oxlint-disable-next-line react/no-array-index-key -- nor of a cell
                <td key={column}>{cell}</td>
              ))}
            </TableRow>
          ))}
    </Table>
  );
}

/** Finds mistakes of owners at the first drawing. What a component of theirs draws can't be known here. */
function assertRowsFit({ headers = [], data = [], children }: SimpleTableProps): void {
  const rows = Children.toArray(children);
  if (
    rows.some((row) => !isValidElement(row) || (typeof row.type === 'string' && row.type !== 'tr'))
  ) {
    throw new Error('The children of a table can only be table rows');
  }
  if (rows.length === 0 && data.some((cells) => cells.length !== headers.length)) {
    throw new Error('All rows must be of same size of headers');
  }
}
