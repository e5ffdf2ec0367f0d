import { useEffect, useRef, type RefObject } from 'react';

/**
 * Whether a view is still there when something has ended that takes its time. Whoever has gone elsewhere meanwhile stays
 * there:
 *
 *     const isShown = useIsShown();
 *     await save();
 *     if (isShown.current) history.push(list);
 */
export function useIsShown(): Readonly<RefObject<boolean>> {
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  return isShown;
}
