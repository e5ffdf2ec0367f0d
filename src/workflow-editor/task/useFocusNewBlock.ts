import { useEffect, useRef, type RefObject } from 'react';
import { waitForElement } from '#/ui/waitForElement';

/** Leads people to the block that they have just added: it stands at the end, which may be far below. */
export function useFocusNewBlock(list: RefObject<HTMLElement | null>, count: number): void {
  const known = useRef(count);
  useEffect(() => {
    const isNew = count > known.current;
    known.current = count;
    if (!isNew) return undefined;
    const findField = () => {
      // The dialog in which it was chosen gives the focus back first.
      if (document.querySelector('[role=dialog]')) return null;
      const forms = list.current?.querySelectorAll('form');
      return forms?.item(forms.length - 1)?.querySelector('[role=combobox]');
    };
    return waitForElement(document.body, findField, (field) => {
      if (field instanceof HTMLElement) field.focus();
    });
  }, [count, list]);
}
