import { useEffect, useLayoutEffect, useRef } from 'react';

/**
 * A control that is switched off for a moment, or moves to another place, loses the focus. This gives it back, so that
 * whoever works by keyboard can press again: `<div ref={useFocusBack()}>...</div>`, drawn by the component that does both.
 */
export function useFocusBack<Part extends HTMLElement = HTMLDivElement>() {
  const part = useRef<Part>(null);
  const last = useRef<HTMLElement>(undefined);
  useEffect(() => {
    const note = ({ target }: FocusEvent) => {
      const isInside = target instanceof HTMLElement && part.current?.contains(target);
      last.current = isInside ? target : undefined;
    };
    // Whoever presses beside it wants nothing of it any more.
    const forget = () => void (last.current = undefined);
    document.addEventListener('focusin', note);
    document.addEventListener('pointerdown', forget, true);
    return () => {
      document.removeEventListener('focusin', note);
      document.removeEventListener('pointerdown', forget, true);
    };
  }, []);
  useLayoutEffect(() => {
    if (document.activeElement === document.body) last.current?.focus({ preventScroll: true });
  });
  return part;
}
