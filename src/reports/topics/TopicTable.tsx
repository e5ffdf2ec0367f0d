/*
 * Draws one page of topics with their total, the counts of two periods and the change between
 * them. It loads and sorts nothing: rows appear in the order given, and the filters passed along
 * only choose the headings. They must be the ones the rows were counted for, or the headings would
 * name the wrong periods.
 */
import { useIntl, type ViewIntl } from '#/i18n/useIntl';
import { Icon } from '#/ui/kit/Icon';
import { Table } from '#/ui/kit/Table';
import { TableRow } from '#/ui/kit/TableRow';
import { PERIOD_SIDES, periodLabel, type PeriodSide } from '../jobs/periodLabel';
import type { TopicFilters } from './buildTopIntentsQuery';
import type { ComparedTopic } from './topicCommands';
import styles from './TopicTable.module.css';

interface TopicTableProps {
  readonly topics: readonly ComparedTopic[];
  /** What they were counted for. */
  readonly filters: TopicFilters;
}

/** The topics that come up most, and whether they do so more often than before. */
export function TopicTable({ topics, filters: { freq, timePeriod } }: TopicTableProps) {
  const intl = useIntl();
  const { formatMessage } = intl;
  // A heading for a column of numbers; its cells carry the class "numeric" to match.
  const count = (key: string, content: string) => ({ key, content, numeric: true });
  const compared = (side: PeriodSide) => {
    // A comparison without a label of its own leaves the period in the heading empty.
    const id = periodLabel(side, freq);
    const period = id ? formatMessage({ id }) : '';
    return count(side, formatMessage({ id: 'console.reports.triggered' }, { period }));
  };
  // Every period other than 60 days gets the 30-day heading.
  const whole =
    timePeriod === 'LAST_60_DAYS'
      ? 'console.reports.triggered_60d'
      : 'console.reports.triggered_30d';
  // Rows are keyed by the topic's name, so a name may appear only once in `topics`.
  return (
    <Table
      aria-label={formatMessage({ id: 'console.reports.top_topics' })}
      headers={[
        formatMessage({ id: 'console.reports.topic_name' }),
        formatMessage({ id: 'console.reports.type' }),
        count('total', formatMessage({ id: whole })),
        compared(PERIOD_SIDES.LAST),
        compared(PERIOD_SIDES.THIS),
        count('change', formatMessage({ id: 'console.reports.fluctuation' })),
      ]}
    >
      {topics.map(({ intent_name: name, type, total, prev, current, percent }) => (
        <TableRow key={name}>
          <td className={styles.name}>{name}</td>
          <td className={styles.type}>{nameType(type, intl)}</td>
          <td className="numeric">{formatCount(total, intl)}</td>
          <td className={`numeric ${styles.compared}`}>{formatCount(prev, intl)}</td>
          <td className={`numeric ${styles.compared}`}>{formatCount(current, intl)}</td>
          <td className={`numeric ${styles.compared}`}>{formatFluctuation(percent, intl)}</td>
        </TableRow>
      ))}
    </Table>
  );
}

/**
 * A type other than these two is shown as it came, untranslated.
 */
function nameType(type: string, { formatMessage }: ViewIntl): string {
  if (type === 'Non Chit Chat') return formatMessage({ id: 'console.reports.regular' });
  return type === 'Chit Chat' ? formatMessage({ id: 'console.reports.chit_chat' }) : type;
}

/**
 * Zero becomes a dash, as for a topic that came up in just one of the two periods.
 */
function formatCount(count: number, { formatMessage }: ViewIntl): string {
  return count === 0 ? '–' : formatMessage({ id: 'console.reports.times' }, { count });
}

function formatFluctuation(percent: number, { formatMessage }: ViewIntl) {
  // No percentage to show: a topic with no earlier count, such as 5 after 0 in the test, arrives
  // here with 0.
  if (percent === 0) return '–';
  // `percent` is the current count in percent of the earlier one, so 100 means no change. 6 after
  // 4 is 150 and gives 50. 1 after 3 gives -66.67, which rounds up to -66.
  const change = Math.ceil(percent - 100);
  const isMore = change >= 0;
  // The sign is dropped because the triangle and its title already tell the direction.
  const size = Math.abs(change);
  return (
    <span className={isMore ? styles.more : styles.less}>
      <Icon
        name={isMore ? 'triangle up' : 'triangle down'}
        title={formatMessage({ id: isMore ? 'console.reports.more' : 'console.reports.fewer' })}
      />{' '}
      {size}%
    </span>
  );
}
