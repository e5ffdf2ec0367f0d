import { useEffect, useEffectEvent, type RefObject } from 'react';

/** Calls back when somebody presses or goes elsewhere, or presses Escape, while it is active. */
export function useLeave(
  box: RefObject<HTMLElement | null>,
  isActive: boolean,
  onLeave: () => void,
) {
  const handleEvent = useEffectEvent((event: Event) => {
    if (event instanceof KeyboardEvent) {
      if (event.key !== 'Escape' || event.defaultPrevented) return;
      event.preventDefault();
      // The focus would be lost with what holds it.
      box.current?.querySelector<HTMLElement>('[aria-expanded]')?.focus();
      onLeave();
    } else if (event.target instanceof Element && event.target.isConnected) {
      // A dialog over it was opened from here, or waits for an answer.
      const dialog = event.target.closest('[role=dialog], .ui.veil');
      const isBehindDialog = dialog !== null && !dialog.contains(box.current);
      // Pressing plain words gives the focus to what surrounds them, which is no going away.
      const isAround = event.type === 'focusin' && event.target.contains(box.current);
      if (!isBehindDialog && !isAround && !box.current?.contains(event.target)) onLeave();
    }
  });
  useEffect(() => {
    if (!isActive) return;
    const handle = (event: Event) => handleEvent(event);
    const element = box.current;
    document.addEventListener('pointerdown', handle, true);
    document.addEventListener('focusin', handle);
    element?.addEventListener('keydown', handle);
    return () => {
      document.removeEventListener('pointerdown', handle, true);
      document.removeEventListener('focusin', handle);
      element?.removeEventListener('keydown', handle);
    };
  }, [box, isActive]);
}
