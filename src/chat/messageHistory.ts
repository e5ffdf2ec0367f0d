import { fetchList } from '#/backend/http/fetchList';
import type { ApiClient } from '#/backend/http/httpTypes';
import { passOver } from '#/core/store/passOver';
import type { Message, PageLinks } from './records';

type Messages = readonly Message[];

export interface History {
  /** Newest first. */
  readonly messages: Messages;
  /** Where it goes on; absent where the held history does. */
  readonly links?: PageLinks;
  /** Held messages that are to go. */
  readonly goneIds?: ReadonlySet<string>;
}

/** How far back a lost connection is made up for. */
const MOST_PAGES = 10;

export async function fetchPage(APIcall: ApiClient, url: string, preventShowError: boolean) {
  const page = await fetchList<Message>(APIcall, { url, token: true, preventShowError });
  return { messages: page.results, links: { next: page.next, prev: page.previous } };
}

/**
 * The newest page and, after a long absence, those behind it, back to the history that is held. What is held beyond a
 * gap goes, because no link would ever fill it; the links bring it back. So does what was deleted meanwhile.
 */
export async function fetchNewest(
  fetch: (url: string) => ReturnType<typeof fetchPage>,
  url: string,
  held: Messages,
  isHistoryHeld: boolean,
): Promise<History> {
  const heldIds = new Set(held.map(({ id }) => id));
  const joins = (page: Messages) => isHistoryHeld && page.some(({ id }) => heldIds.has(id));

  let { links, messages } = await fetch(url);
  let isJoined = joins(messages);
  for (let pages = 1; isHistoryHeld && !isJoined && links.next && pages < MOST_PAGES; pages += 1) {
    const older = await fetch(links.next).catch(passOver);
    if (!older) break;
    isJoined = joins(older.messages);
    messages = [...messages, ...older.messages];
    links = older.links;
  }
  const start = (isJoined && messages.at(-1)?.sys_date_created) || '';
  return {
    messages,
    links: isJoined ? undefined : links,
    goneIds: findMissing(held, messages, start),
  };
}

function findMissing(held: Messages, fetched: Messages, start: string): ReadonlySet<string> {
  const ids = new Set(fetched.map(({ id }) => id));
  const missing = held.filter(
    (message) => !ids.has(message.id) && message.sys_date_created > start,
  );
  return new Set(missing.map(({ id }) => id));
}
