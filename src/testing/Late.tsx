import { useEffect, useLayoutEffect, useState, type ReactNode } from 'react';

interface LateProps {
  /** In milliseconds. */
  readonly wait: number;
  readonly children: ReactNode;
}

/** Draws its children a little later, as on a busy machine: React gets no time to go on after it. */
export function Late({ wait, children }: LateProps) {
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setShown(true), wait);
    return () => clearTimeout(timer);
  }, [wait]);
  useLayoutEffect(() => {
    const start = performance.now();
    while (isShown && performance.now() - start < 20);
  }, [isShown]);
  return isShown && children;
}
