import type { MessageParameter } from '#/chat/records';
import { QvrDateUtil } from '#/core/dates/QvrDateUtil';
import { OBJECT_REFERENCE_TYPES } from '#/core/utilities/objectReferenceTypes';
import { getReferenceTarget } from './chatReferences';
import { LINK_WITH_TARGET } from './mediaPatterns';

export interface ChatTextOptions {
  /** The company's words, which a text names as "[[tenant.mentor]]". */
  readonly globalVariables?: object | null;
  readonly globalsAsUpperCase?: boolean;
  /** What the agent has recognised, which a text names as "{{requester}}". */
  readonly paramValues?: Readonly<Record<string, MessageParameter>> | null;
  /** Bare addresses stay text. */
  readonly noExternalLinks?: boolean;
  /** Parameters stay text. */
  readonly noInternalLinks?: boolean;
}

/** Writes the text of a message as plain markdown. The order of the steps matters: each works on what the last one left. */
export function convertChatText(text: string, options: ChatTextOptions = {}): string {
  return STEPS.reduce((converted, step) => step(converted, options), text);
}

const STEPS: readonly ((text: string, options: ChatTextOptions) => string)[] = [
  normalizeBold,
  localizeIsoDates,
  replaceGlobals,
  linkBareUrls,
  expandReferenceLinks,
  replaceParamValues,
  bulletsToDashes,
  normalizeLineBreaks,
  stripLinkTargets,
];

/** Markdown takes "** done **" for stars: the blanks go outside. */
function normalizeBold(text: string): string {
  return text.replace(/\*{2}(.*?)\*{2}/g, (match, inner: string) => {
    const words = inner.trim();
    if (!words) return match;
    const start = inner.indexOf(words);
    const end = inner.length - start - words.length;
    return `${' '.repeat(start)}**${words}**${' '.repeat(end)}`;
  });
}

const ISO_DATE_TIME =
  /[0-9]{4}-[0-9]{2}-[0-9]{2}\s[0-9]{2}:[0-9]{2}:[0-9]{2}\.[0-9]{0,9}[+|-][0-9]{0,2}:[0-9]{0,2}/g;

function localizeIsoDates(text: string): string {
  return text.replace(ISO_DATE_TIME, writeDate);
}

/** What is no date stays as it was written. */
function writeDate(date: string): string {
  try {
    return new QvrDateUtil(date).getStandardDateFormat();
  } catch {
    return date;
  }
}

function replaceGlobals(
  text: string,
  { globalVariables, globalsAsUpperCase }: ChatTextOptions,
): string {
  if (!globalVariables) return text;
  return text.replace(/\[\[(\S+)\]\]/g, (match, path: string) => {
    const value = readPath(globalVariables, path.split('.'));
    if (value === undefined) return match;
    return globalsAsUpperCase ? value.toUpperCase() : value;
  });
}

/** Only own fields count, and only texts. A company may lack what its texts name, such as a phone number. */
function readPath(record: object, path: readonly string[]): string | undefined {
  let value: unknown = record;
  for (const name of path) {
    if (typeof value !== 'object' || value === null || !Object.hasOwn(value, name))
      return undefined;
    value = (value as Readonly<Record<string, unknown>>)[name];
  }
  if (value === null || value === undefined) return '';
  return typeof value === 'string' ? value : undefined;
}

const BARE_URL =
  /(https?:\/\/(?:www\.|(?!www))[a-zA-Z0-9][a-zA-Z0-9-]+[a-zA-Z0-9]\.[^\s]{2,}|www\.[a-zA-Z0-9][a-zA-Z0-9-]+[a-zA-Z0-9]\.[^\s]{2,}|https?:\/\/(?:www\.|(?!www))[a-zA-Z0-9]+\.[^\s]{2,}|www\.[a-zA-Z0-9]+\.[^\s]{2,})/g;

function linkBareUrls(text: string, { noExternalLinks }: ChatTextOptions): string {
  if (noExternalLinks) return text;
  return text.replace(BARE_URL, (address: string, _group: string, position: number) => {
    const isTarget = text[position - 1] === '(' || text[position - 2] === ']';
    const isLinkText = text[position - 1] === '[' && address.includes('](');
    return isTarget || isLinkText ? address : `[${address}](${address})`;
  });
}

function expandReferenceLinks(text: string): string {
  return text.replace(/.+/g, (line) =>
    replaceLinks(line, (match, words, reference) => {
      const [type = '', id] = reference.split(' ');
      const target = getReferenceTarget(type, id);
      return target === undefined ? match : `[${words}](${target})`;
    }),
  );
}

/**
 * Does what `line.replace(/\[(.*?)\]\((.*?)\)/g, write)` does, but looks at each sign once: with that pattern, a text of
 * many beginnings without an end holds the page up for seconds.
 */
function replaceLinks(
  line: string,
  write: (match: string, words: string, target: string) => string,
): string {
  let result = '';
  let position = 0;
  for (;;) {
    const start = line.indexOf('[', position);
    const middle = start < 0 ? -1 : line.indexOf('](', start + 1);
    const end = middle < 0 ? -1 : line.indexOf(')', middle + 2);
    // Where one link has no end, none behind it has.
    if (end < 0) return result + line.slice(position);
    result += line.slice(position, start);
    position = end + 1;
    result += write(
      line.slice(start, position),
      line.slice(start + 1, middle),
      line.slice(middle + 2, end),
    );
  }
}

function replaceParamValues(
  text: string,
  { paramValues, noInternalLinks }: ChatTextOptions,
): string {
  if (!paramValues) return text;
  return text.replace(/\{\{([^}]+)\}\}/g, (match, name: string) => {
    const value = Object.hasOwn(paramValues, name) ? paramValues[name] : undefined;
    return (value && writeParameter(value, noInternalLinks)) || match;
  });
}

function writeParameter(
  { entity, label, pk }: MessageParameter,
  noInternalLinks = false,
): string | undefined {
  if (!entity || !label || noInternalLinks) return label;
  if (entity === OBJECT_REFERENCE_TYPES.DATE) return writeDate(label);
  const isLinked =
    entity === OBJECT_REFERENCE_TYPES.ASSET || entity === OBJECT_REFERENCE_TYPES.USER;
  return isLinked && pk ? `[${label}](${getReferenceTarget(entity, String(pk))})` : label;
}

function bulletsToDashes(text: string): string {
  return text.replace(/\u2022(?=\s.\S)/g, '-');
}

/** In markdown only an empty line begins a new paragraph. A blank after the break holds the two lines together. */
export function normalizeLineBreaks(text: string): string {
  if (text.includes('\r\n')) return text.replace(/\r\n ?/g, '\n\n');
  if (text.includes('\n ')) return text.replace(/\n /g, '\n');
  return text.replace(/\n/g, '\n\n');
}

function stripLinkTargets(text: string, { noExternalLinks }: ChatTextOptions): string {
  return noExternalLinks ? text : text.replace(new RegExp(LINK_WITH_TARGET, 'g'), '$1');
}
