import type { ComponentType } from 'react';
import { lateModule } from '#/ui/kit/lateModule';
import { getWidgetDataState } from '../getWidgetDataState';
import type { DataRow, WidgetSettings } from '../records';
import { WidgetFrame } from '../WidgetFrame';

/** Makes a widget of a chart, whose code loads while its figures are on their way. */
export function createChartWidget<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  fixedHeight?: number,
) {
  const useChart = lateModule(async () => ({ Chart: await load() }));

  return function ChartWidget({ data, height, ...settings }: WidgetSettings) {
    const { isLoading } = getWidgetDataState(data);
    const isEmpty = hasNothingToDraw(data);
    const late = useChart(!isEmpty);
    // What a record holds for its chart, only the chart knows; the frame hands the rest on to it.
    const own = { title: settings.title, data } as unknown as Props;
    return (
      <WidgetFrame
        {...settings}
        height={fixedHeight ?? height}
        isLoading={isLoading || (!isEmpty && !late)}
        isEmpty={isEmpty}
      >
        {late && <late.Chart {...own} />}
      </WidgetFrame>
    );
  };
}

/** No rows, or only lines without a single point. */
function hasNothingToDraw(data: WidgetSettings['data']): boolean {
  return (
    Array.isArray(data) &&
    data.every((row: DataRow | null) => Array.isArray(row?.['data']) && row['data'].length === 0)
  );
}
