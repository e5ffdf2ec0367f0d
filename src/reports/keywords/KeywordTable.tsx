/*
 * Draws a row for each group, with its name and, as a link, its number of phrases. The caller
 * decides through `genPath` where a link leads, and passes groups that are already searched and
 * cut to one page. Names come from `nameGroup`, which gives the group without common words a
 * translated title.
 */
import { Link } from '#/core/routes/Link';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { Table } from '#/ui/kit/Table';
import { TableRow } from '#/ui/kit/TableRow';
import styles from './KeywordTable.module.css';
import { nameGroup } from './nameGroup';
import { NO_COMMON_KEYWORDS, type KeywordGroup } from './records';

interface KeywordTableProps {
  readonly headers: readonly MessageId[];
  readonly groups: readonly KeywordGroup[];
  /** Where the phrases of a group are shown. */
  readonly genPath: (group: KeywordGroup) => string;
}

/** Words that phrases have in common, and in how many. */
export function KeywordTable({ headers, groups, genPath }: KeywordTableProps) {
  const intl = useIntl();
  const { formatMessage } = intl;
  // The first header stands above the names and the second above the numbers. With fewer than two,
  // the missing one is empty.
  const [title = '', count = ''] = headers.map((id) => formatMessage({ id }));
  return (
    <Table
      className={styles.table}
      headers={[title, { key: 'count', content: count, numeric: true }]}
    >
      {groups.map((group) => {
        const { keywords = '', total_count: phrases = 0 } = group;
        // Compared with the raw text, not the translated name, so the hint shows in whatever
        // language is used.
        const isRest = keywords === NO_COMMON_KEYWORDS;
        const name = nameGroup(group, intl);
        return (
          <TableRow key={keywords}>
            <td>
              <strong>{name}</strong>
              {isRest && (
                <div className={styles.note}>
                  {formatMessage({ id: 'console.reports.without_keywords_hint' })}
                </div>
              )}
            </td>
            <td className="numeric">
              <Link to={genPath(group)} aria-label={withLabel(String(phrases), name)}>
                {phrases}
              </Link>
            </td>
          </TableRow>
        );
      })}
    </Table>
  );
}
