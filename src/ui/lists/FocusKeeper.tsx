import { useEffect, useEffectEvent, useRef, type RefObject } from 'react';

interface FocusKeeperProps {
  /** Entries that are drawn anew where they jump to, as cards are, need an `id`. */
  readonly list: RefObject<HTMLElement | null>;
  /** A dialog has been opened from the list, and has the focus. */
  readonly isDialogOpen: boolean;
}

interface Spot {
  readonly card: Element | undefined;
  readonly place: number;
  /** Which of the card's buttons and links it is. */
  readonly control: number;
  readonly isByKey: boolean;
}

/** What can take a button away from under somebody. */
const CHANGES = { childList: true, subtree: true, attributeFilter: ['disabled', 'inert'] };

/**
 * Whoever works by keyboard stands nowhere when the card or the button under them goes away. This leads them back into
 * the card, or into the one that has taken its place.
 */
export function FocusKeeper({ list, isDialogOpen }: FocusKeeperProps) {
  const last = useRef<Spot | null>(null);
  const listCards = () => Array.from(list.current?.children ?? []).flatMap(listEntries);

  const note = useEffectEvent(({ target }: Event) => {
    // The dialog belongs to the card from which it was opened.
    if (isDialogOpen) return;
    const cards = listCards();
    const place = cards.findIndex((card) => target instanceof Node && card.contains(target));
    const control = target instanceof HTMLElement ? listControls(cards[place]).indexOf(target) : 0;
    const isByKey = target instanceof Element && target.matches(':focus-visible');
    last.current = place < 0 ? null : { card: cards[place], place, control, isByKey };
  });
  const findBack = useEffectEvent(() => {
    const isLost = !document.activeElement || document.activeElement === document.body;
    if (!isLost || !last.current) return;
    const { card: old, place, control, isByKey } = last.current;
    const cards = listCards();
    const id = readId(old);
    const same = cards.find((card) => card === old || (id !== undefined && readId(card) === id));
    const controls = listControls(same ?? cards[Math.min(place, cards.length - 1)]);
    const next = (same && controls[control]) ?? controls[0];
    // The page doesn't move for people who use a mouse.
    next?.focus({ preventScroll: !isByKey });
  });
  useEffect(() => {
    const handle = (event: Event) => note(event);
    const observer = new MutationObserver(() => findBack());
    if (list.current) observer.observe(list.current, CHANGES);
    document.addEventListener('focusin', handle);
    document.addEventListener('pointerdown', handle, true);
    return () => {
      observer.disconnect();
      document.removeEventListener('focusin', handle);
      document.removeEventListener('pointerdown', handle, true);
    };
  }, [list]);
  useEffect(() => {
    if (isDialogOpen) return undefined;
    // The dialog keeps the focus until it has gone, and then tries to give it back itself.
    const dialog = document.activeElement?.closest('[role=dialog]');
    const wait = () => {
      if (dialog?.isConnected) frame = requestAnimationFrame(wait);
      else findBack();
    };
    let frame = requestAnimationFrame(wait);
    return () => cancelAnimationFrame(frame);
  }, [isDialogOpen]);

  return null;
}

/** A long list comes in parts. */
function listEntries(child: Element): readonly Element[] {
  return child.matches('[role=none]') ? Array.from(child.children) : [child];
}

function readId(card: Element | undefined): string | undefined {
  return card instanceof HTMLElement ? card.dataset.id : undefined;
}

function listControls(card: Element | undefined): readonly HTMLElement[] {
  const found = card?.querySelectorAll<HTMLElement>('a[href]:not([tabindex="-1"]), button:enabled');
  return Array.from(found ?? []).filter((control) => !control.closest('[inert]'));
}
