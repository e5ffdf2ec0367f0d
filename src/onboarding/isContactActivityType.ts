import { ACTIVITY_TYPES } from './records';

/** Whether an activity of this type names a person to turn to. */
export function isContactActivityType(type: string | undefined): boolean {
  return type === ACTIVITY_TYPES.CHAT_REMINDER || type === ACTIVITY_TYPES.PROFILE_ACTIVITY;
}
