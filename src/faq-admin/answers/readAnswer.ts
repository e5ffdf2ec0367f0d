import { IMAGE_FILE, MEDIA_FILE } from '#/chat/markdown/mediaPatterns';
import { CHIP, findVideoPage, isListLine } from './answerMarkdown';
import type { AnswerBlock, AnswerLine, Chip, LineElement, Paragraph } from './records';

/** The document in which an answer is edited. Of an answer without lines it is an empty one. */
export function readAnswer(lines: readonly AnswerLine[]): LineElement[] {
  const [first = { type: 'line', children: [toParagraph('')] }, ...rest] = lines.map(readLine);
  // Whoever wants to write above a picture needs a place for it.
  const top = first.children[0]?.type === 'paragraph' ? [] : [toParagraph('')];
  return [{ ...first, children: [...top, ...first.children] }, ...rest];
}

function readLine(stored: AnswerLine): LineElement {
  return { type: 'line', stored, children: readBlocks(stored) };
}

/** What a stored line shows. */
export function readBlocks({ phrase, url }: AnswerLine): AnswerBlock[] {
  const text = phrase ?? '';
  if (url) return [readFile(url, text), toParagraph('')];
  if (isListLine(text)) return [toParagraph(text)];
  if (findVideoPage(text)) {
    return [{ type: 'embedVideo', src: text, children: [{ text: '' }] }, toParagraph('')];
  }
  return text
    .split('\n')
    .map((part) => (part.includes('**') ? readBold(part) : toParagraph(...readChips(part))));
}

function readFile(url: string, phrase: string): AnswerBlock {
  const children = [{ text: '' }];
  if (IMAGE_FILE.test(url)) return { type: 'image', src: url, children };
  if (MEDIA_FILE.test(url)) return { type: 'nativeVideo', src: url, children };
  const fileName = url.split('/').at(-1)?.split('?')[0] ?? '';
  return { type: 'file', content: phrase || fileName, fileName, src: url, children };
}

/** Links in such a text stay as they are written. */
function readBold(text: string): Paragraph {
  const parts = text.split(/\*\*([^*]+)\*\*/);
  const texts = parts.map((part, index) =>
    index % 2 ? { text: part, bold: true } : { text: part },
  );
  const filled = texts.filter((part) => part.text !== '');
  return { type: 'paragraph', children: filled.length > 0 ? filled : [{ text: '' }] };
}

/** Texts and chips in turn, beginning and ending with a text. */
function readChips(text: string): (string | Chip)[] {
  const found = CHIP.exec(text);
  if (!found) return [text];
  const end = found.index + found[0].length;
  const [next = '', ...others] = readChips(text.slice(end));
  if (found.groups?.picture) return [`${text.slice(0, end)}${next as string}`, ...others];
  return [text.slice(0, found.index), toChip(found), next, ...others];
}

/** The chip that `CHIP` has found in a text. */
export function toChip({ groups = {} }: RegExpExecArray): Chip {
  const { emailText = '', email, linkText = '', address, target, tag = '' } = groups;
  const children = [{ text: '' }];
  if (email) return { type: 'email', content: emailText, email, children };
  if (!address) return { type: 'tag', tag, children };
  const openInNewWindow = Boolean(target);
  return { type: 'link', content: linkText, href: address, openInNewWindow, children };
}

export function toParagraph(...parts: readonly (string | Chip)[]): Paragraph {
  return {
    type: 'paragraph',
    children: parts.map((part) => (typeof part === 'string' ? { text: part } : part)),
  };
}
