import type { BarCustomLayerProps, BarDatum } from '@nivo/bar';
import { uniqBy } from 'es-toolkit/array';
import { shorten } from '#/core/utilities/shorten';
import { CHART_THEME } from './chartSettings';

/** What a letter takes, in pixels. */
const LETTER = 6;

/** What lying bars are called where no axis says it: above each, since most names are longer than their bar. */
export function BarNames({ bars, innerWidth }: BarCustomLayerProps<BarDatum>) {
  return uniqBy(bars, ({ data }) => data.index).map(({ key, y, data }) => (
    <text key={key} y={y - 4} style={CHART_THEME.text} pointerEvents="none">
      {shorten(String(data.indexValue), Math.floor(innerWidth / LETTER))}
    </text>
  ));
}
