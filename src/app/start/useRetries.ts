import { useEffect, useEffectEvent } from 'react';

const FIRST_PAUSE = 3000;
const LONGEST_PAUSE = 60_000;

/** Tries again for as long as something is missing: after ever longer pauses, and at once when the connection is back. */
export function useRetries(isMissing: boolean, retry: () => void): void {
  const tryAgain = useEffectEvent(retry);
  useEffect(() => {
    if (!isMissing) return undefined;
    let timer: ReturnType<typeof setTimeout>;
    const wait = (pause: number) => {
      timer = setTimeout(() => {
        tryAgain();
        wait(Math.min(pause * 2, LONGEST_PAUSE));
      }, pause);
    };
    const handleOnline = () => tryAgain();
    wait(FIRST_PAUSE);
    window.addEventListener('online', handleOnline);
    return () => {
      clearTimeout(timer);
      window.removeEventListener('online', handleOnline);
    };
  }, [isMissing]);
}
