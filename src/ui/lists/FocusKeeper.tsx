import { useEffect, useEffectEvent, useRef, type RefObject } from 'react';

export interface FocusKeeperProps {
  readonly list: RefObject<HTMLElement | null>;
  /** Of the cards, as they stand in the list. */
  readonly ids: readonly number[];
  /** Changes whenever the buttons of a card may have changed. */
  readonly state: unknown;
  /** A dialog has been opened from the list, and has the focus. */
  readonly isDialogOpen: boolean;
}

interface Spot {
  readonly id: number | undefined;
  readonly place: number;
  /** Which of the card's buttons and links it is. */
  readonly control: number;
  readonly isByKey: boolean;
}

/**
 * Whoever works by keyboard stands nowhere when the card or the button under them goes away. This leads them back into
 * the card, or into the one that has taken its place.
 */
export function FocusKeeper({ list, ids, state, isDialogOpen }: FocusKeeperProps) {
  const last = useRef<Spot | null>(null);

  const note = useEffectEvent(({ target }: Event) => {
    // The dialog belongs to the card from which it was opened.
    if (isDialogOpen) return;
    const cards = Array.from(list.current?.children ?? []);
    const place = cards.findIndex((card) => target instanceof Node && card.contains(target));
    const control = target instanceof HTMLElement ? listControls(cards[place]).indexOf(target) : 0;
    const isByKey = target instanceof Element && target.matches(':focus-visible');
    last.current = place < 0 ? null : { id: ids[place], place, control, isByKey };
  });
  useEffect(() => {
    const handle = (event: Event) => note(event);
    document.addEventListener('focusin', handle);
    document.addEventListener('pointerdown', handle, true);
    return () => {
      document.removeEventListener('focusin', handle);
      document.removeEventListener('pointerdown', handle, true);
    };
  }, []);

  const findBack = useEffectEvent(() => {
    const isLost = !document.activeElement || document.activeElement === document.body;
    if (!isLost || !last.current) return;
    const { id, place, control, isByKey } = last.current;
    const current = ids.indexOf(id ?? 0);
    const card = list.current?.children[current < 0 ? Math.min(place, ids.length - 1) : current];
    const controls = listControls(card);
    const next = (current < 0 ? undefined : controls[control]) ?? controls[0];
    // The page doesn't move for people who use a mouse.
    next?.focus({ preventScroll: !isByKey });
  });
  useEffect(() => findBack(), [ids, state]);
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

function listControls(card: Element | undefined): readonly HTMLElement[] {
  const found = card?.querySelectorAll<HTMLElement>('a[href]:not([tabindex="-1"]), button:enabled');
  return Array.from(found ?? []).filter((control) => !control.closest('[inert]'));
}
