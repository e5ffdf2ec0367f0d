/*
 * Draws one page of phrases with their counts, in the order in which they come: searching, sorting
 * and cutting are done by the caller. The title isn't drawn but names the table for screen
 * readers.
 */
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { Table } from '#/ui/kit/Table';
import { TableRow } from '#/ui/kit/TableRow';
import styles from './KeywordTable.module.css';
import type { Phrase } from './records';

interface PhraseTableProps {
  readonly headers: readonly MessageId[];
  /** What the phrases have in common. */
  readonly title?: string;
  readonly phrases: readonly Phrase[];
}

/** What employees have said, and how many have. */
export function PhraseTable({ headers, title, phrases }: PhraseTableProps) {
  const { formatMessage } = useIntl();
  // Headers are read by their place, text first and count second. A third one would be ignored.
  const [text = '', count = ''] = headers.map((id) => formatMessage({ id }));
  return (
    <Table
      className={styles.table}
      aria-label={title}
      headers={[text, { key: 'count', content: count, numeric: true }]}
    >
      {phrases.map((phrase) => (
        <TableRow key={phrase.text}>
          <td>
            <strong>{phrase.text}</strong>
          </td>
          <td className="numeric">{phrase.count}</td>
        </TableRow>
      ))}
    </Table>
  );
}
