import { Bar, type BarDatum, type BarSvgProps } from '@nivo/bar';
import { sum } from 'es-toolkit/math';
import { memo } from 'react';
import type { ChartSettings, DataRow } from '../records';
import { ChartDrawing } from './ChartDrawing';
import { AXIS_DEFAULTS, CHART_DEFAULTS, CHART_THEME } from './chartSettings';
import { pickColor } from './pickColor';
import { pickCounts, pickTicks } from './pickTicks';

type Settings = Omit<
  Partial<BarSvgProps<BarDatum>>,
  'data' | 'onClick' | 'indexBy' | 'keys' | 'axisLeft'
>;

export interface BarChartProps extends ChartSettings<readonly DataRow[]>, Settings {
  /** The fields of a row that are drawn, one upon the other. */
  readonly keys?: readonly string[];
  /** What people read in place of a field's name. */
  readonly labels?: Readonly<Record<string, string>>;
  /** The field that names a row. */
  readonly indexBy?: string;
  readonly axisBottomLabel?: string;
  readonly axisLeftLabel?: string;
  /** None: no axis. A record changes the usual one. */
  readonly axisLeft?: BarSvgProps<BarDatum>['axisLeft'] | false;
}

const VALUE_ALONE = ['value'];

export const BarChart = memo(function BarChart({
  title,
  data,
  onClick,
  keys = VALUE_ALONE,
  labels = {},
  indexBy = 'id',
  axisBottomLabel,
  axisLeftLabel,
  axisLeft,
  colors = CHART_DEFAULTS.colors,
  ...settings
}: BarChartProps) {
  const isUpright = settings.layout !== 'horizontal';
  const counts = pickCounts(
    Math.max(0, ...data.map((row) => sum(keys.map((key) => Number(row[key]) || 0)))),
  );
  const hasLeftAxis = axisLeft !== null && axisLeft !== false;
  const describe = (key: string | number, indexValue: string | number) =>
    keys.length > 1 ? `${indexValue}, ${labels[key] ?? key}` : String(indexValue);
  const entries = data.flatMap((row, index) =>
    keys
      .filter((key) => row[key])
      .map((key) => {
        const indexValue = String(row[indexBy]);
        const value = row[key];
        return {
          label: describe(key, indexValue),
          value,
          element: { id: key, value, index, indexValue, data: row },
        };
      }),
  );
  const palette = Array.isArray(colors) ? (colors as readonly string[]) : undefined;
  return (
    <ChartDrawing
      title={title}
      onClick={onClick}
      entries={entries}
      legend={
        palette &&
        keys.length > 1 &&
        keys.map((key) => ({ label: labels[key] ?? key, color: pickColor(palette, keys, key) }))
      }
    >
      {(space) => (
        <Bar
          {...CHART_DEFAULTS}
          theme={CHART_THEME}
          labelSkipWidth={12}
          labelSkipHeight={12}
          margin={{
            top: 32,
            right: 16,
            bottom: axisBottomLabel ? 48 : 32,
            left: axisLeftLabel ? 60 : hasLeftAxis ? 48 : 16,
          }}
          axisBottom={{
            ...AXIS_DEFAULTS,
            tickValues: isUpright
              ? pickTicks(
                  data.map((row) => String(row[indexBy])),
                  space.width,
                )
              : counts,
            legend: axisBottomLabel,
            legendOffset: axisBottomLabel ? 32 : 0,
          }}
          axisLeft={
            hasLeftAxis
              ? {
                  ...AXIS_DEFAULTS,
                  ...(isUpright && { tickValues: counts }),
                  legend: axisLeftLabel,
                  legendOffset: axisLeftLabel ? -40 : 0,
                  ...axisLeft,
                }
              : null
          }
          tooltipLabel={({ id, indexValue }) => describe(id, indexValue)}
          {...(isUpright ? { gridYValues: counts } : { gridXValues: counts })}
          {...settings}
          {...space}
          colors={palette ? ({ id }) => pickColor(palette, keys, String(id)) : colors}
          // The library writes nothing into the rows.
          data={data as readonly BarDatum[]}
          keys={keys}
          indexBy={indexBy}
          onClick={onClick}
        />
      )}
    </ChartDrawing>
  );
});
