import { useEffect, useRef } from 'react';

/**
 * Where one column takes the place of the other, the focus would be lost with what was pressed: it goes to the
 * column that is shown now, unless something there has taken it already. Gives the ref of the element around both.
 */
export function useColumnFocus(shows: 'list' | 'detail') {
  const panels = useRef<HTMLDivElement>(null);
  const lastShown = useRef(shows);
  useEffect(() => {
    if (lastShown.current === shows) return;
    lastShown.current = shows;
    const [list, detail] = panels.current?.querySelectorAll<HTMLElement>(':scope > section') ?? [];
    const [shown, hidden] = shows === 'list' ? [list, detail] : [detail, list];
    const focused = document.activeElement;
    const isLost = focused === document.body || hidden?.contains(focused);
    if (isLost && hidden?.checkVisibility() === false) shown?.focus({ preventScroll: true });
  }, [shows]);
  return panels;
}
