import { ACTION_TYPES } from '#/core/actionTypes';
import type { Effect } from './effect';

const ENDS: readonly string[] = [
  ACTION_TYPES.USER_LOGOUT,
  ACTION_TYPES.CLEAR_SESSION,
  ACTION_TYPES.IMPERSONATING_START,
];

/** Whether somebody else goes on after this action, or the same person in another name. */
export const isSessionEnd = ({ type }: { readonly type: string }) => ENDS.includes(type);

let endedSessions = 0;

/**
 * For work that takes its time: whether the person for whom it began has signed out since, or acts in another name.
 * `const hasSessionEnded = watchSession(); ... if (hasSessionEnded()) return;`
 */
export function watchSession(): () => boolean {
  const before = endedSessions;
  return () => endedSessions !== before;
}

/** Lets `watchSession` know. */
export const noticeSessionEnd: Effect = (startListening) => {
  startListening({
    predicate: isSessionEnd,
    effect: () => {
      endedSessions += 1;
    },
  });
};
