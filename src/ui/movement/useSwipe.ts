import { useRef, type DragEvent, type MouseEvent, type PointerEvent } from 'react';

interface SwipeOptions {
  /** When the finger is lifted: 1 to go on, after a swipe to the left; -1 to go back. */
  readonly onSwipe?: (step: 1 | -1) => void;
  /** While the finger moves: where it has gone since it came down. Up and down is told once, as the page begins to scroll. */
  readonly onSwiping?: (direction: 'left' | 'right' | 'up' | 'down') => void;
  /** Dragging with the mouse counts, too. */
  readonly hasMouse?: boolean;
  readonly isDisabled?: boolean;
}

const THRESHOLD = 10;
/** Where dragging means something else. */
const KEEPS_DRAG = 'input:not([type=checkbox], [type=radio]), textarea, select, [contenteditable]';

/**
 * Swipes to the side: spread the handlers on an element with `touch-action: pan-y`. While somebody drags, `--drag` on it
 * holds the way in pixels, so that the content can follow without being drawn anew.
 */
export function useSwipe({
  onSwipe,
  onSwiping,
  hasMouse = false,
  isDisabled = false,
}: SwipeOptions) {
  const start = useRef<{ x: number; y: number; isSwipe: boolean }>(null);
  const wasSwipe = useRef(false);

  const end = (event: PointerEvent<HTMLElement>) => {
    event.currentTarget.style.removeProperty('--drag');
    start.current = null;
  };
  return {
    onPointerDown(event: PointerEvent<HTMLElement>) {
      wasSwipe.current = false;
      const isMouse = event.pointerType === 'mouse';
      if (isDisabled || !event.isPrimary || (isMouse && (!hasMouse || event.button !== 0))) return;
      if (event.target instanceof Element && event.target.closest(KEEPS_DRAG)) return;
      start.current = { x: event.clientX, y: event.clientY, isSwipe: false };
    },
    onPointerMove(event: PointerEvent<HTMLElement>) {
      const from = start.current;
      if (!from) return;
      const way = event.clientX - from.x;
      if (!from.isSwipe) {
        const wayDown = event.clientY - from.y;
        if (Math.max(Math.abs(way), Math.abs(wayDown)) < THRESHOLD) return;
        if (Math.abs(wayDown) > Math.abs(way)) {
          start.current = null;
          onSwiping?.(wayDown < 0 ? 'up' : 'down');
          return;
        }
        from.isSwipe = true;
        event.currentTarget.setPointerCapture?.(event.pointerId);
      }
      event.currentTarget.style.setProperty('--drag', `${way}px`);
      onSwiping?.(way < 0 ? 'left' : 'right');
    },
    onPointerUp(event: PointerEvent<HTMLElement>) {
      const from = start.current;
      end(event);
      if (!from?.isSwipe) return;
      wasSwipe.current = true;
      onSwipe?.(event.clientX < from.x ? 1 : -1);
    },
    onPointerCancel: end,
    onDragStart(event: DragEvent) {
      if (hasMouse) event.preventDefault();
    },
    /** Firefox counts a click for a link that a key has pressed. */
    onKeyDownCapture() {
      wasSwipe.current = false;
    },
    /** Letting go over a button or a box presses neither. */
    onClickCapture(event: MouseEvent) {
      // A press by a key or a reading aid has no clicks to count.
      if (!wasSwipe.current || event.detail === 0) return;
      wasSwipe.current = false;
      event.preventDefault();
      event.stopPropagation();
    },
  };
}
