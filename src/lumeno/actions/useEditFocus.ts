import { useEffect, useRef, type RefObject } from 'react';

const CONTROLS = 'input:not([data-selects-row]), select, textarea';

/** Moves the focus into the first control when editing begins, and back to the "Edit" button when it ends. */
export function useEditFocus(holder: RefObject<HTMLElement | null>, isEditing: boolean): void {
  const wasEditing = useRef(isEditing);
  useEffect(() => {
    if (wasEditing.current === isEditing) return;
    wasEditing.current = isEditing;
    const target = isEditing ? CONTROLS : '[name="edit.start"]';
    holder.current?.querySelector<HTMLElement>(target)?.focus();
  }, [holder, isEditing]);
}
