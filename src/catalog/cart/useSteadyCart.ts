import { useState } from 'react';
import { useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';

/**
 * A figure of the cart. The cart is read anew after each change, and empty meanwhile: until it is there, the figure stays
 * as it was.
 */
export function useSteadyCart<Figure extends number | null>(
  select: (state: RootState) => Figure,
): Figure {
  const figure = useAppSelector(select);
  const isLoading = useAppSelector(({ cart }) => cart.isLoading);
  const [kept, setKept] = useState(figure);
  if (!isLoading && kept !== figure) setKept(figure);
  return isLoading ? kept : figure;
}
