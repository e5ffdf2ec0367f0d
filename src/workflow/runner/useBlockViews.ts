import { useEffect, useReducer, useState } from 'react';
import { areBlockViewsLoaded, loadBlockViews } from '../blocks/blockFamilies';
import type { WorkflowBlock } from '../records';

/** Sees to it that a task's views are there before it is shown: a button pressed without them would pass by their work. */
export function useBlockViews(blocks: readonly WorkflowBlock[]) {
  const [attempt, load] = useReducer((count: number) => count + 1, 0);
  const [failedAttempt, setFailedAttempt] = useState<number>();
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const isReady = areBlockViewsLoaded(blocks);
  useEffect(() => {
    if (!isReady) loadBlockViews(blocks).then(redraw, () => setFailedAttempt(attempt));
  }, [isReady, blocks, attempt]);
  return { isReady, hasFailed: !isReady && failedAttempt === attempt, load };
}
