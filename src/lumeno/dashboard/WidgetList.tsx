import { useRef, type UIEvent } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { Button } from '#/ui/kit/Button';
import { classNames } from '#/ui/kit/classNames';
import { Table } from '#/ui/kit/Table';
import { TableRow } from '#/ui/kit/TableRow';
import { toText } from '../data/toText';
import { getWidgetDataState } from './getWidgetDataState';
import type { DataRow, WidgetSettings } from './records';
import { WidgetFrame } from './WidgetFrame';
import { writeFigure } from './writeFigure';
import styles from './WidgetList.module.css';

export interface WidgetListProps extends WidgetSettings {
  readonly data?: readonly DataRow[] | null;
  /** The fields that are shown, in the order in which the first row has them; without it, all. */
  readonly keys?: readonly string[];
  readonly header?: {
    readonly settings?: { readonly sticky?: boolean };
    /** What stands above a field in place of its name. */
    readonly labels?: Readonly<Record<string, string>>;
  };
  /** A row of sums below all others. */
  readonly footer?: {
    readonly data?: Readonly<Record<string, { readonly value?: string | number }>>;
    readonly settings?: { readonly hidden?: boolean };
  };
  /** Opens what is behind a row; it gets all of its fields. */
  readonly rowAction?: (row: DataRow) => void;
}

/** So near to its end, a list counts as read to the end. */
const NEARLY_ENDED = 10;

/** A ranked list, which scrolls in its frame. */
export function WidgetList({
  data,
  keys,
  header,
  footer,
  rowAction,
  ...settings
}: WidgetListProps) {
  const { formatMessage, locale } = useIntl();
  const sums = useRef<HTMLTableRowElement>(null);
  const write = (value: unknown) => toText(writeFigure(value, locale));

  const rows = data ?? [];
  const fields = Object.keys(rows[0] ?? {}).filter((field) => !keys || keys.includes(field));
  const isNumeric = (field: string) => /^[\d.,\s]+%?$/.test(write(rows[0]?.[field]));
  const hasFooter = Object.keys(footer?.data ?? {}).length > 0;

  const tellEnd = ({ currentTarget: area }: UIEvent<HTMLElement>) => {
    const rest = area.scrollHeight - area.clientHeight - area.scrollTop;
    sums.current?.classList.toggle(styles.ended ?? '', rest < NEARLY_ENDED);
  };
  return (
    <WidgetFrame {...settings} {...getWidgetDataState(data)} isScrolling onScroll={tellEnd}>
      <Table
        compact
        aria-label={settings.title}
        className={classNames(styles.list, header?.settings?.sticky && styles.sticky)}
        headers={[
          ...fields.map((field) => ({
            key: field,
            content: header?.labels?.[field] ?? field,
            numeric: isNumeric(field),
          })),
          ...(rowAction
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
        footer={
          hasFooter && (
            <TableRow ref={sums} hidden={footer?.settings?.hidden} className={styles.sums}>
              {fields.map((field) => (
                <td key={field} className={isNumeric(field) ? 'numeric' : undefined}>
                  {write(footer?.data?.[field]?.value)}
                </td>
              ))}
              {rowAction && <td>{null}</td>}
            </TableRow>
          )
        }
      >
        {rows.map((row, index) => (
          // oxlint-disable-next-line react/no-array-index-key -- a row is its place in the ranking
          <TableRow key={index}>
            {fields.map((field) => (
              <td key={field} className={isNumeric(field) ? 'numeric' : undefined}>
                {write(row[field])}
              </td>
            ))}
            {rowAction && (
              <td className={styles.action}>
                <Button
                  basic
                  size="small"
                  icon="arrow right"
                  aria-label={formatMessage(
                    { id: 'console.dashboard.open_row' },
                    { name: write(row['title'] ?? row[fields[0] ?? '']) },
                  )}
                  onClick={() => rowAction(row)}
                />
              </td>
            )}
          </TableRow>
        ))}
      </Table>
    </WidgetFrame>
  );
}
