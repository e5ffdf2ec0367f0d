import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { findSlot, measureShift } from './findSlot';

interface Drag {
  /** Where the item has come from. */
  readonly from: number;
  /** Where it would go now. */
  readonly to: number;
  /** How far the others make room. */
  readonly shift: number;
}

interface DragOptions {
  readonly isItemLocked: (place: number) => boolean;
  /** Somebody has let go of an item over another place than its own. */
  readonly onMove: (from: number, to: number) => void;
}

/** A press that moves less, in pixels, is none. */
const THRESHOLD = 4;
/** So near to the edge of the window the page scrolls on. */
const EDGE = 48;
const SCROLL_STEP = 12;
const GLIDE = { duration: 200, easing: 'ease-out' } as const;

/** Drags an item of a list up and down. While it moves, the list is drawn anew only when the order changes. */
export function useDrag({ isItemLocked, onMove }: DragOptions) {
  const list = useRef<HTMLDivElement>(null);
  /** Which item the pointer holds, and how far below its top. */
  const [held, setHeld] = useState<{
    readonly from: number;
    readonly y: number;
    readonly below: number;
  }>();
  const [drag, setDrag] = useState<Drag>();
  /** Where the pointer is now, and the place that it has reached, which may not be drawn yet. */
  const latest = useRef({ y: 0, to: 0 });
  const landing = useRef<{ readonly item: HTMLElement; readonly top: number }>(undefined);
  const getItems = () => [...(list.current?.children ?? [])] as HTMLElement[];

  const press = (from: number, y: number) => {
    const item = getItems()[from];
    if (!item || isItemLocked(from)) return;
    latest.current = { y, to: from };
    setHeld({ from, y, below: y - item.getBoundingClientRect().top });
  };

  const follow = useEffectEvent((y: number) => {
    latest.current.y = y;
    const items = getItems();
    const item = held && items[held.from];
    if (!item || !list.current || (!drag && Math.abs(y - held.y) < THRESHOLD)) return;
    const top = y - held.below - list.current.getBoundingClientRect().top;
    item.style.setProperty('--drag', `${top - item.offsetTop}px`);
    const to = findSlot(items, held.from, top);
    if (drag && (to === latest.current.to || isItemLocked(to))) return;
    latest.current.to = isItemLocked(to) ? held.from : to;
    setDrag({ from: held.from, to: latest.current.to, shift: measureShift(items, held.from) });
  });

  const scroll = useEffectEvent(() => {
    if (!drag) return;
    const { y } = latest.current;
    const end = window.innerHeight - EDGE;
    // The dragged item makes the page longer: without an end, it would scroll after it for ever.
    const hasMoreBelow = (list.current?.getBoundingClientRect().bottom ?? 0) > end;
    const step = y < EDGE ? -SCROLL_STEP : y > end && hasMoreBelow ? SCROLL_STEP : 0;
    if (step) findScroller(list.current)?.scrollBy({ top: step, behavior: 'instant' });
    // The page may have moved under the pointer.
    follow(y);
  });

  const release = useEffectEvent((isMeant: boolean) => {
    const item = held && getItems()[held.from];
    const { to } = latest.current;
    if (item) landing.current = { item, top: item.getBoundingClientRect().top };
    item?.style.removeProperty('--drag');
    setHeld(undefined);
    setDrag(undefined);
    if (item && isMeant && to !== held.from) onMove(held.from, to);
  });

  const isHeld = held !== undefined;
  useEffect(() => {
    if (!isHeld) return undefined;
    const end = new AbortController();
    const listen = <Type extends keyof WindowEventMap>(
      type: Type,
      listener: (event: WindowEventMap[Type]) => void,
    ) => window.addEventListener(type, listener, { signal: end.signal, passive: false });
    listen('mousemove', (event) => follow(event.clientY));
    listen('touchmove', (event) => {
      // The page stays where it is.
      if (event.cancelable) event.preventDefault();
      follow(event.touches[0]?.clientY ?? latest.current.y);
    });
    listen('selectstart', (event) => event.preventDefault());
    listen('mouseup', () => release(true));
    listen('touchend', () => release(true));
    listen('touchcancel', () => release(false));
    // Of a button that is let go in another window nobody hears.
    listen('blur', () => release(false));
    const scrolling = setInterval(() => scroll(), 16);
    return () => {
      end.abort();
      clearInterval(scrolling);
    };
  }, [isHeld]);

  // From where it was let go, the item glides to its place.
  useLayoutEffect(() => {
    if (isHeld || !landing.current) return;
    const { item, top } = landing.current;
    landing.current = undefined;
    const way = top - item.getBoundingClientRect().top;
    const isStill = window.matchMedia?.('(prefers-reduced-motion: reduce)').matches;
    if (way !== 0 && !isStill) item.animate?.({ translate: [`0 ${way}px`, '0 0'] }, GLIDE);
  }, [isHeld]);

  return { list, drag, press };
}

function findScroller(element: HTMLElement | null): Element | null {
  let parent = element?.parentElement;
  while (parent && parent !== document.body) {
    const canScroll = ['auto', 'scroll'].includes(getComputedStyle(parent).overflowY);
    if (canScroll && parent.scrollHeight > parent.clientHeight) return parent;
    parent = parent.parentElement;
  }
  return document.scrollingElement;
}
