/*
 * Draws one or more series as lines over named places. Points are placed by their `key` where they
 * have one, and a map turns the place back into its name wherever it is written. ChartDrawing
 * hands over the measured space, from which ticks and counts are picked, and gets the entries and,
 * for several series, a legend in the colours of the lines.
 */
import { Line, type LineSvgProps } from '@nivo/line';
import { memo } from 'react';
import { joinNames } from '#/i18n/joinNames';
import type { ChartSettings } from '../records';
import { ChartDrawing } from './ChartDrawing';
import { AXIS_DEFAULTS, CHART_THEME } from './chartSettings';
import { pickColor } from './pickColor';
import { measureCounts, pickCounts, pickTicks } from './pickTicks';

export interface LineChartPoint {
  /** Tells places of the same name apart. */
  readonly key?: number;
  readonly x: string;
  readonly y: number | null;
}

export interface LineChartSeries {
  readonly id: string;
  readonly data: readonly LineChartPoint[];
}

type Settings = Omit<Partial<LineSvgProps<LineChartSeries>>, 'data' | 'onClick'>;

export interface LineChartProps extends ChartSettings<readonly LineChartSeries[]>, Settings {
  readonly axisBottomLabel?: string;
  readonly axisLeftLabel?: string;
  /** The series stand one upon the other. */
  readonly stacked?: boolean;
}

/** The library's own, which it doesn't tell the legend. */
const COLORS = ['#e8c1a0', '#f47560', '#f1e15b', '#e8a838', '#61cdbb', '#97e3d5'];

export const LineChart = memo(function LineChart({
  title,
  data,
  onClick,
  axisBottomLabel,
  axisLeftLabel,
  stacked = false,
  colors = COLORS,
  ...settings
}: LineChartProps) {
  const ids = data.map(({ id }) => id);
  // Places in the order in which they first appear, with their names. Keys 1 and 8 that are both
  // called "Mon" stay two places; without keys they would fall into one. A place that several
  // series share is there once.
  const places = new Map(
    data.flatMap((series) => series.data.map((point) => [getPlace(point), point.x])),
  );
  const series = data.map(({ id, data: points }) => ({
    id,
    data: points.map((point) => ({ ...point, x: getPlace(point) })),
  }));
  // The map has strings as its keys, hence the conversion; an unknown place is written as nothing.
  const nameOf = (place: string | null) => places.get(String(place)) ?? '';
  // The 0 keeps a chart without points from ending at -Infinity. This is the highest single point,
  // not the highest stack, so stacked charts leave their counts to the library.
  const highest = Math.max(0, ...data.flatMap(({ data: points }) => points.map(({ y }) => y ?? 0)));
  // With a label, a highest value of 1200 takes 4 × 8 + 36 = 68 pixels, and the label's offset
  // becomes 20 - 68 = -48. Up to three digits, 60 is enough.
  const left = axisLeftLabel ? Math.max(60, measureCounts(highest) + 36) : 48;
  const palette = Array.isArray(colors) ? (colors as readonly string[]) : undefined;
  // The order of the props below matters: `settings` may change the defaults before it, but not
  // the measured space, the colours and the data after it.
  return (
    <ChartDrawing
      title={title}
      onClick={onClick}
      entries={data.flatMap(({ id, data: points }) =>
        points.map((point) => ({
          label: data.length > 1 ? joinNames([id, point.x]) : point.x,
          value: point.y,
          element: { id, data: point },
        })),
      )}
      legend={
        palette &&
        ids.length > 1 &&
        ids.map((id) => ({ label: id, color: pickColor(palette, ids, id) }))
      }
    >
      {(space) => (
        <Line
          theme={CHART_THEME}
          xScale={{ type: 'point' }}
          yScale={{ type: 'linear', stacked }}
          xFormat={nameOf}
          yFormat={space.valueFormat}
          margin={{
            top: 32,
            right: 16,
            bottom: axisBottomLabel ? 48 : 32,
            left,
          }}
          axisBottom={{
            ...AXIS_DEFAULTS,
            format: nameOf,
            tickValues: pickTicks([...places.keys()], space.width),
            legend: axisBottomLabel,
            legendOffset: axisBottomLabel ? 32 : 0,
          }}
          gridXValues={pickTicks([...places.keys()], space.width)}
          gridYValues={stacked ? undefined : pickCounts(highest, space.height)}
          axisLeft={{
            ...AXIS_DEFAULTS,
            tickValues: stacked ? undefined : pickCounts(highest, space.height),
            legend: axisLeftLabel,
            legendOffset: axisLeftLabel ? 20 - left : 0,
            format: space.valueFormat,
          }}
          pointColor={{ theme: 'background' }}
          pointBorderWidth={2}
          pointBorderColor={{ from: 'seriesColor' }}
          useMesh
          {...settings}
          {...space}
          colors={palette ? ({ id }) => pickColor(palette, ids, id) : colors}
          data={series}
          onClick={onClick && ((point) => onClick(point))}
        />
      )}
    </ChartDrawing>
  );
});

/**
 * A key of 0 counts too: the name stands in only where there is no key.
 */
const getPlace = ({ key, x }: LineChartPoint) => String(key ?? x);
