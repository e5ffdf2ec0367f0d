import { createChartWidget } from './charts/createChartWidget';
import { StatsWidget } from './StatsWidget';
import { WidgetList } from './WidgetList';

/** The kinds of widgets. Charts load with the first of their kind. */
export const DASHBOARD_WIDGETS = {
  bar: createChartWidget(async () => (await import('./charts/BarChart')).BarChart),
  bubble: createChartWidget(async () => (await import('./charts/BubbleChart')).BubbleChart),
  'geo-map': createChartWidget(async () => (await import('./charts/WorldMap')).WorldMap, 320),
  'heat-map': createChartWidget(async () => (await import('./charts/HeatMapChart')).HeatMapChart),
  line: createChartWidget(async () => (await import('./charts/LineChart')).LineChart),
  list: WidgetList,
  pie: createChartWidget(async () => (await import('./charts/PieChart')).PieChart),
  stats: StatsWidget,
} as const;
