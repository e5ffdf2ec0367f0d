/*
 * Runs one export at a time for the table and keeps the address of the finished file. Each start
 * has an `AbortController` of its own, held in a ref so that `cancel` and the unmount can reach
 * it.
 */
import { useEffect, useRef, useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import type { Query } from '#/backend/http/httpTypes';
import { passOver } from '#/core/store/passOver';
import { exportInteractions } from './exportInteractions';

/**
 * The export of what the table shows. A file that is ready is offered until the table shows something else: `shown` names
 * that.
 */
export function useInteractionsCsvExport(shown: string) {
  const dispatch = useAppDispatch();
  const [isRunning, setRunning] = useState(false);
  const [file, setFile] = useState<string>();
  const [seen, setSeen] = useState(shown);
  // Set while rendering, so that React renders again before an outdated file is painted. The
  // comparison keeps this from looping.
  if (seen !== shown) {
    setSeen(shown);
    setFile(undefined);
  }
  const running = useRef<AbortController>(undefined);
  useEffect(() => () => running.current?.abort(), []);

  const start = async (query: Query) => {
    const own = new AbortController();
    running.current = own;
    setFile(undefined);
    setRunning(true);
    const url = await dispatch(exportInteractions(query, own.signal)).catch(passOver);
    // Whoever aborted has already reset the state, or the component is gone.
    if (own.signal.aborted) return;
    setFile(url);
    setRunning(false);
  };
  const cancel = () => {
    running.current?.abort();
    setRunning(false);
  };
  return { isRunning, file, start, cancel };
}
