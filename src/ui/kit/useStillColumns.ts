import { useEffect, useLayoutEffect, useState, type RefObject } from 'react';

interface Columns {
  /** Each column's share of the width, in percent. */
  readonly shares: readonly number[];
  readonly minWidth: number;
  readonly frameWidth: number;
}

/**
 * Keeps the columns of a long table as its first rows made them, so that the browser need not lay out the rows out of
 * sight to know the widths. They are measured anew when the table gets another width to stand in.
 */
export function useStillColumns(tableRef: RefObject<HTMLTableElement | null>, isLong: boolean) {
  const [columns, setColumns] = useState<Columns>();

  useLayoutEffect(() => {
    const table = tableRef.current;
    if (!isLong || columns || !table?.parentElement) return;
    const frameWidth = table.parentElement.clientWidth;
    const width = table.getBoundingClientRect().width || 1;
    const cells = [...(table.rows[0]?.cells ?? [])];
    // oxlint-disable-next-line react/set-state-in-effect -- the widths are known only after drawing
    setColumns({
      shares: cells.map((cell) => (cell.getBoundingClientRect().width / width) * 100),
      // One more than measured: rounding must not break a word.
      minWidth: width > frameWidth ? Math.ceil(width) + 1 : 0,
      frameWidth,
    });
  }, [tableRef, isLong, columns]);

  useEffect(() => {
    const frame = tableRef.current?.parentElement;
    if (!columns || !frame || typeof ResizeObserver === 'undefined') return;
    const observer = new ResizeObserver(() => {
      if (frame.clientWidth !== columns.frameWidth) setColumns(undefined);
    });
    observer.observe(frame);
    return () => observer.disconnect();
  }, [tableRef, columns]);

  return isLong ? columns : undefined;
}
