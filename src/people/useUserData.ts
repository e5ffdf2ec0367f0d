import { useCallback, useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getUserById } from '#/core/users/getUserById';
import { usersThunks } from './userCommands';

/** One person's record for a view that knows only the id. Asks for it when the view appears, and for every new id. */
export function useUserData(userId: number | null | undefined) {
  const dispatch = useAppDispatch();
  const userData = useAppSelector((state) => getUserById(state, userId));
  const error = useAppSelector(({ containersStatus }) =>
    Boolean(userId && containersStatus.users[userId]?.error),
  );
  const loadUserData = useCallback(() => {
    // The outcome stands in the store.
    if (userId) dispatch(usersThunks.addUserEntity(userId)).catch(() => undefined);
  }, [dispatch, userId]);
  useEffect(loadUserData, [loadUserData]);
  return { userData, error, loadUserData };
}
