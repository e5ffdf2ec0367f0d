/*
 * Draws slices as a ring, named either beside the slices or in a legend. Names beside them are the
 * default and get wider margins; without them the legend takes over, as long as the colours
 * suffice. Slices and legend take their colours from the same list of ids through pickColor, so
 * they agree.
 */
import { Pie, type PieSvgProps } from '@nivo/pie';
import { memo } from 'react';
import type { ChartSettings } from '../records';
import { ChartDrawing } from './ChartDrawing';
import {
  CHART_DEFAULTS,
  CHART_THEME,
  DARKER_LABEL_COLOR,
  MORE_COLORS,
  ROUND_CHART_MARGIN,
} from './chartSettings';
import { pickColor } from './pickColor';

export interface PieSlice {
  readonly id: string | number;
  readonly value: number;
  readonly label?: string;
}

type Settings = Omit<Partial<PieSvgProps<PieSlice>>, 'data' | 'onClick'>;

export interface PieChartProps extends ChartSettings<readonly PieSlice[]>, Settings {
  /** Names beside the slices. */
  readonly enableRadialLabels?: boolean;
}

/** Names beside the slices need room. */
const LABELLED_MARGIN = { ...ROUND_CHART_MARGIN, left: 88, right: 88 };

export const PieChart = memo(function PieChart({
  title,
  data,
  onClick,
  enableRadialLabels = true,
  colors = data.length > CHART_DEFAULTS.colors.length ? MORE_COLORS : CHART_DEFAULTS.colors,
  ...settings
}: PieChartProps) {
  // An id may be a number, but pickColor searches among strings: 7 has to be "7" in the list as
  // well as in the search, or it isn't found.
  const ids = data.map(({ id }) => String(id));
  // Thirteen slices on the twelve colours of MORE_COLORS: the last has index 12, and 12 % 12 is 0,
  // the first colour again. Then no legend is shown.
  const palette = Array.isArray(colors) ? (colors as readonly string[]) : undefined;
  // Without a palette, pickColor gets an empty list and returns ''; `isTelling` keeps such a
  // legend from being shown.
  const legend = data.map(({ id, label = String(id) }) => ({
    label,
    color: pickColor(palette ?? [], ids, String(id)),
  }));
  // A colour that stands for two slices tells nothing.
  const isTelling = !enableRadialLabels && palette && data.length <= palette.length;
  // The elements keep the id as it came, number or string, since ChartDrawing compares ids with
  // === when it looks for a touched slice.
  return (
    <ChartDrawing
      title={title}
      onClick={onClick}
      entries={data.map((slice) => ({
        label: slice.label ?? String(slice.id),
        value: slice.value,
        element: { ...slice, data: slice },
      }))}
      legend={isTelling && legend}
    >
      {(space) => (
        <Pie
          {...CHART_DEFAULTS}
          theme={CHART_THEME}
          margin={enableRadialLabels ? LABELLED_MARGIN : ROUND_CHART_MARGIN}
          innerRadius={0.3}
          padAngle={2}
          enableArcLinkLabels={enableRadialLabels}
          arcLinkLabel="label"
          arcLinkLabelsTextColor={DARKER_LABEL_COLOR}
          arcLinkLabelsColor={DARKER_LABEL_COLOR}
          arcLinkLabelsDiagonalLength={16}
          arcLinkLabelsStraightLength={16}
          arcLinkLabelsSkipAngle={10}
          arcLabelsTextColor={DARKER_LABEL_COLOR}
          arcLabelsSkipAngle={10}
          {...settings}
          {...space}
          colors={palette ? ({ id }) => pickColor(palette, ids, String(id)) : colors}
          data={data}
        />
      )}
    </ChartDrawing>
  );
});
