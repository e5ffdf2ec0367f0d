import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { Message } from '#/chat/records';

/** Entries of the first drawing, and those that join each time somebody comes near the top. */
const FIRST_PART = 30;
const NEXT_PART = 30;
/** Of more than so many, whoever stays at the end keeps so many. Each new message has to pass all that are drawn. */
const MANY = 100;
const ENOUGH = 60;
const QUIET_MS = 1000;
/** How far above the screen the next part is drawn. */
const AHEAD = '1000px 0px';

interface DrawnPart {
  /** The dates of the oldest message that is drawn, and of the newest one at the start. */
  readonly since: string;
  readonly openedAt: string;
}

/**
 * Draws a long conversation from its end: older entries join when somebody scrolls up to them, and what they read stays
 * where it is. `onTopReached`: nothing older is known here.
 */
export function useDrawnPart(messages: readonly Message[], onTopReached?: () => void) {
  const [part, setPart] = useState<DrawnPart>();
  const top = useRef<HTMLDivElement>(null);
  /** Of the oldest entry the end is held: its beginning changes when it turns out to continue a run. */
  const place = useRef<{ readonly entry: Element; readonly end: number }>(undefined);

  const newest = messages.at(-1);
  if (!part && newest) {
    const since = messages[Math.max(0, messages.length - FIRST_PART)]?.sys_date_created ?? '';
    setPart({ since, openedAt: newest.sys_date_created });
  }
  // By date, not by id: the message may be deleted.
  const first = part
    ? messages.findLastIndex(({ sys_date_created: date }) => date < part.since) + 1
    : 0;

  const handleTop = useEffectEvent(() => {
    if (first === 0) return onTopReached?.();
    const entry = top.current?.nextElementSibling;
    if (entry) {
      letPlaceBeHeld(entry, false);
      place.current = { entry, end: entry.getBoundingClientRect().bottom };
    }
    const since = messages[Math.max(0, first - NEXT_PART)]?.sys_date_created ?? '';
    setPart((old) => old && { ...old, since });
  });

  useLayoutEffect(() => {
    if (!place.current) return;
    const { entry, end } = place.current;
    place.current = undefined;
    const view = findView(entry);
    if (view) view.scrollTop += entry.getBoundingClientRect().bottom - end;
    letPlaceBeHeld(entry, true);
  }, [part]);

  const drawnCount = messages.length - first;
  const letGo = useEffectEvent(() => {
    if (!isLeftAtEnd(top.current)) return;
    const since = messages.at(-ENOUGH)?.sys_date_created ?? '';
    setPart((old) => old && { ...old, since });
  });
  useEffect(() => {
    if (drawnCount <= MANY) return undefined;
    const timer = setTimeout(() => letGo(), QUIET_MS);
    return () => clearTimeout(timer);
  }, [drawnCount]);

  const oldestId = messages[0]?.id;
  const isMoreAsked = onTopReached !== undefined;
  useEffect(() => {
    if (!top.current || typeof IntersectionObserver === 'undefined') return undefined;
    // Begins anew with each part: a tall window may show the top again at once.
    const observer = new IntersectionObserver(
      (changes) => {
        // On a busy page several changes may be told at once; the last one holds.
        if (changes.at(-1)?.isIntersecting) handleTop();
      },
      { root: findView(top.current), rootMargin: AHEAD },
    );
    observer.observe(top.current);
    return () => observer.disconnect();
  }, [first, oldestId, isMoreAsked]);

  return { top, first, openedAt: part?.openedAt ?? '' };
}

/** Nobody reads, marks words or has the focus further up. */
function isLeftAtEnd(top: Element | null): boolean {
  const view = top && findView(top);
  if (!view || view.contains(document.activeElement)) return false;
  const isMarking = document.getSelection()?.isCollapsed === false;
  return !isMarking && view.scrollHeight - view.scrollTop - view.clientHeight < 1;
}

/** The `ScrollArea` around the conversation. */
function findView(element: Element): Element | null {
  return element.closest('.scroll-content');
}

/** Browsers hold the place too, but not at the very top, and not all of them: only one of us may do it. */
function letPlaceBeHeld(entry: Element, isByBrowser: boolean): void {
  const view = findView(entry);
  if (view instanceof HTMLElement) view.style.overflowAnchor = isByBrowser ? '' : 'none';
}
