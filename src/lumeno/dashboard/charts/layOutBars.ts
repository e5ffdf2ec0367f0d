import type { BarDatum, BarSvgProps } from '@nivo/bar';
import { BarNames } from './BarNames';
import { AXIS_DEFAULTS } from './chartSettings';
import { measureCounts, pickCounts, pickTicks } from './pickTicks';

interface BarSpace {
  readonly width: number;
  readonly isUpright: boolean;
  /** What the rows are called. */
  readonly names: readonly string[];
  /** The largest row. */
  readonly highest: number;
  readonly valueFormat: (value: unknown) => string;
  readonly axisBottomLabel?: string;
  readonly axisLeftLabel?: string;
  /** None: no axis. A record changes the usual one. */
  readonly axisLeft?: BarSvgProps<BarDatum>['axisLeft'] | false;
}

/** What a letter of an axis and a digit of a bar take, in pixels. */
const LETTER = 7;

/** The room around the bars, and what is written there. */
export function layOutBars({
  width,
  isUpright,
  names,
  highest,
  valueFormat,
  axisBottomLabel,
  axisLeftLabel,
  axisLeft,
}: BarSpace) {
  const hasLeftAxis = axisLeft !== null && axisLeft !== false;
  const digits = measureCounts(highest);
  const longest = isUpright ? digits : Math.max(0, ...names.map(({ length }) => length)) * LETTER;
  const needed = hasLeftAxis ? longest + (axisLeftLabel ? 36 : 12) : 0;
  const left = Math.max(axisLeftLabel ? 60 : hasLeftAxis ? 48 : 16, Math.min(needed, width / 3));
  // Below the bars, long numbers stand side by side.
  const counts = pickCounts(highest, isUpright ? width : width * Math.min(1, 32 / digits));
  return {
    margin: { top: 32, right: 16, bottom: axisBottomLabel ? 48 : 32, left },
    axisBottom: {
      ...AXIS_DEFAULTS,
      ...(isUpright
        ? { tickValues: pickTicks(names, width) }
        : { tickValues: counts, format: valueFormat }),
      legend: axisBottomLabel,
      legendOffset: axisBottomLabel ? 32 : 0,
    },
    axisLeft: hasLeftAxis
      ? {
          ...AXIS_DEFAULTS,
          ...(isUpright && { tickValues: counts, format: valueFormat }),
          legend: axisLeftLabel,
          legendOffset: axisLeftLabel ? 20 - left : 0,
          ...axisLeft,
        }
      : null,
    [isUpright ? 'gridYValues' : 'gridXValues']: counts,
    // A number that is wider than its bar runs into the next one.
    labelSkipWidth: isUpright ? Math.max(12, String(highest).length * LETTER) : 12,
    labelSkipHeight: 12,
    ...(!hasLeftAxis && !isUpright && layOutNamedBars(highest, width)),
  };
}

/** Without an axis at their start, each bar has its name above it, and its number behind it. */
function layOutNamedBars(highest: number, width: number) {
  const ahead = 1 + ((String(highest).length + 1) * LETTER) / width;
  return {
    layers: ['axes', 'bars', BarNames],
    padding: 0.5,
    labelPosition: 'end',
    labelOffset: 4,
    labelSkipWidth: 1,
    valueScale: { type: 'linear', max: highest ? highest * ahead : 'auto' },
  } satisfies Partial<BarSvgProps<BarDatum>>;
}
