import { useEffect, useEffectEvent, useRef, useState } from 'react';

interface NextPageMarkerProps {
  /** False while the next page may not be asked for. */
  readonly isReady: boolean;
  readonly onReach: () => void;
}

/** How far below the visible part the end counts as reached, so that the next cards are there in time. */
const AHEAD = '800px';

/** The end of a list that goes on. Give it a key of the page that follows. */
export function NextPageMarker({ isReady, onReach }: NextPageMarkerProps) {
  const marker = useRef<HTMLDivElement>(null);
  const [isReached, setReached] = useState(false);

  useEffect(() => {
    if (!marker.current || typeof IntersectionObserver === 'undefined') return undefined;
    const root = marker.current.closest('.scroll-content');
    const observer = new IntersectionObserver(
      ([entry]) => setReached(entry?.isIntersecting ?? false),
      { root, rootMargin: `0px 0px ${AHEAD}` },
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
