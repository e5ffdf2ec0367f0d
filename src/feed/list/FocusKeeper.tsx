import { useEffect, useEffectEvent, useRef, type RefObject } from 'react';
import { useAppSelector } from '#/core/store/hooks';

interface FocusKeeperProps {
  readonly list: RefObject<HTMLElement | null>;
  readonly cardIds: readonly number[];
}

interface Spot {
  readonly cardId: number | undefined;
  readonly place: number;
  /** Which of the card's buttons and links it is. */
  readonly control: number;
  readonly isByKey: boolean;
}

/**
 * Whoever works by keyboard stands nowhere when the card or the button under them goes away. This leads them back into
 * the card, or into the one that has taken its place.
 */
export function FocusKeeper({ list, cardIds }: FocusKeeperProps) {
  const cardsState = useAppSelector(({ todo }) => todo.cardsState);
  const isHandingOn = useAppSelector(({ appUI }) => appUI.cardDelegate.open);
  const last = useRef<Spot | null>(null);

  const note = useEffectEvent(({ target }: Event) => {
    // The dialog belongs to the card from which it was opened.
    if (isHandingOn) return;
    const cards = Array.from(list.current?.children ?? []);
    const place = cards.findIndex((card) => target instanceof Node && card.contains(target));
    const control = target instanceof HTMLElement ? listControls(cards[place]).indexOf(target) : 0;
    const isByKey = target instanceof Element && target.matches(':focus-visible');
    last.current = place < 0 ? null : { cardId: cardIds[place], place, control, isByKey };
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
    const { cardId, place, control, isByKey } = last.current;
    const current = cardIds.findIndex((id) => id === cardId);
    const card =
      list.current?.children[current < 0 ? Math.min(place, cardIds.length - 1) : current];
    const controls = listControls(card);
    const next = (current < 0 ? undefined : controls[control]) ?? controls[0];
    // The page doesn't move for people who use a mouse.
    next?.focus({ preventScroll: !isByKey });
  });
  useEffect(() => findBack(), [cardIds, cardsState]);
  useEffect(() => {
    if (isHandingOn) return undefined;
    // The dialog keeps the focus until it has gone, and then tries to give it back itself.
    const dialog = document.activeElement?.closest('[role=dialog]');
    const wait = () => {
      if (dialog?.isConnected) frame = requestAnimationFrame(wait);
      else findBack();
    };
    let frame = requestAnimationFrame(wait);
    return () => cancelAnimationFrame(frame);
  }, [isHandingOn]);

  return null;
}

function listControls(card: Element | undefined): readonly HTMLElement[] {
  const found = card?.querySelectorAll<HTMLElement>('a[href]:not([tabindex="-1"]), button:enabled');
  return Array.from(found ?? []).filter((control) => !control.closest('[inert]'));
}
