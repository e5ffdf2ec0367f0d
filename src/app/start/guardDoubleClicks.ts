/** In milliseconds. Whoever takes more time between two clicks means both. */
const DOUBLE_CLICK = 500;

/**
 * A double click does one thing. After the first click the next card may have moved up under the pointer, or "Re-open"
 * stand in the place of "Resolve": the second one doesn't press that. Nor does it submit a form again, or close the
 * question or the menu that the first has opened.
 */
export function guardDoubleClicks(): void {
  let last = { control: null as Element | null, name: '', time: 0 };
  document.addEventListener(
    'click',
    (event) => {
      const { detail: clicks, target, timeStamp } = event;
      const { control, name, time } = last;
      if (clicks > 1 && control && timeStamp - time < DOUBLE_CLICK) {
        const isStill = control.contains(target as Node) && readName(control) === name;
        if (!isStill || control.matches('[type=submit], [aria-expanded]')) {
          event.preventDefault();
          event.stopImmediatePropagation();
          return;
        }
      }
      const pressed = target instanceof Element ? target.closest('a, button') : null;
      last = { control: pressed, name: readName(pressed), time: timeStamp };
    },
    true,
  );
}

function readName(control: Element | null): string {
  return `${control?.ariaLabel ?? ''} ${control?.textContent ?? ''}`;
}
