/*
 * Shows one product while it is loaded anew, and tells how that went. The store supplies what is
 * known, last keeps the product shown before, and outcome records the result together with the id
 * it belongs to. A new id or a retry starts another request.
 */
import { useEffect, useLayoutEffect, useState } from 'react';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { selectEntity } from '#/core/entities/entitySelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { catalogActions } from '../catalogActions';
import { catalogThunks } from '../catalogCommands';
import type { Product } from '../records';
import { takeOffShelf } from '../takeOffShelf';

interface Outcome {
  readonly id?: number;
  readonly status: 'loading' | 'ready' | 'gone' | 'failed';
  readonly attempt: number;
}

/** A product, loaded anew: as far as it is known it is there at once, and until then the one that was shown before. */
export function useShownProduct(id: number) {
  const dispatch = useAppDispatch();
  const known = useAppSelector((state) => selectEntity(state, 'products', id));
  const [last, setLast] = useState<Product | undefined>(known);
  const [outcome, setOutcome] = useState<Outcome>({ status: 'loading', attempt: 0 });
  const { attempt } = outcome;
  // A result for another id counts as loading, so a former product's "gone" never touches the new
  // one.
  const status = outcome.id === id ? outcome.status : 'loading';
  const isGone = status === 'gone';
  if (known && !isGone && last !== known) setLast(known);

  useLayoutEffect(() => {
    dispatch(catalogActions.setActiveProduct(id));
  }, [dispatch, id]);
  useEffect(() => {
    let isCurrent = true;
    const end = (next: Outcome['status']) => {
      // Keeping attempt unchanged matters: the effect depends on it and would otherwise load again
      // after each result.
      if (isCurrent) setOutcome({ id, status: next, attempt });
    };
    dispatch(catalogThunks.loadOneProduct(id, true)).then(
      () => end('ready'),
      (error: unknown) => {
        const isMissing = isHttpFailure(error) && (error.status === 404 || error.status === 403);
        if (isMissing) dispatch(takeOffShelf([id]));
        end(isMissing ? 'gone' : 'failed');
      },
    );
    return () => {
      isCurrent = false;
    };
  }, [attempt, dispatch, id]);

  // The product that is gone must not stay on view, but one shown before it may.
  const isLastGone = isGone && last?.id === id;
  return {
    product: isGone ? (isLastGone ? undefined : last) : (known ?? last),
    status,
    // Without an id the status reads as loading, and the higher attempt runs the effect again.
    retry: () => setOutcome({ status: 'loading', attempt: attempt + 1 }),
  };
}
