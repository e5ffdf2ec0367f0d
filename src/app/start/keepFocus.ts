import { takeFocus } from '#/ui/takeFocus';

/** What takes the focus by itself gets so many milliseconds for it. */
const PATIENCE = 100;
/** A dialog fades away for some time before it is gone. */
const FAREWELL = 400;

/** An element, and its place among its neighbours. */
interface Spot {
  readonly element: Element;
  readonly place: number;
}

/**
 * Whoever works by keyboard stands nowhere when what they have pressed goes away or is switched off. This leads them on:
 * to what is marked `data-focus-home` in the same part of the page, else to the nearest thing that is still there.
 */
export function keepFocus(): void {
  /** The focus in each layer, the page and the dialogs over it, with all that is around it. The newest comes last. */
  const places = new Map<Element, readonly Spot[]>();
  let isByKey = false;

  const goOn = () => {
    const isNowhere = (document.activeElement ?? document.body) === document.body;
    const known = [...places.values()].toReversed();
    const element = known[0]?.[0]?.element;
    // What is still there was left on purpose.
    if (!isByKey || !isNowhere || !element || isThere(element)) return;
    const found = known.map(findNearest).find(Boolean);
    // What is only switched off may be there again in a moment, and the browser goes on from it with the next Tab.
    if (element.isConnected && !found?.matches('[data-focus-home]')) return;
    takeFocus(found ?? document.querySelector('main'));
  };

  document.addEventListener('focusin', ({ target }) => {
    const place = listAround(target);
    const layer = place.at(-1)?.element;
    if (!layer) return;
    places.delete(layer);
    places.set(layer, place);
    for (const known of places.keys()) if (!known.isConnected) places.delete(known);
  });
  document.addEventListener('focusout', ({ relatedTarget }) => {
    if (relatedTarget || !isByKey) return;
    for (const wait of [PATIENCE, FAREWELL]) setTimeout(() => requestAnimationFrame(goOn), wait);
  });
  document.addEventListener('pointerdown', () => (isByKey = false), true);
  document.addEventListener(
    'keydown',
    ({ key }) => {
      // Whoever goes on writing loses no letter. A key that presses waits, or it would press something else.
      if (key.length === 1 && key !== ' ') goOn();
      isByKey = true;
    },
    true,
  );
}

/** The element, what it stands in, and so on up to the layer. */
function listAround(target: EventTarget | null): readonly Spot[] {
  const around: Spot[] = [];
  let element = target instanceof Element ? target : null;
  while (element && element !== document.body) {
    const parent: Element | null = element.parentElement;
    around.push({ element, place: [...(parent?.children ?? [])].indexOf(element) });
    element = parent;
  }
  return around;
}

function isThere(element: Element): boolean {
  return (
    element.isConnected &&
    element.getBoundingClientRect().height > 0 &&
    !element.matches(':disabled, [inert], [inert] *')
  );
}

function findNearest(place: readonly Spot[]): Element | undefined {
  const level = place.findIndex(({ element }) => isThere(element));
  const nearest = place[level]?.element;
  const gone = place[level - 1];
  if (!nearest || !gone) return nearest;

  const home = nearest
    .closest('section, [role=dialog]')
    ?.querySelector('[data-focus-home]:enabled');
  const main = document.querySelector('main');
  if (home || (main && nearest.contains(main))) return home ?? main ?? undefined;
  // What has taken its place, unless that is a button: a second press of the key must not meet it.
  const successor = nearest.children[Math.min(gone.place, nearest.children.length - 1)];
  const isPart = successor instanceof HTMLElement && successor.tabIndex < 0;
  return isPart && isThere(successor) ? successor : nearest;
}
