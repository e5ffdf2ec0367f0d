import { useEffect, useRef, type RefObject } from 'react';
import { useAppSelector } from '#/core/store/hooks';

interface FocusKeeperProps {
  readonly list: RefObject<HTMLElement | null>;
  readonly cardIds: readonly number[];
}

/**
 * Whoever works by keyboard stands nowhere when the card or the button under them goes away. This leads them back into
 * the card, or to the one that has taken its place.
 */
export function FocusKeeper({ list, cardIds }: FocusKeeperProps) {
  const cardsState = useAppSelector(({ todo }) => todo.cardsState);
  const last = useRef<{ readonly card: Element; readonly place: number } | null>(null);

  useEffect(() => {
    const note = ({ target }: Event) => {
      const cards = Array.from(list.current?.children ?? []);
      const place = cards.findIndex((card) => target instanceof Node && card.contains(target));
      const card = cards[place];
      last.current = card ? { card, place } : null;
    };
    document.addEventListener('focusin', note);
    document.addEventListener('pointerdown', note, true);
    return () => {
      document.removeEventListener('focusin', note);
      document.removeEventListener('pointerdown', note, true);
    };
  }, [list]);

  useEffect(() => {
    const isLost = !document.activeElement || document.activeElement === document.body;
    if (!isLost || !last.current) return;
    const { card, place } = last.current;
    const cards = list.current?.children;
    const next = card.isConnected ? card : cards?.[Math.min(place, cards.length - 1)];
    next?.querySelector<HTMLElement>('a[href], button:enabled')?.focus({ preventScroll: true });
  }, [cardIds, cardsState, list]);

  return null;
}
