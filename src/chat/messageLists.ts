import { isEqual } from 'es-toolkit/predicate';
import type { Message } from './records';

type Messages = readonly Message[];

/**
 * A conversation with a message that has come in. One that is there already is replaced where it stands; a new one
 * goes behind those of the same moment.
 */
export function putMessage(held: Messages = [], message: Message): Messages {
  const position = held.findLastIndex(({ id }) => id === message.id);
  if (position >= 0) return isEqual(held[position], message) ? held : held.with(position, message);
  return [...held, message].sort(compareByTime);
}

/**
 * A conversation with a page of its history, which comes newest first. The page's copies win, and go before held ones
 * of the same moment. A message that says nothing new stays the very object it was.
 */
export function mergePage(held: Messages = [], page: Messages): Messages {
  const heldById = new Map(held.map((message) => [message.id, message]));
  const merged = new Map<string, Message>();
  for (const message of page.toReversed()) {
    const known = heldById.get(message.id);
    if (!merged.has(message.id)) {
      merged.set(message.id, known && isEqual(known, message) ? known : message);
    }
  }
  for (const message of held) if (!merged.has(message.id)) merged.set(message.id, message);
  const next = [...merged.values()].sort(compareByTime);
  const isSame = next.length === held.length && next.every((message, at) => message === held[at]);
  return isSame ? held : next;
}

function compareByTime(one: Message, other: Message): number {
  if (one.sys_date_created === other.sys_date_created) return 0;
  return one.sys_date_created < other.sys_date_created ? -1 : 1;
}
