import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

interface ScrollEndOptions {
  readonly scrollBottom: boolean;
  readonly indicateScrolling: boolean;
}

/** What `ScrollArea` knows of its end: whether to stay there, and whether somebody still has to see it. */
export function useScrollEnd({ scrollBottom, indicateScrolling }: ScrollEndOptions) {
  const view = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const isAtEnd = useRef(true);
  const isDrawn = useRef(false);
  const [hint, setHint] = useState<'none' | 'more' | 'seen'>('none');

  const look = () => {
    const element = view.current;
    if (!element) return;
    const { clientHeight, scrollHeight, scrollTop } = element;
    // Zoomed pages scroll by parts of a pixel.
    isAtEnd.current = clientHeight + scrollTop >= scrollHeight - 1;
    if (!indicateScrolling) return;
    if (clientHeight >= scrollHeight) setHint('none');
    else if (!isAtEnd.current) setHint((old) => (old === 'none' ? 'more' : old));
    else setHint('seen');
  };
  const goToEnd = () => {
    if (view.current) view.current.scrollTop = view.current.scrollHeight;
  };

  useLayoutEffect(() => {
    if (scrollBottom) goToEnd();
  }, [scrollBottom]);
  useLayoutEffect(() => {
    // To go to the end here would have the browser lay out all of it, and then again before it paints.
    isDrawn.current = true;
  });

  const handleResize = useEffectEvent(() => {
    // What was drawn shall be seen. When something grows by itself, who has scrolled up meanwhile reads.
    if (scrollBottom && (isDrawn.current || isAtEnd.current)) goToEnd();
    isDrawn.current = false;
    look();
    if (view.current) letKeysScroll(view.current);
  });
  useEffect(() => {
    if (!view.current || !content.current || typeof ResizeObserver === 'undefined') return;
    const observer = new ResizeObserver(() => handleResize());
    observer.observe(view.current);
    observer.observe(content.current);
    return () => observer.disconnect();
  }, []);

  return { view, content, look, hasMore: indicateScrolling && hint === 'more' };
}

/** What scrolls can be reached by Tab: by what is in it, else by itself. Not every browser sees to that. */
function letKeysScroll(view: HTMLElement): void {
  const isLong = view.scrollHeight > view.clientHeight;
  if (isLong && !view.querySelector('a[href], button, input, select, textarea, [tabindex]')) {
    view.tabIndex = 0;
  } else {
    view.removeAttribute('tabindex');
  }
}
