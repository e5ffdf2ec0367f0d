import { useCallback, useEffect, useState } from 'react';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { Task } from '../records';

interface KeptTask {
  /** As it is, or as it was last while it is asked for again. */
  readonly task: Task | undefined;
  /** All that is known of it has been read. */
  readonly isLoaded: boolean;
  readonly hasFailed: boolean;
  readonly tryAgain: () => void;
}

/**
 * The task that a page is about. It is read when the page opens, and again when the list beside the page has started over
 * and taken it out of the store. `load` puts it there. Give the page a key of the task.
 */
export function useKeptTask(
  taskId: number,
  load: (taskId: number) => Command<Promise<unknown>>,
): KeptTask {
  const dispatch = useAppDispatch();
  const stored = useAppSelector((state) => selectEntity(state, 'tasks', taskId));
  const [last, setLast] = useState(stored);
  if (stored && stored !== last) setLast(stored);
  const [outcome, setOutcome] = useState<'loaded' | 'failed'>();

  const read = useCallback(
    () =>
      dispatch(load(taskId)).then(
        () => setOutcome('loaded'),
        // People hear of it from the client.
        () => setOutcome('failed'),
      ),
    [dispatch, load, taskId],
  );
  useEffect(() => void read(), [read]);
  const isLost = outcome === 'loaded' && !stored;
  useEffect(() => {
    if (isLost) void read();
  }, [isLost, read]);

  return {
    task: stored ?? last,
    isLoaded: outcome === 'loaded',
    hasFailed: outcome === 'failed',
    tryAgain: () => {
      setOutcome(undefined);
      void read();
    },
  };
}
