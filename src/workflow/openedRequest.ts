import { NewestLoad } from '#/core/store/NewestLoad';

/**
 * The one request that is open. What was asked for another, before this one was opened, is dropped: its answer would
 * put one request's task, or scratch, into the other.
 */
export const openedRequest = new NewestLoad();
