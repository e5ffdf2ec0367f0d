import { useMemo } from 'react';
import type { MessageId } from '#/i18n/messageIds';
import { useIntl } from '#/i18n/useIntl';
import type { ReportDefinition } from '../../reportRecords';
import type { ChartTooltip } from '../chart/chartSeries';

/** The series of a report that are shown, in the person's language. */
export function useChartSeries(definition: ReportDefinition, shown: ReadonlySet<string>) {
  const { formatMessage } = useIntl();
  return useMemo(() => {
    const { areas = [], bars = [], lines = [], tooltip } = definition;
    const translate = <Series extends { readonly dataKey: string; readonly name: MessageId }>(
      series: readonly Series[],
    ) => series.map((entry) => ({ ...entry, name: formatMessage({ id: entry.name }) }));
    const choose = <Series extends { readonly dataKey: string; readonly name: MessageId }>(
      series: readonly Series[],
    ) => translate(series.filter(({ dataKey }) => shown.has(dataKey)));
    return {
      areas: choose(areas),
      bars: choose(bars),
      lines: choose(lines),
      tooltip: { ...tooltip, payload: translate(tooltip?.payload ?? []) } satisfies ChartTooltip,
    };
  }, [definition, shown, formatMessage]);
}
