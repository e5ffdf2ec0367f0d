import { getTellwynID } from '#/agent/tellwynSelectors';
import type { RootState } from '#/core/store/rootState';
import type { Message } from './records';

/**
 * Whether a message may have services called in its reader's name. Only those of the agent and of the server itself
 * may: people can put whatever they like into theirs.
 */
export function mayCallServices(state: RootState, { user_id: writerId }: Message): boolean {
  return (writerId ?? null) === null || writerId === getTellwynID(state);
}
