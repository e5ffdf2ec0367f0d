import { useState } from 'react';
import { divideCards, type CardPlaces } from './divideCards';

export interface ListedCard {
  readonly cardId: number;
  readonly key: string;
  /** The card that stands before it. */
  readonly previousId: number | undefined;
}

interface Part {
  readonly number: number;
  /** How many cards stand before it. */
  readonly start: number;
  readonly cards: readonly ListedCard[];
}

interface Arrangement {
  readonly cardIds: readonly number[];
  /** How often each card has jumped ahead. */
  readonly jumps: ReadonlyMap<number, number>;
  readonly places: CardPlaces;
  readonly parts: readonly Part[];
}

/**
 * Divides the cards of a list. What stays the same in a part is the same array, so that it isn't drawn again.
 *
 * When a card jumps ahead, React would leave it where it is in the page and move all those that it has passed. With a new
 * key it draws that one card anew, and touches no other.
 */
export function useCardParts(cardIds: readonly number[]): readonly Part[] {
  const [last, setLast] = useState(() => arrange(cardIds));
  if (last.cardIds === cardIds) return last.parts;
  const next = arrange(cardIds, last);
  setLast(next);
  return next.parts;
}

function arrange(cardIds: readonly number[], last?: Arrangement): Arrangement {
  const jumps = new Map(last?.jumps);
  const jumper = last && findJumper(last.cardIds, cardIds);
  if (jumper !== undefined) jumps.set(jumper, (jumps.get(jumper) ?? 0) + 1);
  const cards = cardIds.map((cardId, place) => ({
    cardId,
    key: `${cardId}.${jumps.get(cardId) ?? 0}`,
    previousId: cardIds[place - 1],
  }));
  const places = divideCards(
    cards.map(({ key }) => key),
    last?.places,
  );

  const cardsByPart = new Map<number, ListedCard[]>();
  for (const card of cards) {
    const number = places.get(card.key) ?? 0;
    const part = cardsByPart.get(number);
    if (part) part.push(card);
    else cardsByPart.set(number, [card]);
  }
  const known = new Map(last?.parts.map((part) => [part.number, part.cards]));
  let start = 0;
  const parts = Array.from(cardsByPart, ([number, part]) => {
    const before = known.get(number);
    start += part.length;
    return {
      number,
      start: start - part.length,
      cards: before && isSame(before, part) ? before : part,
    };
  });
  return { cardIds, jumps, places, parts };
}

function isSame(one: readonly ListedCard[], other: readonly ListedCard[]): boolean {
  return (
    one.length === other.length &&
    one.every(
      ({ key, previousId }, place) =>
        key === other[place]?.key && previousId === other[place].previousId,
    )
  );
}

/** The one card that stands further up than before, if nothing else has changed. */
function findJumper(previous: readonly number[], next: readonly number[]): number | undefined {
  const place = next.findIndex((id, index) => id !== previous[index]);
  const jumper = next[place];
  const oldPlace = jumper === undefined ? -1 : previous.indexOf(jumper, place);
  const isAlone = next.every(
    (id, index) => index <= place || id === previous[index <= oldPlace ? index - 1 : index],
  );
  return oldPlace > 0 && isAlone ? jumper : undefined;
}
