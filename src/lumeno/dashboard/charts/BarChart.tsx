import { Bar, type BarDatum, type BarSvgProps } from '@nivo/bar';
import { sum } from 'es-toolkit/math';
import { memo } from 'react';
import { joinNames } from '#/i18n/joinNames';
import type { ChartSettings, DataRow } from '../records';
import { ChartDrawing } from './ChartDrawing';
import { CHART_DEFAULTS, CHART_THEME } from './chartSettings';
import { layOutBars } from './layOutBars';
import { pickColor } from './pickColor';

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
  const names = data.map((row) => String(row[indexBy]));
  const highest = Math.max(0, ...data.map((row) => sum(keys.map((key) => Number(row[key]) || 0))));
  const describe = (key: string | number, indexValue: string | number) =>
    keys.length > 1 ? joinNames([`${indexValue}`, labels[key] ?? `${key}`]) : `${indexValue}`;
  const entries = data.flatMap((row, index) =>
    keys
      .filter((key) => row[key])
      .map((key) => {
        const indexValue = names[index] ?? '';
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
          {...layOutBars({
            width: space.width,
            isUpright: settings.layout !== 'horizontal',
            names,
            highest,
            valueFormat: space.valueFormat,
            axisBottomLabel,
            axisLeftLabel,
            axisLeft,
          })}
          tooltipLabel={({ id, indexValue }) => describe(id, indexValue)}
          {...settings}
          {...space}
          colors={palette ? ({ id }) => pickColor(palette, keys, String(id)) : colors}
          // The library writes nothing into the rows.
          data={data as readonly BarDatum[]}
          keys={keys}
          indexBy={indexBy}
        />
      )}
    </ChartDrawing>
  );
});
