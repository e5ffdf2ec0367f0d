import { useCallback, useMemo, useRef, useState, type ComponentType } from 'react';
import type { UnknownRecord } from '#/core/entities/entityRecords';
import { joinNames } from '#/i18n/joinNames';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { ChartEntries } from '#/lumeno/dashboard/ChartEntries';
import { Boundaries } from '#/ui/boundary/Boundaries';
import { SuspenseFallback } from '#/ui/boundary/SuspenseFallback';
import { Button } from '#/ui/kit/Button';
import { lateModule } from '#/ui/kit/lateModule';
import { listChartEntries, type ChartEntry, type ChartTooltip } from './chartSeries';
import { ChartTooltipBox } from './ChartTooltipBox';
import styles from './ReportChart.module.css';
import type { ReportDrawingProps } from './ReportDrawing';

/** The days of a row, "03/01/2021". */
export interface RowDates {
  readonly start: string;
  readonly end: string;
}

export interface CustomTooltipProps {
  readonly row: UnknownRecord;
  readonly entries: readonly ChartEntry[];
}

export interface ReportChartProps extends Omit<
  ReportDrawingProps,
  'drawHovered' | 'hasCursor' | 'onClick'
> {
  /** What the chart shows, for those who can't see it. */
  readonly title: string;
  /** The field that names a row in the tooltip. */
  readonly nameKey: string;
  /** Of the drawing and its legend. */
  readonly height: number | string;
  /** Lists the series below the drawing. */
  readonly hasLegend?: boolean;
  /** What the tooltip says; without it there is none. */
  readonly tooltip?: ChartTooltip;
  /** Draws the tooltip in another way. */
  readonly CustomTooltip?: ComponentType<CustomTooltipProps>;
  /** A click keeps the tooltip of its place open. */
  readonly isDrillDown?: boolean;
  /** Exports what a row stands for; offered in that tooltip, and to people who work by keyboard. */
  readonly onDrillDownClick?: (dates: RowDates) => void;
}

/** Where the tooltip stays open, measured in the chart. */
interface Pinned {
  readonly place: number;
  readonly x: number;
  readonly y: number;
}

const useLateDrawing = lateModule(() => import('./ReportDrawing'));

/**
 * The rows of a report as bars, lines and areas:
 *
 * `<ReportChart title="Interactions" data={rows} nameKey="start_date" bars={bars} xAxis={xAxis} yAxis={yAxis} height={300} tooltip={{}} />`
 */
export function ReportChart({
  title,
  nameKey,
  height,
  hasLegend,
  tooltip,
  CustomTooltip,
  isDrillDown = false,
  onDrillDownClick,
  ...drawing
}: ReportChartProps) {
  const { formatMessage, locale } = useIntl();
  const late = useLateDrawing(true);
  const box = useRef<HTMLDivElement>(null);
  const [pinned, setPinned] = useState<Pinned>();
  const { data, areas, bars, lines } = drawing;
  const series = useMemo(
    () => [...(areas ?? []), ...(bars ?? []), ...(lines ?? [])],
    [areas, bars, lines],
  );
  const pinnedRow = pinned && data[pinned.place];

  const nameRow = useCallback(
    (row: UnknownRecord) => (typeof row[nameKey] === 'string' ? row[nameKey] : ''),
    [nameKey],
  );
  const describe = useCallback(
    (row: UnknownRecord) => {
      const entries = listChartEntries(row, series, tooltip);
      return CustomTooltip ? (
        <CustomTooltip row={row} entries={entries} />
      ) : (
        <ChartTooltipBox title={nameRow(row)} entries={entries} />
      );
    },
    [series, tooltip, CustomTooltip, nameRow],
  );
  const isPinned = pinnedRow !== undefined;
  const drawHovered = useCallback(
    (row: UnknownRecord) => {
      if (isPinned) return null;
      if (!isDrillDown) return <div className={styles.tooltip}>{describe(row)}</div>;
      const date = nameRow(row);
      return (
        date && (
          <div className={styles.tooltip}>
            {formatMessage({ id: 'console.reports.click_for_details' }, { date })}
          </div>
        )
      );
    },
    [isPinned, isDrillDown, describe, nameRow, formatMessage],
  );
  const handleClick = useCallback(
    (
      place: number,
      { clientX, clientY }: { readonly clientX: number; readonly clientY: number },
    ) => {
      const frame = box.current?.getBoundingClientRect();
      if (frame) setPinned({ place, x: clientX - frame.left, y: clientY - frame.top });
    },
    [],
  );
  const exportRow = (row?: UnknownRecord) => {
    setPinned(undefined);
    if (row?.dates) onDrillDownClick?.(row.dates as RowDates);
  };

  const write = new Intl.NumberFormat(locale);
  const exportText = formatMessage({ id: 'console.reports.export' });
  const entries = data.map((row) => {
    const figures = listChartEntries(row, series, tooltip);
    const words = joinNames(figures.map(({ name, value }) => `${name} ${write.format(value)}`));
    return withLabel(nameRow(row), `${words}${onDrillDownClick ? ` – ${exportText}` : ''}`);
  });
  return (
    <div className={styles.frame} style={{ height }}>
      <Boundaries>
        <div ref={box} className={styles.chart} onMouseLeave={() => setPinned(undefined)}>
          <ChartEntries
            title={title}
            entries={entries}
            onClick={onDrillDownClick && ((place) => exportRow(data[place]))}
          >
            {late ? (
              <late.ReportDrawing
                {...drawing}
                hasCursor={!isDrillDown}
                drawHovered={tooltip && drawHovered}
                onClick={isDrillDown ? handleClick : undefined}
              />
            ) : (
              <SuspenseFallback />
            )}
          </ChartEntries>
          {pinned && pinnedRow && (
            <div
              className={styles.pinned}
              style={{ '--x': `${pinned.x}px`, '--y': `${pinned.y}px` } as object}
              onMouseLeave={() => setPinned(undefined)}
            >
              {onDrillDownClick && (
                <Button text tabIndex={-1} onClick={() => exportRow(pinnedRow)}>
                  {exportText}
                </Button>
              )}
              {describe(pinnedRow)}
            </div>
          )}
        </div>
        {hasLegend && (
          <ul className={styles.legend} aria-hidden>
            {series.map(({ dataKey, name, fill, stroke }) => (
              <li key={dataKey} style={{ '--series': fill ?? stroke } as object}>
                {name}
              </li>
            ))}
          </ul>
        )}
      </Boundaries>
    </div>
  );
}
