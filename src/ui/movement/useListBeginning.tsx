import { useState } from 'react';
import { NextPageMarker } from './NextPageMarker';

/**
 * Hundreds of entries would let the page stand still: this gives the first ones, and `step` more whenever `end`, which
 * stands behind them, comes near. Another list begins anew.
 */
export function useListBeginning<Item>(items: readonly Item[], step: number) {
  const [grown, setGrown] = useState({ items, count: step });
  const count = grown.items === items ? grown.count : step;
  const end = count < items.length && (
    <NextPageMarker key={count} isReady onReach={() => setGrown({ items, count: count + step })} />
  );
  return { beginning: items.slice(0, count), end };
}
