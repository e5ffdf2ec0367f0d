import { Fragment, isValidElement, type ComponentProps, type ReactNode } from 'react';
import { classNames } from './classNames';
import { Icon } from './Icon';
import { Loader } from './Loader';

export interface TableHeading {
  readonly key: string;
  readonly content: ReactNode;
  /** Given, the heading sorts the rows when pressed; the value is how they stand now. */
  readonly sort?: 'ascending' | 'descending' | 'none';
  readonly onSort?: () => void;
  /** Numbers stand at the end of their cell: give their cells the class word "numeric" too. */
  readonly numeric?: boolean;
  readonly width?: string;
}

export interface TableProps extends ComponentProps<'table'> {
  /** A text, or a heading that sorts. An empty text is a column without a heading, mostly of buttons. */
  readonly headers?: readonly (string | TableHeading)[];
  /** Names the table for screen readers. */
  readonly 'aria-label'?: string;
  /** Lines between the columns too. */
  readonly celled?: boolean;
  readonly compact?: boolean;
  /** Rows light up under the pointer, for rows that can be pressed. */
  readonly selectable?: boolean;
  /** The rows are on their way: those there stay, dimmed. */
  readonly loading?: boolean;
  /** Stands in place of the rows when there are none. */
  readonly emptyState?: ReactNode;
  /** `TableRow`s with `td` cells. */
  readonly children?: ReactNode;
}

/**
 * Records in rows. It scrolls sideways by itself where the screen is too narrow.
 *
 * `<Table aria-label="Teams" headers={['Name', 'Lead', '']}><TableRow><td>HR</td>...</TableRow></Table>`
 */
export function Table({
  headers = [],
  celled,
  compact,
  selectable,
  loading,
  emptyState,
  className,
  children,
  ...rest
}: TableProps) {
  const isEmpty = !hasRows(children);
  return (
    <div className="ui table-frame">
      <table
        {...rest}
        aria-busy={loading || undefined}
        className={classNames(
          'ui',
          celled && 'celled',
          compact && 'compact',
          selectable && 'selectable',
          loading && 'loading',
          'table',
          className,
        )}
      >
        {headers.length > 0 && (
          <thead>
            <tr>
              {headers.map((header, index) => (
                // oxlint-disable-next-line react/no-array-index-key -- columns without a heading are known by their place
                <Fragment key={typeof header === 'string' ? index : header.key}>
                  {drawHeading(header)}
                </Fragment>
              ))}
            </tr>
          </thead>
        )}
        <tbody>
          {isEmpty ? (
            <tr className="empty">
              <td colSpan={headers.length || undefined}>{loading ? <Loader /> : emptyState}</td>
            </tr>
          ) : (
            children
          )}
        </tbody>
      </table>
    </div>
  );
}

function hasRows(children: ReactNode): boolean {
  return Array.isArray(children) ? children.some(hasRows) : isValidElement(children);
}

const SORT_ICONS = { ascending: 'arrow up', descending: 'arrow down', none: undefined } as const;

function drawHeading(header: string | TableHeading) {
  const heading = typeof header === 'string' ? { content: header } : header;
  const { content, sort, onSort, numeric, width }: Partial<TableHeading> = heading;
  const icon = sort && SORT_ICONS[sort];
  const Cell = content === '' ? 'td' : 'th';
  return (
    <Cell
      scope={content === '' ? undefined : 'col'}
      aria-sort={sort}
      className={numeric ? 'numeric' : undefined}
      style={width ? { width } : undefined}
    >
      {onSort ? (
        <button type="button" onClick={onSort}>
          {content}
          {icon && <Icon name={icon} />}
        </button>
      ) : (
        content
      )}
    </Cell>
  );
}
