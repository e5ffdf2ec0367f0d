import type { ChatKitMessage } from './records';

/** Where a message stands in a run of one author's: first, inside or last. Absent, it stands alone. */
export type Attached = 'top' | true | 'bottom' | undefined;

type DatedMessage = Pick<ChatKitMessage, 'sys_date_created' | 'user_id'>;

const NOBODY: DatedMessage = { sys_date_created: null, user_id: null };
/** After more minutes than these a new run begins. */
const LONGEST_GAP = 15;

export function getAttached(
  message: DatedMessage,
  previous: DatedMessage = NOBODY,
  next: DatedMessage = NOBODY,
): Attached {
  const before = countMinutes(previous, message);
  const after = countMinutes(message, next);
  const samePrevious = previous.user_id === message.user_id;
  const sameNext = next.user_id === message.user_id;

  const isTop = (!samePrevious && sameNext) || (samePrevious && before > LONGEST_GAP);
  const isBottom = (samePrevious && !sameNext) || (sameNext && after > LONGEST_GAP);
  if (isTop !== isBottom) return isTop ? 'top' : 'bottom';
  const isInside = samePrevious && sameNext && before < LONGEST_GAP && after < LONGEST_GAP;
  return isInside || undefined;
}

function countMinutes(from: DatedMessage, to: DatedMessage): number {
  return Math.floor((readTime(to) - readTime(from)) / 60_000);
}

function readTime({ sys_date_created: date }: DatedMessage): number {
  return date == null ? 0 : Date.parse(date);
}
