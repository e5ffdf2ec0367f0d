import { useLayoutEffect, type RefObject } from 'react';

type Field = HTMLTextAreaElement | HTMLInputElement;

/** Takes the focus when the field appears, behind what is written in it. */
export function useFocusAtEnd(field: RefObject<Field | null>, isWanted: boolean): void {
  useLayoutEffect(() => {
    const { current } = field;
    if (!isWanted || !current) return;
    current.focus({ preventScroll: true });
    current.setSelectionRange(current.value.length, current.value.length);
    // Only when it appears.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);
}
