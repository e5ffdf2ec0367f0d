/** A piece of a converted text: words, or an element around more of them. */
export type ChatNode = string | ChatElement;

export interface ChatElement {
  readonly tag: 'p' | 'strong' | 'em' | 'ul' | 'ol' | 'li' | 'a' | 'img';
  readonly attributes?: {
    readonly href?: string;
    readonly src?: string;
    readonly alt?: string;
    readonly start?: number;
  };
  readonly children: readonly ChatNode[];
}

const MARKUP = /[\\`*_[\]<&]|^\s*(?:[-+=#>~]|\d+[.)])|^(?: {4}|\t)/m;

/** Whether a text may be more than words and paragraphs. Most of what people write isn't, and needs no parser. */
export function hasMarkup(text: string): boolean {
  return MARKUP.test(text);
}

/** Addresses and the server's dates, which the reader of messages draws, too. */
const MEANT = /:\/\/|www\.|\d-\d\d\s\d\d:/i;

/** Whether a text is drawn otherwise than it is written, where its links and dates count, too. */
export function isMoreThanWords(text: string): boolean {
  return hasMarkup(text) || MEANT.test(text);
}

/** What the parser makes of a text without markup. */
export function readPlainText(text: string): readonly ChatNode[] {
  return text
    .split(/\n\s*\n/)
    .map((paragraph) => paragraph.trim())
    .filter(Boolean)
    .map((paragraph) => ({ tag: 'p', children: [paragraph] }));
}

/** A text that can be read while its parser is on its way: without the signs, which would only flash up. */
export function removeMarkup(text: string): string {
  return text.replace(/!?\[([^\]]*)\]\([^)]*\)/g, '$1').replace(/\*\*?|`/g, '');
}
