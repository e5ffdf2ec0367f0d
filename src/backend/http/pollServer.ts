import { delay } from 'es-toolkit/promise';
import { watchSession } from '#/core/store/sessionEnd';
import { unlessDropped } from '#/core/store/unlessDropped';
import type { CommandCallOptions, ApiClient, HttpResponse } from './httpTypes';

export interface PollOptions<Body> extends Omit<CommandCallOptions, 'url' | 'success' | 'error'> {
  readonly url: string;
  /** Milliseconds from each answer to the next question. */
  readonly wait: number;
  /** Milliseconds before the first question. */
  readonly firstWait?: number;
  /** After so many answers it ends, finished or not. */
  readonly bound?: number;
  /** Ends it with its page. Without one it goes on, wherever the person goes. */
  readonly signal?: AbortSignal;
  /** Whether to ask again. Also the place to show how far it has come. */
  readonly isRunning: (answer: HttpResponse<Body>) => boolean;
}

/**
 * Asks until something is finished, and gives the last answer; at the `bound` that is one which still runs. The server's
 * jobs have `pollJob`. This is for what tells its state in another way:
 *
 *     const file = await pollServer<Blob>(APIcall, {
 *       url, token: true, responseType: 'blob', wait: 500, bound: 100,
 *       isRunning: ({ type }) => type === 'application/json',
 *     });
 *     if (file === 'dropped') return;
 *
 * A call that fails ends it, too. It gives 'dropped' once its signal is aborted or the person has signed out.
 */
export function pollServer<Body>(
  APIcall: Pick<ApiClient, 'get'>,
  { wait, firstWait = 0, bound = Infinity, signal, isRunning, ...call }: PollOptions<Body>,
): Promise<HttpResponse<Body> | 'dropped'> {
  const hasSessionEnded = watchSession();
  const isDropped = () => signal?.aborted === true || hasSessionEnded();
  // An abort ends the pause at once.
  const pause = (time: number) => delay(time, { signal });

  const ask = async () => {
    if (firstWait) await pause(firstWait);
    for (let answers = 1; !isDropped(); answers += 1) {
      const answer = await APIcall.get<Body>(call);
      if (isDropped()) break;
      if (!isRunning(answer) || answers >= bound) return answer;
      await pause(wait);
    }
    return 'dropped';
  };
  return unlessDropped(ask(), isDropped);
}
