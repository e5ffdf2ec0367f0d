import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { describeFailure } from '#/backend/http/describeFailure';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { selectEntity } from '#/core/entities/entitySelectors';
import type { Command } from '#/core/store/command';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { Task } from '../records';

export interface KeptTask {
  /** As it is, or as it was last while it is asked for again. */
  readonly task: Task | undefined;
  /** It is in the store, and for this person, so that something can be done about it. */
  readonly isThere: boolean;
  /** All that is known of it has been read. */
  readonly isLoaded: boolean;
  readonly hasFailed: boolean;
  readonly failure?: TaskFailure;
  /** Reads it once more: after a failure, or when only a full read tells what has happened. */
  readonly tryAgain: () => Promise<void>;
}

interface TaskFailure {
  /** There is no such task, or not for this person. */
  readonly isHidden: boolean;
  readonly reason: string;
}

type Load = (taskId: number) => Command<Promise<unknown>>;

/**
 * The task that a page is about. It is read when the page opens and after a lost connection, and again when the list
 * beside the page has started over and taken it out of the store. `load` puts it there. Give the page a key of the task.
 */
export function useKeptTask(taskId: number, load: Load): KeptTask {
  const dispatch = useAppDispatch();
  const stored = useAppSelector((state) => selectEntity(state, 'tasks', taskId));
  const isBusy = useAppSelector(({ cases }) => cases.cardsState[taskId]?.isDoingAction === true);
  const reconnections = useAppSelector(({ ws }) => Math.max(1, ws.times_opened));
  const [last, setLast] = useState(stored);
  if (stored && stored !== last) setLast(stored);

  const [outcome, setOutcome] = useState<'loaded' | TaskFailure>();
  const running = useRef<Promise<void>>(undefined);
  const read = () => {
    running.current ??= dispatch(readTask(taskId, load)).then((result) => {
      running.current = undefined;
      setOutcome(result);
    });
    return running.current;
  };

  const readAgain = useEffectEvent(() => void read());
  useEffect(() => readAgain(), [taskId, reconnections]);

  // Lists tell nothing of the tasks around. One that is being discarded is gone for good.
  const state = !stored ? 'lost' : stored.parent_info ? 'whole' : 'partial';
  const isWanted = state !== 'whole' && !isBusy;
  useEffect(() => {
    if (isWanted) readAgain();
  }, [state, isWanted]);

  const failure = outcome === 'loaded' ? undefined : outcome;
  return {
    task: stored ?? last,
    isThere: stored !== undefined && !failure?.isHidden,
    isLoaded: outcome === 'loaded',
    hasFailed: failure !== undefined,
    failure,
    tryAgain: () => {
      if (failure) setOutcome(undefined);
      return read();
    },
  };
}

function readTask(taskId: number, load: Load): Command<Promise<'loaded' | TaskFailure>> {
  return async (dispatch) => {
    try {
      await dispatch(load(taskId));
    } catch (error) {
      const status = isHttpFailure(error) ? error.status : undefined;
      const isHidden = !taskId || status === 403 || status === 404;
      return { isHidden, reason: describeFailure(error) };
    }
    return 'loaded';
  };
}
