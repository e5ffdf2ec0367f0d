import type { Command } from '#/core/store/command';
import { passOver } from '#/core/store/passOver';
import { userLoadThunks } from '../users/userLoadCommands';

const PAUSE = 60_000;

/**
 * Links to pictures run out. After one failed, this loads the person's record with a new link. A record that came
 * a moment ago has no better one: then the picture itself is gone, and asking again would never end.
 */
export const renewUserPicture =
  (userId: number): Command<void> =>
  (dispatch, getState) => {
    const { loading, error, timestamp = 0 } = getState().containersStatus.users[userId] ?? {};
    if (!userId || loading || error || Date.now() - timestamp < PAUSE) return;
    // How it ended stands in the store.
    dispatch(userLoadThunks.addUserEntity(userId, true, true)).catch(passOver);
  };
