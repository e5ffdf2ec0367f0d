import type { Message } from '#/chat/records';

/** In milliseconds. After a longer pause the time is shown, and a new run begins. */
const PAUSE = 900_000;

/** Where a message stands between its neighbours. */
export interface EntryMarks {
  readonly isFirstMessage: boolean;
  readonly isLastMessage: boolean;
  readonly hideAvatar: boolean;
  readonly showTimeStamp: boolean;
}

/** Messages of one person that follow each other are one run: a picture at its start, small corners inside. */
export function markEntry(
  message: Message,
  previous: Message | undefined,
  next: Message | undefined,
): EntryMarks {
  const continuesRun = isSameAuthor(previous, message) && previous?.type !== 'system';
  const isPauseNext = next !== undefined && isFarApart(message, next);
  const isCutOff = next === undefined || next.type === 'system';
  return {
    isFirstMessage: !continuesRun || isFarApart(message, previous),
    isLastMessage: isCutOff || isPauseNext || !isSameAuthor(next, message),
    hideAvatar: continuesRun,
    showTimeStamp: isCutOff || isPauseNext,
  };
}

function isSameAuthor(one: Message | undefined, other: Message): boolean {
  return one !== undefined && Number(one.user_id) === Number(other.user_id);
}

/** A time that can't be read counts as close. */
function isFarApart(one: Message, other: Message | undefined): boolean {
  const distance = Date.parse(one.sys_date_created) - Date.parse(other?.sys_date_created ?? '');
  return Math.abs(distance) > PAUSE;
}
