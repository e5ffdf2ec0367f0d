import { useCallback, useEffect, useRef } from 'react';
import { useLoad } from '#/core/store/useLoad';

/**
 * `useLoad` for what the server makes in a job. The signal tells that nobody waits for it any more: something else was
 * asked for, or the page was left.
 */
export function useJobLoad<Answer>(load: (signal: AbortSignal) => Promise<Answer>) {
  const running = useRef<AbortController>(undefined);
  useEffect(() => () => running.current?.abort(), []);
  return useLoad(
    useCallback(() => {
      running.current?.abort();
      running.current = new AbortController();
      return load(running.current.signal);
    }, [load]),
  );
}
