import { useCallback, useEffect, useState } from 'react';
import type { LoadState } from './loadState';

/**
 * Loads what a page shows, and says how that stands: once for each `load`, so keep that in a `useCallback`. `reload`
 * also tries again after a failure.
 *
 * `const { state, reload } = useLoad(useCallback(() => dispatch(teamThunks.getTeams(page)), [dispatch, page]));`
 */
export function useLoad(load: () => Promise<unknown>) {
  const [asked, setAsked] = useState({});
  const [ended, setEnded] = useState<{ asked: object; load: typeof load; state: LoadState }>();
  useEffect(() => {
    let isNewest = true;
    const end = (state: LoadState) => {
      if (isNewest) setEnded({ asked, load, state });
    };
    load().then(
      () => end('ready'),
      () => end('failed'),
    );
    return () => {
      isNewest = false;
    };
  }, [asked, load]);
  const reload = useCallback(() => setAsked({}), []);
  const hasEnded = ended?.asked === asked && ended.load === load;
  return { state: hasEnded ? ended.state : ('loading' as const), reload };
}
