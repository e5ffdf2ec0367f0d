import { useCallback, useEffect, useState } from 'react';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';

interface HelloStatus {
  readonly hasFailed: boolean;
  readonly tryAgain: () => void;
}

/**
 * Runs a frame's hello when the frame comes up: `useHello(helloActions.homeHello)`. Once it has failed, the frame
 * shows a `FailureFrame` with `tryAgain`.
 */
export function useHello(hello: () => Command<Promise<void>>): HelloStatus {
  const dispatch = useAppDispatch();
  const [hasFailed, setFailed] = useState(false);
  const start = useCallback(() => {
    dispatch(hello()).catch(() => setFailed(true));
  }, [dispatch, hello]);

  useEffect(start, [start]);
  const tryAgain = () => {
    setFailed(false);
    start();
  };
  return { hasFailed, tryAgain };
}
