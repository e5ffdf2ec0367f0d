import { useCallback, useEffect, useState, type ReactNode } from 'react';
import { FailureFrame } from '#/app/start/FailureFrame';
import { useRetries } from '#/app/start/useRetries';
import type { Command } from '#/core/store/command';
import { useAppDispatch } from '#/core/store/hooks';

interface HelloBoundaryProps {
  /** What the frame starts when it comes up: an entry of `helloActions`. */
  readonly hello: () => Command<Promise<void>>;
  /** What it ends when it goes away. */
  readonly goodbye?: () => Command;
  readonly children?: ReactNode;
}

/** Starts what a frame needs. When that fails it says so in the frame's place, and starts anew by itself or on request. */
export function HelloBoundary({ hello, goodbye, children }: HelloBoundaryProps) {
  const dispatch = useAppDispatch();
  const [hasFailed, setFailed] = useState(false);
  const start = useCallback(() => {
    dispatch(hello()).then(
      () => setFailed(false),
      () => setFailed(true),
    );
  }, [dispatch, hello]);

  useEffect(() => {
    start();
    return () => {
      if (goodbye) dispatch(goodbye());
    };
  }, [dispatch, start, goodbye]);

  useRetries(hasFailed, start);

  const handleTryAgain = () => {
    setFailed(false);
    start();
  };
  return hasFailed ? <FailureFrame of="start" onTryAgain={handleTryAgain} /> : children;
}
