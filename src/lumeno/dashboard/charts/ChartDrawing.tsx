import { useCallback, type MouseEvent, type ReactNode } from 'react';
import { useIntl } from '#/i18n/useIntl';
import { withLabel } from '#/i18n/withLabel';
import { classNames } from '#/ui/kit/classNames';
import { useMediaQuery } from '#/ui/useMediaQuery';
import { ChartEntries } from '../ChartEntries';
import type { ChartElement, ChartSettings } from '../records';
import { writeFigure } from '../writeFigure';
import styles from './ChartDrawing.module.css';
import { useSettledSize } from './useSettledSize';

/** Something drawn, in words, and what a click on it hands over. */
export interface DrawnEntry {
  readonly label: string;
  readonly value: unknown;
  readonly element: ChartElement;
}

export interface LegendEntry {
  readonly label: string;
  readonly color: string;
  /** Where it doesn't stand in the drawing. */
  readonly value?: unknown;
}

interface ChartDrawingProps extends Pick<ChartSettings<unknown>, 'title' | 'onClick'> {
  readonly entries: readonly DrawnEntry[];
  /** Which colour stands for what, where the drawing itself doesn't say it. */
  readonly legend?: readonly LegendEntry[] | false;
  readonly children: (space: DrawingSpace) => ReactNode;
}

export interface DrawingSpace {
  readonly width: number;
  readonly height: number;
  readonly animate: boolean;
  /** Writes a number as people do in their language. */
  readonly valueFormat: (value: unknown) => string;
  readonly onClick?: (element: ChartElement, event: MouseEvent) => void;
}

/** Gives a chart the room that there is, its legend, and a list of what it shows. */
export function ChartDrawing({
  title = '',
  entries,
  legend = false,
  onClick,
  children,
}: ChartDrawingProps) {
  const { locale } = useIntl();
  const isStill = useMediaQuery('(prefers-reduced-motion: reduce)');
  const [measure, size] = useSettledSize();
  const isTouched = useMediaQuery('(hover: none)');
  const write = useCallback(
    (value: unknown) => (typeof value === 'number' ? String(writeFigure(value, locale)) : '–'),
    [locale],
  );
  /** A finger can't rest on something to learn its name: the first touch shows the entry, which opens with the next. */
  const showEntry: DrawingSpace['onClick'] = ({ id, indexValue }, { currentTarget }) => {
    const place = entries.findIndex(
      ({ element }) => element.id === id && element.indexValue === indexValue,
    );
    currentTarget.closest('figure')?.querySelectorAll('button')[place]?.focus();
  };
  return (
    <ChartEntries
      title={title}
      entries={entries.map(({ label, value }) => withLabel(label, write(value)))}
      onClick={
        onClick &&
        ((place) => {
          const entry = entries[place];
          if (entry) onClick(entry.element);
        })
      }
    >
      <div className={styles.drawing}>
        {legend && (
          <ul className={styles.legend}>
            {legend.map(({ label, color, value }) => (
              <li key={label}>
                <span style={{ background: color }} />
                {value === undefined ? label : withLabel(label, write(value))}
              </li>
            ))}
          </ul>
        )}
        <div ref={measure} className={classNames(styles.space, onClick && styles.clickable)}>
          {size && (
            <div>
              {children({
                ...size,
                animate: !isStill,
                valueFormat: write,
                onClick: onClick && isTouched ? showEntry : onClick,
              })}
            </div>
          )}
        </div>
      </div>
    </ChartEntries>
  );
}
