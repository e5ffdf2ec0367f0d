/*
 * Draws rows as packed circles, sized by one field and named by another. The rows are ranked by
 * size first, and the colours of both the bubbles and the legend follow that rank. ChartDrawing
 * calls back with the measured space, and the circles are laid out in it.
 */
import { CirclePacking, type CirclePackingSvgProps } from '@nivo/circle-packing';
import { memo } from 'react';
import type { ChartSettings, DataRow } from '../records';
import { ChartDrawing } from './ChartDrawing';
import { CHART_DEFAULTS, CHART_THEME, MORE_COLORS, ROUND_CHART_MARGIN } from './chartSettings';

/**
 * `label` is left out because it means something else here: the field that holds the size, not
 * what is written on a circle.
 */
type Settings = Omit<Partial<CirclePackingSvgProps<DataRow>>, 'data' | 'onClick' | 'label'>;

export interface BubbleChartProps extends ChartSettings<readonly DataRow[]>, Settings {
  /** The field that names a bubble. */
  readonly indexBy?: string;
  /** The field that gives it its size. */
  readonly label?: string;
}

/** How many of the largest the legend names, with their numbers. */
const NAMED = 10;

export const BubbleChart = memo(function BubbleChart({
  title,
  data,
  onClick,
  indexBy = 'id',
  label = 'value',
  colors = data.length > CHART_DEFAULTS.colors.length ? MORE_COLORS : CHART_DEFAULTS.colors,
  ...settings
}: BubbleChartProps) {
  // Sorting a copy leaves the caller's rows, and the entries made from them, in their own order.
  const ranked = data.toSorted((a, b) => Number(b[label]) - Number(a[label]));
  const ids = ranked.map((row) => String(row[indexBy]));
  // Other than a list, colours go to the library as they are, and there is no legend. With 14 rows
  // on the 12 of MORE_COLORS, ranks 0 to 10 have their own colour, and 11 to 13 share the last.
  const palette = Array.isArray(colors) ? (colors as readonly string[]) : undefined;
  /** The small ones share the last colour. */
  const colorOf = (id: string) => palette?.[Math.min(ids.indexOf(id), palette.length - 1)] ?? '';
  return (
    <ChartDrawing
      title={title}
      onClick={onClick}
      entries={data.map((row) => ({
        label: String(row[indexBy]),
        value: row[label],
        element: { id: String(row[indexBy]), data: row },
      }))}
      legend={
        palette &&
        ranked.slice(0, NAMED).map((row) => {
          const id = String(row[indexBy]);
          return { label: id, value: row[label], color: colorOf(id) };
        })
      }
    >
      {(space) => (
        <CirclePacking<DataRow>
          {...CHART_DEFAULTS}
          theme={CHART_THEME}
          margin={ROUND_CHART_MARGIN}
          padding={6}
          leavesOnly
          {...settings}
          {...space}
          data={{ [indexBy]: '', children: data }}
          id={indexBy}
          value={label}
          colorBy="id"
          colors={palette ? ({ id: name }) => colorOf(name) : colors}
        />
      )}
    </ChartDrawing>
  );
});
