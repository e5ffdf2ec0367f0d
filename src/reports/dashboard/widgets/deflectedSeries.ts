import type { ViewIntl } from '#/i18n/useIntl';
import type { DashboardState } from '../dashboardState';
import { labelPeriods } from '../periodLabels';

type Deflected = Pick<DashboardState['deflectedNoDeflectedData'], 'frequency' | 'results'>;

/** How many interactions of each period needed nobody of the service desk: a line for yes, no and unknown. */
export function toDeflectedSeries({ frequency, results }: Deflected, { formatMessage }: ViewIntl) {
  if (!results) return [];
  const periods = results[0]?.content ? results : [];
  const days = periods.map(({ end_date: day }) => day);
  const names = labelPeriods(days, frequency).map((name) =>
    frequency === 'weekly' ? name : name.toUpperCase(),
  );
  const draw = (field: 'deflected' | 'not_deflected' | 'empty') =>
    periods.map(({ content }, index) => ({ x: names[index] ?? '', y: content?.[field] ?? null }));
  return [
    { id: formatMessage({ id: 'console.interactions.deflected' }), data: draw('deflected') },
    { id: formatMessage({ id: 'console.dashboard.not_deflected' }), data: draw('not_deflected') },
    { id: formatMessage({ id: 'console.filter.empty' }), data: draw('empty') },
  ];
}

/** What stands below the axis of the periods. */
export function periodAxisLabel(
  { frequency }: Pick<Deflected, 'frequency'>,
  { formatMessage }: ViewIntl,
): string {
  if (!frequency) return '';
  const isWeekly = frequency === 'weekly';
  return formatMessage({
    id: isWeekly ? 'console.dashboard.week_ending' : 'console.dashboard.month',
  });
}
