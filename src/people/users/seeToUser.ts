import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { userLoadThunks } from './userLoadCommands';

const PAUSE = 3_000;
const tries = new Map<number, number>();

/** For views that draw somebody. A record that failed is tried again when another view wants it. */
export const seeToUser =
  (userId: number): Command<void> =>
  (dispatch, getState) => {
    const { error, loading } = getState().containersStatus.users[userId] ?? {};
    const isTriedAgain =
      Boolean(error) && !loading && Date.now() - (tries.get(userId) ?? 0) > PAUSE;
    if (isTriedAgain) tries.set(userId, Date.now());
    // The outcome stands in the store.
    dispatch(userLoadThunks.addUserEntity(userId, isTriedAgain)).catch(passOver);
  };
