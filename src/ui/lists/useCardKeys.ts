import { useState } from 'react';

/**
 * Keys for the cards of a list. When one of them jumps ahead, React would leave it where it is in the page and move all
 * those that it has passed. With a new key it draws that one card anew, and touches no other.
 */
export function useCardKeys(cardIds: readonly number[]): (cardId: number) => string {
  const [state, setState] = useState({ ids: cardIds, jumps: new Map<number, number>() });
  const jumps = new Map(state.jumps);
  if (state.ids !== cardIds) {
    const jumper = findJumper(state.ids, cardIds);
    if (jumper !== undefined) jumps.set(jumper, (jumps.get(jumper) ?? 0) + 1);
    setState({ ids: cardIds, jumps });
  }
  return (cardId) => `${cardId}.${jumps.get(cardId) ?? 0}`;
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
