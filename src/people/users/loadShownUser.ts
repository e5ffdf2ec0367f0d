import { isHttpFailure } from '#/backend/http/httpFailure';
import type { LoadStatus } from '#/core/containersStatus/containersStatusState';
import type { Command } from '#/core/store/command';
import { userLoadThunks } from './userLoadCommands';

interface Failure {
  readonly status: number | undefined;
  readonly date: number;
  /** The number of the connection at that time. */
  readonly connection: number;
}

const PAUSE = 3_000;

/** The server would say so again. */
const REFUSALS: readonly unknown[] = [403, 404, 410];

/** By what the store holds of each failed load: a sign-out forgets them all. */
const failures = new WeakMap<LoadStatus, Failure>();

/**
 * For views that draw somebody: sees to it that the record is there. One that got lost on its way is asked for again when
 * the next view wants it, but not every moment.
 */
export const loadShownUser =
  (userId: number): Command<void> =>
  (dispatch, getState) => {
    const readStatus = () => getState().containersStatus.users[userId];
    const connection = getState().ws.times_opened;
    const status = readStatus();
    const hasFailed = Boolean(status?.error && !status.loading);
    const isTriedAgain = hasFailed && canHelp(status && failures.get(status), connection);
    dispatch(userLoadThunks.addUserEntity(userId, isTriedAgain, true)).catch((error: unknown) => {
      const failed = readStatus();
      // Whoever comes later only hears that it has failed.
      if (!failed?.error || failures.has(failed)) return;
      const answer = isHttpFailure(error) ? error.status : undefined;
      failures.set(failed, { status: answer, date: Date.now(), connection });
    });
  };

function canHelp(failure: Failure | undefined, connection: number): boolean {
  if (!failure) return true;
  if (REFUSALS.includes(failure.status)) return false;
  return failure.connection !== connection || Date.now() - failure.date > PAUSE;
}
