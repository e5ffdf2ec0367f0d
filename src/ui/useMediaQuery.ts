import { useCallback, useEffect, useRef, useSyncExternalStore } from 'react';

/**
 * Whether the window fits a media query: `useMediaQuery('(max-width: 768px)')`. The callbacks hear of later changes,
 * not of how it stands at first.
 */
export function useMediaQuery(query: string, onMatch?: () => void, onUnmatch?: () => void) {
  const subscribe = useCallback(
    (onChange: () => void) => {
      const list = window.matchMedia?.(query);
      list?.addEventListener('change', onChange);
      return () => list?.removeEventListener('change', onChange);
    },
    [query],
  );
  const isMatching = useSyncExternalStore(
    subscribe,
    () => window.matchMedia?.(query).matches ?? false,
    () => false,
  );

  const lastTold = useRef(isMatching);
  useEffect(() => {
    if (lastTold.current === isMatching) return;
    lastTold.current = isMatching;
    if (isMatching) onMatch?.();
    else onUnmatch?.();
  });
  return isMatching;
}
