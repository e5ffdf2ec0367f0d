import { Fragment, isValidElement, useRef, type ComponentProps, type ReactNode } from 'react';
import { classNames } from './classNames';
import { Icon } from './Icon';
import { joinRefs } from './joinRefs';
import { letKeysScroll } from './letKeysScroll';
import { Loader } from './Loader';
import { useStillColumns } from './useStillColumns';

/** Of more rows than these, those out of sight are laid out when they come near. */
const FEW = 100;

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
  /** A `TableRow` below all others, mostly of sums. */
  readonly footer?: ReactNode;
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
  style,
  ref,
  children,
  footer,
  ...rest
}: TableProps) {
  const table = useRef<HTMLTableElement>(null);
  const count = countRows(children);
  const isLong = count > FEW;
  const columns = useStillColumns(table, isLong);
  return (
    <div ref={letKeysScroll} className="ui table-frame">
      <table
        {...rest}
        ref={joinRefs(table, ref)}
        style={columns ? { ...style, tableLayout: 'fixed', minWidth: columns.minWidth } : style}
        aria-busy={loading || undefined}
        className={classNames(
          'ui',
          celled && 'celled',
          compact && 'compact',
          selectable && 'selectable',
          loading && 'loading',
          isLong && 'long',
          'table',
          className,
        )}
      >
        {columns && (
          <colgroup>
            {columns.shares.map((share, index) => (
              // oxlint-disable-next-line react/no-array-index-key -- a column is its place
              <col key={index} style={{ width: `${share}%` }} />
            ))}
          </colgroup>
        )}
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
          {count === 0 ? (
            <tr className="empty">
              <td colSpan={headers.length || undefined}>{loading ? <Loader /> : emptyState}</td>
            </tr>
          ) : (
            children
          )}
        </tbody>
        {footer && <tfoot>{footer}</tfoot>}
      </table>
    </div>
  );
}

function countRows(children: ReactNode): number {
  if (!Array.isArray(children)) return isValidElement(children) ? 1 : 0;
  return children.reduce<number>((count, child: ReactNode) => count + countRows(child), 0);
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
