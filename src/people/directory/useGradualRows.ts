import { useEffect, useState, type Dispatch, type SetStateAction } from 'react';
import { flushSync } from 'react-dom';

/** Few enough for one frame on a slow device. */
const ROWS_AT_ONCE = 4;

/** How many rows the parts of long lists lack, by what draws more of them. The first part is completed first. */
const waiting = new Map<Dispatch<SetStateAction<number>>, number>();
let frame = 0;
let hasScrolled = false;
let hasWaited = false;

globalThis.document?.addEventListener('scroll', () => void (hasScrolled = true), {
  capture: true,
  passive: true,
});

/**
 * How many rows of a part of a long list may be drawn by now. The parts take turns, a few rows a frame: all that the server
 * sends at once would hold up people who scroll.
 */
export function useGradualRows(total: number, isUrgent: boolean): number {
  const [count, setCount] = useState(isUrgent ? total : 0);
  const missing = total - count;
  useEffect(() => {
    if (missing > 0) waiting.set(setCount, missing);
    else waiting.delete(setCount);
    goOn();
  }, [missing]);
  useEffect(
    () => () => {
      waiting.delete(setCount);
      goOn();
    },
    [],
  );
  return count;
}

function goOn(): void {
  cancelAnimationFrame(frame);
  if (waiting.size > 0) frame = requestAnimationFrame(takeTurn);
}

/** A frame that scrolls has enough to do, but rows don't wait for two of them. */
function takeTurn(): void {
  hasWaited = hasScrolled && !hasWaited;
  hasScrolled = false;
  if (hasWaited) goOn();
  // Drawn within this frame: the next one may have to scroll.
  else flushSync(drawRows);
}

function drawRows(): void {
  let room = ROWS_AT_ONCE;
  for (const [setCount, missing] of waiting) {
    const rows = Math.min(room, missing);
    setCount((count) => count + rows);
    room -= rows;
    if (room === 0) return;
  }
}
