import { useCallback, useState } from 'react';

export interface Size {
  readonly width: number;
  readonly height: number;
}

/** While a window is being resized, sizes come many times a second. */
const SETTLED = 150;

/** A `ref`, and how large its element is: at once in the beginning, later when a resize has ended. */
export function useSettledSize(): readonly [(element: HTMLElement | null) => void, Size?] {
  const [size, setSize] = useState<Size>();
  const measure = useCallback((element: HTMLElement | null) => {
    if (!element || typeof ResizeObserver === 'undefined') return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isKnown = false;
    const store = () => {
      const { clientWidth: width, clientHeight: height } = element;
      if (!width || !height) return;
      isKnown = true;
      setSize((old) => (old?.width === width && old.height === height ? old : { width, height }));
    };
    const observer = new ResizeObserver(() => {
      clearTimeout(timer);
      if (isKnown) timer = setTimeout(store, SETTLED);
      else store();
    });
    observer.observe(element);
    return () => {
      clearTimeout(timer);
      observer.disconnect();
    };
  }, []);
  return [measure, size];
}
