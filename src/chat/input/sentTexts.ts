import { isEqual } from 'es-toolkit/predicate';
import { CHAT_MESSAGE_TYPES, type Message } from '../records';

/**
 * Texts that have left by the socket. Nothing tells whether one has reached the server until it comes back as a
 * message: it may have gone into a connection that was already dead.
 */
export interface SentTexts {
  /** Oldest first. */
  readonly waiting: readonly string[];
  /** Given back to their author, who may have to send them again. */
  readonly returned: readonly string[];
  /** Date of the newest message when the first of them left. */
  readonly since: string;
  /** Messages that have been recognised as one of them. */
  readonly arrivedIds: readonly string[];
  readonly origin: SentTextOrigin;
}

/** Where the texts come back as messages, and as whose: the agent's window may show another conversation by then. */
export interface SentTextOrigin {
  readonly channelId: string;
  readonly userId: number | null;
}

export const NOTHING_SENT: SentTexts = {
  waiting: [],
  returned: [],
  since: '',
  arrivedIds: [],
  origin: { channelId: '', userId: null },
};

export function addSent(
  sent: SentTexts,
  text: string,
  messages: readonly Message[],
  origin: SentTextOrigin,
): SentTexts {
  const isFirst = sent.waiting.length === 0 || !isEqual(sent.origin, origin);
  return {
    origin,
    waiting: [...sent.waiting, text],
    returned: [],
    since: isFirst ? (messages.at(-1)?.sys_date_created ?? '') : sent.since,
    arrivedIds: isFirst ? [] : sent.arrivedIds,
  };
}

interface Written {
  readonly text: string;
  readonly sent: SentTexts;
}

/** Stops waiting for what has arrived. A text that was given back, and arrives after all, leaves the input again. */
export function noteArrivals<Draft extends Written>(
  draft: Draft,
  messages: readonly Message[],
): Draft {
  const { since, arrivedIds, origin } = draft.sent;
  const arrived = messages.filter(
    ({ id, sys_date_created: date, type, user_id: author }) =>
      author === origin.userId &&
      type === CHAT_MESSAGE_TYPES.MESSAGE &&
      date > since &&
      !arrivedIds.includes(id),
  );
  if (arrived.length === 0) return draft;

  const waiting = [...draft.sent.waiting];
  const returned = [...draft.sent.returned];
  let { text } = draft;
  for (const message of arrived) {
    const returnedText = takeOut(returned, message.text);
    if (returnedText) text = withoutStart(text, returnedText);
    // The server may have tidied the text up: then it is the oldest one.
    else if (!takeOut(waiting, message.text)) waiting.shift();
  }
  const ids = [...arrivedIds, ...arrived.map(({ id }) => id)];
  return { ...draft, text, sent: { ...draft.sent, waiting, returned, arrivedIds: ids } };
}

/** Puts what has not arrived back into the input, before what was written since. */
export function giveBack<Draft extends Written>(draft: Draft): Draft {
  const { waiting } = draft.sent;
  const text = [...waiting, draft.text].filter(Boolean).join('\n');
  return { ...draft, text, sent: { ...draft.sent, waiting: [], returned: waiting } };
}

function takeOut(texts: string[], text: string): string | undefined {
  const place = texts.findIndex((one) => one.trim() === text.trim());
  return place < 0 ? undefined : texts.splice(place, 1)[0];
}

function withoutStart(text: string, start: string): string {
  return `${text}\n`.startsWith(`${start}\n`) ? text.slice(start.length + 1) : text;
}
