import { useRef, type TouchEvent } from 'react';

export type SwipeDirection = 'left' | 'right' | 'up' | 'down';

const THRESHOLD = 10;

/** Tells for as long as a finger moves where it has gone since it came down. Spread the handlers on the element. */
export function useSwipeDirection(onSwiping: (direction: SwipeDirection) => void) {
  const start = useRef({ x: 0, y: 0 });
  return {
    onTouchStart({ touches }: TouchEvent) {
      const finger = touches[0];
      if (finger) start.current = { x: finger.clientX, y: finger.clientY };
    },
    onTouchMove({ touches }: TouchEvent) {
      const finger = touches[0];
      if (!finger) return;
      const x = finger.clientX - start.current.x;
      const y = finger.clientY - start.current.y;
      if (Math.max(Math.abs(x), Math.abs(y)) < THRESHOLD) return;
      if (Math.abs(x) > Math.abs(y)) onSwiping(x < 0 ? 'left' : 'right');
      else onSwiping(y < 0 ? 'up' : 'down');
    },
  };
}
