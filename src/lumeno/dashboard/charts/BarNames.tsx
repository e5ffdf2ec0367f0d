import type { BarCustomLayerProps, BarDatum } from '@nivo/bar';
import { uniqBy } from 'es-toolkit/array';
import { shorten } from '#/core/utilities/shorten';
import styles from './ChartDrawing.module.css';

/** What a letter takes, in pixels. */
const LETTER = 6;

/** What lying bars are called where no axis says it: above each, since most names are longer than their bar. */
export function BarNames({ bars, innerWidth }: BarCustomLayerProps<BarDatum>) {
  return uniqBy(bars, ({ data }) => data.index).map(({ key, y, data }) => (
    <text key={key} y={y - 4} className={styles.name}>
      {shorten(String(data.indexValue), Math.floor(innerWidth / LETTER))}
    </text>
  ));
}
