import type { MessageId } from '#/i18n/messageIds';
import type { ViewIntl } from '#/i18n/useIntl';
import type { DashboardState } from '../dashboardState';
import type { CounterTile } from '../records';

/** What people read on a tile. */
const TILE_TEXTS: Readonly<Record<string, MessageId>> = {
  total_interactions: 'console.interactions.total_interactions',
  unique_users: 'console.interactions.unique_users',
  mobile_interactions: 'console.interactions.mobile_interactions',
  total_deflections: 'console.interactions.total_deflections',
  deflection_rate: 'console.interactions.deflection_rate',
  transferred_to_agent: 'console.interactions.transferred_to_agent',
  dollars_saved: 'console.interactions.dollars_saved',
  deflection_by_kb: 'console.interactions.deflection_by_kb',
  kb_deflections: 'console.interactions.kb_deflections',
  possibly_abandoned: 'console.interactions.possibly_abandoned',
  possible_abandoned_rate: 'console.interactions.possibly_abandoned_rate',
};

/** The counters in three groups. Until they have come once, nobody knows them. */
export function createTiles(
  { abandonment, deflections, interactions }: DashboardState,
  callCost: number | null,
  { formatMessage }: ViewIntl,
) {
  const isKnown = interactions.kbDeflections !== undefined;
  const draw = (tile: Omit<CounterTile, 'label'>): CounterTile => {
    const id = TILE_TEXTS[tile.widget];
    return { ...tile, label: id ? formatMessage({ id }) : '', value: isKnown ? tile.value : '-' };
  };
  const { value: deflected } = deflections.totalDeflections;
  const sub =
    callCost !== null &&
    formatMessage({ id: 'console.interactions.cost_each' }, { cost: callCost.toFixed(2) });
  return {
    interactions: [
      draw(interactions.totalInteractions),
      draw(interactions.uniqueUsers),
      draw({
        ...interactions.onMobile,
        sub: formatMessage({ id: 'console.interactions.by_agent' }),
      }),
    ],
    deflections: [
      draw(deflections.totalDeflections),
      draw(deflections.deflectionPercent),
      draw(deflections.transferredToAgent),
      draw({
        widget: 'dollars_saved',
        value: deflected === '-' ? '-' : `$${writeAmount((callCost ?? 0) * Number(deflected))}`,
        sub: sub || '-',
      }),
      draw({ widget: 'deflection_by_kb', value: interactions.deflectionByKbs || '-' }),
      draw({ widget: 'kb_deflections', value: interactions.kbDeflections ?? '-' }),
    ],
    abandonment: [
      draw(abandonment.totalPossibleAbandoned),
      draw(abandonment.totalPossibleAbandonedRate),
    ],
  };
}

/** Dollars are written as in English: "1,234.50". */
function writeAmount(amount: number): string {
  const digits = { minimumFractionDigits: 2, maximumFractionDigits: 2 };
  return new Intl.NumberFormat('en-US', digits).format(amount);
}
