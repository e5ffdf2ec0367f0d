import { CirclePacking, type CirclePackingSvgProps } from '@nivo/circle-packing';
import { memo } from 'react';
import type { ChartSettings, DataRow } from '../records';
import { ChartDrawing } from './ChartDrawing';
import { CHART_DEFAULTS, CHART_THEME, ROUND_CHART_MARGIN } from './chartSettings';

type Settings = Omit<Partial<CirclePackingSvgProps<DataRow>>, 'data' | 'onClick' | 'label'>;

export interface BubbleChartProps extends ChartSettings<readonly DataRow[]>, Settings {
  /** The field that names a bubble. */
  readonly indexBy?: string;
  /** The field that gives it its size. */
  readonly label?: string;
}

export const BubbleChart = memo(function BubbleChart({
  title,
  data,
  onClick,
  indexBy = 'id',
  label = 'value',
  ...settings
}: BubbleChartProps) {
  return (
    <ChartDrawing
      title={title}
      onClick={onClick}
      entries={data.map((row) => ({
        label: String(row[indexBy]),
        value: row[label],
        element: { id: String(row[indexBy]), data: row },
      }))}
    >
      {(space) => (
        <CirclePacking<DataRow>
          {...CHART_DEFAULTS}
          theme={CHART_THEME}
          margin={ROUND_CHART_MARGIN}
          padding={6}
          leavesOnly
          colorBy="id"
          {...settings}
          {...space}
          data={{ [indexBy]: '', children: data }}
          id={indexBy}
          value={label}
          onClick={onClick}
        />
      )}
    </ChartDrawing>
  );
});
