import type { MessageId } from '#/i18n/messageIds';
import type { ViewIntl } from '#/i18n/useIntl';
import type { Figure } from '#/lumeno/admin/page/FigureTiles';
import type { PeriodStat } from '../records';

interface StatOptions {
  /** The topic is the figure, and how often it came up stands below. */
  readonly withTopic?: boolean;
  /** Shows an amount of money. */
  readonly isMoney?: boolean;
}

/** The tile of one period: "Last Week: 214". */
export function periodStatCell(
  { label, count, topicName }: PeriodStat,
  { formatMessage }: ViewIntl,
  { withTopic = false, isMoney = false }: StatOptions = {},
): Figure {
  const period = label ? formatMessage({ id: label }) : '';
  if (!withTopic) return { label: period, value: `${isMoney ? '$' : ''}${count || 0}` };
  const id: MessageId = 'console.reports.triggered_times';
  return {
    label: period,
    value: topicName ?? formatMessage({ id: 'console.reports.no_topics' }),
    note: count ? formatMessage({ id }, { count }) : undefined,
  };
}
