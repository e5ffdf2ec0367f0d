import { useEffect, useState } from 'react';
import { whenIdle } from './whenIdle';

/** As many as a screen shows. */
const AT_ONCE = 5;

/**
 * How many cards of a list are drawn already: one after the other, whenever the browser has time. A page of them at once
 * would hold up people who scroll.
 */
export function useArrival(cardIds: readonly number[]): number {
  const [state, setState] = useState({ cardIds, count: AT_ONCE });
  const count = state.cardIds === cardIds ? state.count : countDrawn(state, cardIds);
  if (state.cardIds !== cardIds) setState({ cardIds, count });

  const isComplete = count >= cardIds.length;
  useEffect(() => {
    if (isComplete) return undefined;
    return whenIdle(() => setState({ cardIds, count: count + 1 }));
  }, [cardIds, count, isComplete]);
  return Math.min(count, cardIds.length);
}

/** What is there stays, and so does what has come between. */
function countDrawn(
  last: { readonly cardIds: readonly number[]; readonly count: number },
  cardIds: readonly number[],
): number {
  const drawn = new Set(last.cardIds.slice(0, last.count));
  return Math.max(AT_ONCE, cardIds.findLastIndex((id) => drawn.has(id)) + 1);
}
