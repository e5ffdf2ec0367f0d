import { useCallback, useEffect, useState } from 'react';
import type { LoadState } from './loadState';

interface Ending<Answer> {
  readonly load: () => Promise<Answer>;
  readonly asked: object;
  readonly state: LoadState;
  readonly failure?: unknown;
}

/**
 * Loads what a page shows, and says how that stands: once for each `load`, so keep that in a `useCallback`. `reload`
 * also tries again after a failure, whose error is `failure`.
 *
 * `const { state, answer, reload } = useLoad(useCallback(() => dispatch(teamThunks.getTeams(page)), [dispatch, page]));`
 *
 * `answer` is the newest one: an older load that ends later changes nothing. It stays until the next is there. With
 * `setAnswer` a page lays over it what somebody has just saved.
 */
export function useLoad<Answer>(load: () => Promise<Answer>) {
  const [asked, setAsked] = useState({});
  const [ended, setEnded] = useState<Ending<Answer>>();
  const [answer, setAnswer] = useState<Exclude<Answer, 'dropped'>>();
  useEffect(() => {
    let isNewest = true;
    load().then(
      (found) => {
        if (!isNewest) return;
        if (found !== 'dropped') setAnswer(() => found as Exclude<Answer, 'dropped'>);
        setEnded({ load, asked, state: 'ready' });
      },
      (failure: unknown) => {
        if (!isNewest) return;
        setEnded((last) => {
          const isAnswered = last?.load === load && last.state !== 'failed';
          return { load, asked, state: isAnswered ? 'outdated' : 'failed', failure };
        });
      },
    );
    return () => {
      isNewest = false;
    };
  }, [asked, load]);
  const reload = useCallback(() => setAsked({}), []);
  const { state, failure } =
    ended?.load === load && ended.asked === asked
      ? ended
      : { state: 'loading' as const, failure: undefined };
  return { state, answer, setAnswer, failure, reload };
}
