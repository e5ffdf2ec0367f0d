import { useCallback, useEffect } from 'react';
import { shallowEqual } from 'react-redux';
import { useAppDispatch, useAppSelector } from '#/core/store/hooks';
import { getUserById } from '#/core/users/getUserById';
import { loadShownUser } from './loadShownUser';

/** One person's record for a view that knows only the id. Sees to it that the record is there, for every new id. */
export function useUserData(userId: number | null | undefined) {
  const dispatch = useAppDispatch();
  // One question for all of it: long lists have many names.
  const { userData, error, isWanted, connection } = useAppSelector((state) => {
    const user = getUserById(state, userId);
    return {
      userData: user,
      error: Boolean(userId && state.containersStatus.users[userId]?.error),
      // The command takes every known record for out of date where links to files aren't signed: each row of a list would ask.
      isWanted: !user || state.appUI.s3_signed_url_cfg.enabled,
      connection: state.ws.times_opened,
    };
  }, shallowEqual);
  const loadUserData = useCallback(() => {
    if (userId) dispatch(loadShownUser(userId));
  }, [dispatch, userId]);
  useEffect(() => {
    if (isWanted) loadUserData();
  }, [isWanted, loadUserData, connection]);
  return { userData, error, loadUserData };
}
