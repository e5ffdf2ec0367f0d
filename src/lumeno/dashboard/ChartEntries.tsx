import { useRef, useState, type KeyboardEvent, type ReactNode } from 'react';
import styles from './ChartEntries.module.css';

export interface ChartEntriesProps {
  /** What the drawing shows. */
  readonly title: string;
  /** What the drawing says of each of its entries: "Windows, Chrome: 214". */
  readonly entries: readonly string[];
  /** What a click on a drawn entry does; it gets the entry's place. */
  readonly onClick?: (place: number) => void;
  /** The drawing. Nothing in it may take the focus: `accessibilityLayer={false}` where a library would let it. */
  readonly children: ReactNode;
}

/**
 * A chart, and the same entries as a list for those who can't see it or point at it. Where a click does something,
 * each entry is a button: Tab leads to one of them, which then shows, and the arrow keys to the others.
 *
 * `<ChartEntries title="Cases a month" entries={months.map(({ name, count }) => `${name}: ${count}`)}><BarChart ... /></ChartEntries>`
 */
export function ChartEntries({ title, entries, onClick, children }: ChartEntriesProps) {
  const list = useRef<HTMLUListElement>(null);
  const [place, setPlace] = useState(0);
  const current = Math.min(place, entries.length - 1);

  const moveOn = (event: KeyboardEvent) => {
    const last = entries.length - 1;
    const next = new Map([
      ['ArrowRight', current === last ? 0 : current + 1],
      ['ArrowDown', current === last ? 0 : current + 1],
      ['ArrowLeft', current === 0 ? last : current - 1],
      ['ArrowUp', current === 0 ? last : current - 1],
      ['Home', 0],
      ['End', last],
    ]).get(event.key);
    if (next === undefined) return;
    event.preventDefault();
    list.current?.querySelectorAll('button')[next]?.focus();
  };
  return (
    <figure aria-label={title} className={styles.figure}>
      <div aria-hidden className={styles.drawing}>
        {children}
      </div>
      <ul ref={list} className={styles.entries}>
        {entries.map((text, index) => (
          // oxlint-disable-next-line react/no-array-index-key -- who has the focus keeps it while the figures change
          <li key={index}>
            {onClick ? (
              <button
                type="button"
                tabIndex={index === current ? 0 : -1}
                onFocus={() => setPlace(index)}
                onKeyDown={moveOn}
                onClick={() => onClick(index)}
              >
                {text}
              </button>
            ) : (
              text
            )}
          </li>
        ))}
      </ul>
    </figure>
  );
}
