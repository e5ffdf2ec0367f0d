export interface QRParameters {
  /** What the person is to say to the agent. */
  readonly phrase: string | null;
  readonly submit: string | null;
  readonly kbSource?: string;
  readonly kbId?: string;
  /** Every other parameter, as a record of its own. */
  readonly params: readonly Readonly<Record<string, string>>[];
}

/** Readers for links that QR codes, the agent and outside pages carry. */
export const legacyUrlHelpers = { getQRParamsFromQueryString, getParameterByName };

function getQRParamsFromQueryString(queryText = ''): QRParameters {
  const { phrase, submit, kbSource, kbId, ...others } = readPairs(queryText);
  return {
    phrase: phrase ? decodeLoosely(phrase) : null,
    submit: submit || null,
    ...(kbSource && { kbSource }),
    ...(kbId && { kbId }),
    params: Object.entries(others).map(([name, value]) => ({ [name]: decodeLoosely(value) })),
  };
}

/** Null without the parameter, "" for one without a value. */
function getParameterByName(name = '', url = ''): string | null {
  const pattern = `[?&]${escapeForPattern(name)}(?:=([^&#]*)|&|#|$)`;
  const match = new RegExp(pattern).exec(decode(url, decodeURIComponent));
  if (!match) return null;
  return decode((match[1] ?? '').replaceAll('+', ' '), decodeURIComponent);
}

/** A record without a prototype, so that no name in a link can reach one. */
function readPairs(queryText: string): Readonly<Record<string, string>> {
  const pairs = Object.create(null) as Record<string, string>;
  for (const [, name, value] of queryText.matchAll(/([^?=&]+)(?:=([^&]*))?/g)) {
    if (name) pairs[name] = value ?? '';
  }
  return pairs;
}

/** Leaves the escapes of a URL's own signs, and reads "+" as a blank only before a word. */
function decodeLoosely(text: string): string {
  return decode(text, decodeURI).replace(/\+(?=[\p{L}\p{N}_])/gu, ' ');
}

/** A text with a broken escape stays as it is. */
function decode(text: string, decodeEscapes: (text: string) => string): string {
  try {
    return decodeEscapes(text);
  } catch {
    return text;
  }
}

function escapeForPattern(text: string): string {
  return text.replace(/[.*+?^${}()|[\]\\]/g, String.raw`\$&`);
}
