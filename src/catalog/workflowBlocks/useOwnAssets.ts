import { Mutex } from 'es-toolkit/promise';
import { useEffect, useState } from 'react';
import { useAppDispatch } from '#/core/store/hooks';
import { passOver } from '#/core/store/passOver';
import { useBusyBlock } from '#/workflow/blocks/WorkflowStep';
import { assetThunks } from '../equipment/assetCommands';
import type { Asset } from '../records';

/** Two blocks of one task would overtake each other for ever. */
const turns = new Mutex();

/**
 * What the person has of one top shelf; nothing while it is on its way or didn't come. The page behind the workflow may
 * show all equipment, which is loaded again at the end.
 */
export function useOwnAssets(shelf: 'Hardware' | 'Software') {
  const dispatch = useAppDispatch();
  const [attempt, setAttempt] = useState(1);
  const [answer, setAnswer] = useState<{ attempt: number; assets?: readonly Asset[] }>();
  useEffect(() => {
    let isCurrent = true;
    const load = async () => {
      await turns.acquire();
      try {
        return isCurrent ? await dispatch(assetThunks.loadAssets(shelf)) : [];
      } finally {
        turns.release();
      }
    };
    load().then(
      (assets) => {
        if (!isCurrent) return;
        // The page behind has asked for its own list meanwhile.
        if (assets === 'dropped') setAttempt(attempt + 1);
        else setAnswer({ attempt, assets });
      },
      () => setAnswer({ attempt }),
    );
    return () => {
      isCurrent = false;
    };
  }, [dispatch, shelf, attempt]);
  useEffect(
    () => () => {
      dispatch(assetThunks.loadAssets()).catch(passOver);
    },
    [dispatch],
  );
  const isLoading = answer?.attempt !== attempt;
  useBusyBlock(isLoading);
  return {
    assets: isLoading ? undefined : answer.assets,
    hasFailed: !isLoading && !answer.assets,
    retry: () => setAttempt(attempt + 1),
  };
}
