import { classifyMediaLink } from '#/chat/markdown/classifyMediaLink';
import { isListLine, NEW_WINDOW, SAFE_IN_MARKDOWN } from './answerMarkdown';
import { readBlocks } from './readAnswer';
import {
  MARKS,
  type AnswerBlock,
  type AnswerLine,
  type AnswerText,
  type Chip,
  type EditorValue,
  type LineElement,
  type Mark,
  type Paragraph,
  type WrittenLine,
} from './records';

/** What the document says, line by line. A line that reads as it was stored is given as it was stored. */
export function writeAnswer(document: readonly LineElement[]): EditorValue {
  return document.map(writeLine);
}

/** Whether two documents say the same. Files are compared by what they stand in, not byte by byte. */
export function isSameAnswer(first: EditorValue, second: EditorValue): boolean {
  return areSameLines(first.flat(), second.flat());
}

/** Lines never change, so what is typed in one leaves the others, and the files in them, alone. */
const written = new WeakMap<LineElement, readonly WrittenLine[]>();

function writeLine(line: LineElement): readonly WrittenLine[] {
  const known = written.get(line);
  if (known) return known;
  const lines = writeBlocks(line.children);
  const result = line.stored ? keepStored(line.stored, lines) : lines;
  written.set(line, result);
  return result;
}

function keepStored(stored: AnswerLine, lines: readonly WrittenLine[]): readonly WrittenLine[] {
  const before = writeBlocks(readBlocks(stored));
  const [first] = before;
  if (!first || !areSameLines(before, lines)) return lines;
  return [{ ...first, phrase: stored.phrase ?? '' }];
}

function areSameLines(first: readonly WrittenLine[], second: readonly WrittenLine[]): boolean {
  return (
    first.length === second.length &&
    first.every(({ phrase, url, fileName }, index) => {
      const other = second[index];
      return phrase === other?.phrase && url === other.url && fileName === other.fileName;
    })
  );
}

/** Paragraphs below each other are one line, with the empty ones between them. */
function writeBlocks(blocks: readonly AnswerBlock[]): readonly WrittenLine[] {
  const lines: WrittenLine[] = [];
  let text = '';
  const endText = () => {
    if (text.trim() !== '') lines.push({ phrase: text.replace(/^\s*\n|\n\s*$/g, '') });
    text = '';
  };
  for (const block of blocks) {
    if (block.type !== 'paragraph') {
      endText();
      lines.push(writeFile(block));
      continue;
    }
    const phrase = writeParagraph(block);
    if (classifyMediaLink(phrase.trim())) {
      endText();
      lines.push({ phrase });
    } else {
      const gap = isListLine(text) && isListLine(phrase) ? '\n ' : '\n';
      text = text === '' ? phrase : text + gap + phrase;
    }
  }
  endText();
  return lines;
}

function writeFile(block: Exclude<AnswerBlock, Paragraph>): WrittenLine {
  const { src } = block;
  if (block.type === 'embedVideo') return { phrase: src };
  if (block.type !== 'file') return { file: src, phrase: '', url: src };
  return { file: src, fileName: block.fileName, phrase: block.content, url: src };
}

function writeParagraph({ children }: Paragraph): string {
  return children.map((child) => ('text' in child ? writeText(child) : writeChip(child))).join('');
}

/** The markdown of a chip. */
export function writeChip(chip: Chip): string {
  if (chip.type === 'tag') return chip.tag;
  // A bracket would end the text too early.
  const text = chip.content.replaceAll('[', '(').replaceAll(']', ')');
  if (chip.type === 'email') return `[${text}](mailto:${chip.email})`;
  const address = SAFE_IN_MARKDOWN.test(chip.href)
    ? chip.href
    : chip.href.replaceAll('(', '%28').replaceAll(')', '%29');
  return `[${text}](${address})${chip.openInNewWindow ? NEW_WINDOW : ''}`;
}

const SIGNS: Readonly<Record<Mark, string>> = {
  bold: '**',
  italic: '_',
  underline: '__',
  strikethrough: '~~',
  tag: '',
};

function writeText(leaf: AnswerText): string {
  // Markdown knows no mark that begins or ends with a blank.
  const text = leaf.text.trim();
  if (text === '') return leaf.text;
  const start = leaf.text.indexOf(text);
  const marked = MARKS.filter((mark) => leaf[mark] === true).reduce(
    (inner, mark) =>
      mark === 'bold' && /\*\*.+\*\*/.test(inner) ? inner : SIGNS[mark] + inner + SIGNS[mark],
    text,
  );
  return leaf.text.slice(0, start) + marked + leaf.text.slice(start + text.length);
}
