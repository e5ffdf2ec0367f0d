import { useEffect, useRef, useState } from 'react';

const STEP = 50;

/**
 * How many rows of a long table are drawn: a step more whenever its end comes near the window. Another `order` begins
 * anew, for whoever sorts stands at the top. Put `end` on an element below the rows.
 */
export function useShownCount(total: number, order: string) {
  const end = useRef<HTMLDivElement>(null);
  const [shown, setShown] = useState({ count: STEP, order });
  const count = shown.order === order ? shown.count : STEP;
  const hasMore = count < total;

  useEffect(() => {
    if (!end.current || !hasMore) return;
    const observer = new IntersectionObserver(
      // On a busy page several changes may be told at once; the last one holds.
      (changes) => changes.at(-1)?.isIntersecting && setShown({ count: count + STEP, order }),
      { rootMargin: '1000px' },
    );
    observer.observe(end.current);
    return () => observer.disconnect();
  }, [hasMore, count, order]);

  return { count, end };
}
