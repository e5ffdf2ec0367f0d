import { useCallback, useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getUserById } from '#/core/users/getUserById';
import { userLoadThunks } from './userLoadCommands';

/** One person's record for a view that knows only the id. Sees to it that the record is there, for every new id. */
export function useUserData(userId: number | null | undefined) {
  const dispatch = useAppDispatch();
  const userData = useAppSelector((state) => getUserById(state, userId));
  const error = useAppSelector(({ containersStatus }) =>
    Boolean(userId && containersStatus.users[userId]?.error),
  );
  const loadUserData = useCallback(() => {
    // The outcome stands in the store.
    if (userId) dispatch(userLoadThunks.addUserEntity(userId)).catch(() => undefined);
  }, [dispatch, userId]);
  // The command takes every known record for out of date where links to files aren't signed: each row of a list would ask.
  const isWanted = useAppSelector(
    (state) => !getUserById(state, userId) || state.appUI.s3_signed_url_cfg.enabled,
  );
  useEffect(() => {
    if (isWanted) loadUserData();
  }, [isWanted, loadUserData]);
  return { userData, error, loadUserData };
}
