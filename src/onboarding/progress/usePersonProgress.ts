import { useCallback, useEffect } from 'react';
import { isHttpFailure } from '#/backend/http/httpFailure';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { useLoad } from '#/core/store/useLoad';
import { getUserById } from '#/core/users/getUserById';
import { getManagerId } from '#/people/getManagerId';
import { performanceThunks } from '../performanceCommands';
import { getPerformanceDetailForUser, type PerformedActivity } from './progressSelectors';

const NONE: readonly PerformedActivity[] = [];

/** One person's activities of one role, for as long as they are shown. Without a role, nothing is loaded. */
export function usePersonProgress(userID: number, type: string | undefined) {
  const dispatch = useAppDispatch();
  const load = useCallback(
    async () => type && dispatch(performanceThunks.loadPerformanceDetailList(userID, type)),
    [dispatch, type, userID],
  );
  const { state, answer, failure, reload } = useLoad(load);
  useEffect(
    () => () => {
      dispatch(performanceThunks.closePerformanceDetail());
    },
    [dispatch],
  );
  const activities = useAppSelector((store) => getPerformanceDetailForUser(store, userID));
  const user = useAppSelector((store) => getUserById(store, userID));
  const manager = useAppSelector((store) => getUserById(store, getManagerId(user)));
  // What was loaded before may be that of another role.
  return {
    state,
    reload,
    /** There is no such person. */
    isMissing: !userID || (isHttpFailure(failure) && failure.status === 404),
    isKnown: answer !== undefined,
    activities: answer ? activities : NONE,
    user,
    manager,
  };
}
