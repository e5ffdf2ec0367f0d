import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { selectEntity } from '#/core/entities/entitySelectors';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import type { RootState } from '#/core/store/rootState';
import type { Task } from '../records';
import { LOOKING_AGAIN, myRequestsThunks } from './myRequestsCommands';

/** A request with all that belongs to it, read when its page opens and whenever something has happened to it. */
export function useRequest(requestId: number) {
  const dispatch = useAppDispatch();
  // The store holds one request, which may still be that of the address before.
  const request = useAppSelector(({ requests: { request: held } }) =>
    held?.id === requestId ? held : undefined,
  );
  const listed = useAppSelector((state) => selectNewestRequest(state, requestId));
  const [hasFailed, setFailed] = useState(false);
  const load = useCallback(
    (options: Parameters<typeof myRequestsThunks.getRequestDetailinfo>[1]) =>
      dispatch(myRequestsThunks.getRequestDetailinfo(requestId, options)).then(
        () => setFailed(false),
        () => setFailed(true),
      ),
    [dispatch, requestId],
  );
  // The page says itself why it has nothing to show.
  const isMissing = request === undefined;
  const loadFirst = useEffectEvent(() => void load({ preventShowError: isMissing }));
  useEffect(() => loadFirst(), [requestId]);
  const isOutdated = request !== undefined && readChange(listed) > readChange(request);
  useEffect(() => {
    if (isOutdated) void load(LOOKING_AGAIN);
  }, [isOutdated, load]);

  return {
    request,
    title: (request ?? listed)?.title,
    hasFailed,
    tryAgain: () => {
      setFailed(false);
      void load({ preventShowError: isMissing });
    },
  };
}

/** What was pushed of a request may be newer than what the list of requests holds. */
export function selectNewestRequest(state: RootState, requestId: number): Task | undefined {
  const pushed = selectEntity(state, 'tasks', requestId);
  const listed = selectEntity(state, 'requests', requestId);
  return readChange(pushed) > readChange(listed) ? pushed : listed;
}

function readChange(task: Task | undefined): number {
  return Date.parse(task?.sys_date_updated ?? '') || 0;
}
