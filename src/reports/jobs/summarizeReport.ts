import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { PeriodStat, ReportPeriod, ReportQuery, ReportSummary } from '../records';
import { PERIOD_SIDES, periodLabel } from './periodLabel';

/** The figure of the last two periods. */
export function summarizeReport(
  rows: readonly UnknownRecord[],
  freq: ReportQuery['freq'],
  metric = '',
): ReportSummary<PeriodStat> {
  const [last, current] = rows.slice(-2);
  const count = (row?: UnknownRecord) => row?.[metric] as number | undefined;
  return {
    lastWeek: { label: periodLabel(PERIOD_SIDES.LAST, freq), count: count(last) },
    thisWeek: { label: periodLabel(PERIOD_SIDES.THIS, freq), count: count(current) },
  };
}

/** The first record of a list in its first and in its last period. */
export function summarizePeriods(
  periods: readonly ReportPeriod[],
): ReportSummary<UnknownRecord | null> {
  const first = (period?: ReportPeriod) => period?.Values?.[0] ?? null;
  return { lastWeek: first(periods[0]), percent: null, thisWeek: first(periods.at(-1)) };
}
