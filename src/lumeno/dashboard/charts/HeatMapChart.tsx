/*
 * Draws records as a grid with a line for each row and a column for each key. The rows are brought
 * into the library's shape once, and both the drawing and the entries of ChartDrawing are made
 * from that.
 */
import { HeatMap, type HeatMapSvgProps } from '@nivo/heatmap';
import { memo } from 'react';
import { joinNames } from '#/i18n/joinNames';
import type { ChartSettings, DataRow } from '../records';
import { ChartDrawing } from './ChartDrawing';
import { CHART_THEME } from './chartSettings';

interface Cell {
  readonly x: string;
  readonly y: number | null;
}

type Settings = Omit<Partial<HeatMapSvgProps<Cell, object>>, 'data' | 'onClick'>;

export interface HeatMapChartProps extends ChartSettings<readonly DataRow[]>, Settings {
  /** The field that names a row. */
  readonly indexBy?: string;
  /** The fields that are its columns; without them, all others. */
  readonly keys?: readonly string[];
}

export const HeatMapChart = memo(function HeatMapChart({
  title,
  data,
  onClick,
  indexBy = 'id',
  keys = [...new Set(data.flatMap(Object.keys))].filter((key) => key !== indexBy),
  ...settings
}: HeatMapChartProps) {
  const rows = data.map((row) => ({
    id: String(row[indexBy]),
    data: keys.map((key) => {
      // Text such as "7%" and missing fields become null, so that the cell keeps its place in the
      // row; its entry reads as a dash.
      const value = row[key];
      return { x: key, y: typeof value === 'number' ? value : null };
    }),
  }));
  // The id of an entry is row, dot, column, as the library names its cells: on a touch screen,
  // ChartDrawing finds the touched entry by it.
  return (
    <ChartDrawing
      title={title}
      onClick={onClick}
      entries={rows.flatMap(({ id, data: cells }) =>
        cells.map((cell) => ({
          label: joinNames([id, cell.x]),
          value: cell.y,
          element: { id: `${id}.${cell.x}`, data: cell },
        })),
      )}
    >
      {(space) => (
        <HeatMap
          theme={CHART_THEME}
          margin={{ top: 48, right: 16, bottom: 16, left: 72 }}
          {...settings}
          {...space}
          data={rows}
        />
      )}
    </ChartDrawing>
  );
});
