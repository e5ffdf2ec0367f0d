import { useEffect, useLayoutEffect, useRef } from 'react';

/** For fields that can't be used while something is saved: whoever saved with Enter goes on typing where they were. */
export function useFocusAfter(isBusy: boolean): void {
  const focused = useRef<Element>(null);
  // The browser takes the focus from fields that can't be used, but only after this.
  useLayoutEffect(() => {
    if (isBusy) focused.current = document.activeElement;
  }, [isBusy]);
  useEffect(() => {
    if (isBusy || !focused.current) return;
    const isLost = document.activeElement === document.body;
    if (isLost && focused.current instanceof HTMLElement) focused.current.focus();
    focused.current = null;
  }, [isBusy]);
}
