import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { ReportPeriod } from '../records';

/** How often one topic came up. */
export interface TopicRow extends UnknownRecord {
  readonly intent_name: string;
  readonly type: string;
  /** In the whole time. */
  readonly total: number;
  /** In the current period, and in the one before. */
  readonly current: number;
  readonly prev: number;
}

/** The topics of a whole time, in their order, with how often each came up in its last two periods. */
export function mergeTopicCounts(
  [overall]: readonly ReportPeriod[],
  [previous, current]: readonly ReportPeriod[],
): readonly TopicRow[] {
  const count = (period: ReportPeriod | undefined, name: unknown) =>
    Number(period?.Values?.find((topic) => (topic['Topic Name'] ?? '') === name)?.Count ?? 0);
  return (overall?.Values ?? []).map((topic) => {
    const { 'Topic Name': name = '', Count: total = 0, Type: type = '' } = topic;
    return {
      current: count(current, name),
      intent_name: String(name),
      prev: count(previous, name),
      total: Number(total),
      type: String(type),
    };
  });
}
