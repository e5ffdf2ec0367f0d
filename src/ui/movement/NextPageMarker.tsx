import { useEffect, useEffectEvent, useRef, useState } from 'react';

interface NextPageMarkerProps {
  /** False while the next page may not be asked for. */
  readonly isReady: boolean;
  readonly onReach: () => void;
}

/** How far out of sight the end counts as reached, so that what follows is there in time. */
const AHEAD = '800px 0px';

/** Where a list goes on, at its bottom or its top. Give it a key of the page that follows. */
export function NextPageMarker({ isReady, onReach }: NextPageMarkerProps) {
  const marker = useRef<HTMLDivElement>(null);
  const [isReached, setReached] = useState(false);

  useEffect(() => {
    if (!marker.current || typeof IntersectionObserver === 'undefined') return undefined;
    const root = marker.current.closest('.scroll-content');
    const observer = new IntersectionObserver(
      // On a busy page several changes may be told at once; the last one holds.
      (changes) => setReached(changes.at(-1)?.isIntersecting ?? false),
      { root, rootMargin: AHEAD },
    );
    observer.observe(marker.current);
    return () => observer.disconnect();
  }, []);

  const handleReach = useEffectEvent(onReach);
  useEffect(() => {
    if (isReached && isReady) handleReach();
  }, [isReached, isReady]);

  return <div ref={marker} />;
}
