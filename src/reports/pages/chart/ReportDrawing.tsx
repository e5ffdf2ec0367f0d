import { memo, type ReactNode } from 'react';
import {
  Area,
  Bar,
  CartesianGrid,
  ComposedChart,
  Line,
  Tooltip,
  XAxis,
  YAxis,
  type MouseHandlerDataParam,
  type XAxisProps,
  type YAxisProps,
} from 'recharts';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import type { ReportAxis } from '../../reportRecords';
import type { ChartSeries } from './chartSeries';
import { findAxisWidth } from './findAxisWidth';

export interface ReportDrawingProps {
  readonly data: readonly UnknownRecord[];
  readonly areas?: readonly ChartSeries[];
  readonly bars?: readonly ChartSeries[];
  readonly lines?: readonly ChartSeries[];
  readonly xAxis?: readonly ReportAxis[];
  readonly yAxis?: readonly ReportAxis[];
  /** "vertical": the bars run across. */
  readonly layout?: 'horizontal' | 'vertical';
  /** The dashes of the lines behind: "4 4". */
  readonly gridDashes?: string;
  /** How many labels of the x axis are left out after each that is written. */
  readonly interval?: number;
  /** What shows beside the pointer for a row. */
  readonly drawHovered?: (row: UnknownRecord) => ReactNode;
  /** Marks the place that the pointer is at. */
  readonly hasCursor?: boolean;
  /** Gets the place of the row. */
  readonly onClick?: (
    place: number,
    event: { readonly clientX: number; readonly clientY: number },
  ) => void;
  readonly onBarClick?: (dataKey: string) => void;
}

const NO_EVENTS: readonly never[] = [];
const MARGIN = { top: 20, right: 0, bottom: 20, left: 0 };

/** The drawing of a `ReportChart`; its library comes with it. */
export const ReportDrawing = memo(function ReportDrawing({
  data,
  areas = [],
  bars = [],
  lines = [],
  xAxis = [],
  yAxis = [],
  layout = 'horizontal',
  gridDashes,
  interval,
  drawHovered,
  hasCursor,
  onClick,
  onBarClick,
}: ReportDrawingProps) {
  const handleClick = (
    { activeIndex }: MouseHandlerDataParam,
    event: { readonly clientX: number; readonly clientY: number },
  ) => {
    if (activeIndex !== undefined && activeIndex !== null) onClick?.(Number(activeIndex), event);
  };
  const series = [...areas, ...bars, ...lines];
  const listFields = (axis?: string) =>
    series.filter(({ yAxisId }) => yAxisId === axis).map(({ dataKey }) => dataKey);
  return (
    <ComposedChart
      responsive
      // Beside it stands a list of the same for people who work by keyboard.
      accessibilityLayer={false}
      style={{ width: '100%', height: '100%' }}
      data={data as UnknownRecord[]}
      layout={layout}
      margin={MARGIN}
      // A quick press would otherwise be taken for one on the place where the pointer was before, or for none.
      throttledEvents={NO_EVENTS}
      onClick={onClick && handleClick}
    >
      <CartesianGrid strokeDasharray={gridDashes} stroke="var(--colour-line)" />
      {drawHovered && (
        <Tooltip
          isAnimationActive={false}
          cursor={hasCursor && { stroke: 'var(--colour-edge)' }}
          content={({ active, payload }) => {
            const row = payload[0]?.payload as UnknownRecord | undefined;
            return active && row ? drawHovered(row) : null;
          }}
        />
      )}
      {xAxis.map(({ dataKey, ...axis }, index) => (
        <XAxis
          key={index}
          interval={interval}
          allowDecimals={false}
          // By place, since names repeat, and weeks have theirs only once a month.
          tickFormatter={dataKey ? (place: number) => writeName(data[place]?.[dataKey]) : undefined}
          {...(axis as XAxisProps)}
        />
      ))}
      {yAxis.map(({ domain, ...axis }, index) => (
        <YAxis
          key={axis.yAxisId ?? index}
          // The library's own measuring forgets an axis that had no figures for a while.
          width={findAxisWidth(data, listFields(axis.yAxisId), domain)}
          // Nobody has asked three quarters of a question.
          allowDecimals={domain !== undefined}
          // It keeps its room, but without numbers it is only a stray line.
          axisLine={listFields(axis.yAxisId).length > 0}
          {...(axis as YAxisProps)}
          domain={domain && [...domain]}
        />
      ))}
      {areas.map((series) => (
        <Area key={series.dataKey} type="monotone" {...series} isAnimationActive="auto" />
      ))}
      {bars.map((series) => (
        <Bar
          key={series.dataKey}
          {...series}
          isAnimationActive="auto"
          onClick={onBarClick && (() => onBarClick(series.dataKey))}
        />
      ))}
      {lines.map((series) => (
        <Line key={series.dataKey} {...series} strokeWidth={2} isAnimationActive="auto" />
      ))}
    </ComposedChart>
  );
});

const writeName = (name: unknown) => (typeof name === 'string' ? name : '');
