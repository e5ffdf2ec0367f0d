import { classifyMediaLink } from '#/chat/markdown/classifyMediaLink';
import { isListLine } from './answerMarkdown';
import type { AnswerLine, EditorValue, WrittenLine } from './records';

/**
 * The lines to save of an answer that was changed in the editor. Lines that are switched off were never in it: they
 * follow as they are stored.
 */
export function answerLinesFromEditor<Stored extends AnswerLine>(
  value: EditorValue,
  stored: readonly Stored[] = [],
): readonly (WrittenLine | Stored)[] {
  const lines = value.flat().filter(({ phrase, url }) => phrase.trim() !== '' || url);
  const merged = mergeTextLines(mergeListLines(lines));
  return [...merged.flatMap(splitLabel), ...stored.filter(({ active }) => active === false)];
}

/** Entries of a list that follow each other become one line. */
export function mergeListLines(lines: readonly WrittenLine[]): readonly WrittenLine[] {
  const merged: WrittenLine[] = [];
  for (const line of lines) {
    const last = merged.at(-1);
    if (last && isListEntry(last) && isListEntry(line)) {
      merged[merged.length - 1] = { ...line, phrase: `${last.phrase}\n ${line.phrase}` };
    } else merged.push(line);
  }
  return merged;
}

function isListEntry({ phrase, url, file }: WrittenLine): boolean {
  return isListLine(phrase) && !url && !file;
}

/** Texts that follow each other become one line. */
export function mergeTextLines(lines: readonly WrittenLine[]): readonly WrittenLine[] {
  const merged = [...lines];
  let at = 0;
  while (at < merged.length) {
    const head = merged[at];
    const next = merged[at + 1];
    if (head && next && canJoin(head, next)) {
      merged.splice(at, 2, { ...head, phrase: `${head.phrase}\n${next.phrase}` });
    } else at += head && classifyMediaLink(head.phrase.trim()) ? 1 : 2;
  }
  return merged;
}

function canJoin(head: WrittenLine, next: WrittenLine): boolean {
  const isMedia = [head, next].some(({ phrase }) => classifyMediaLink(phrase.trim()));
  return head.phrase !== '' && next.phrase !== '' && !next.file && !isMedia;
}

/** No conversation shows more than the first line of an attachment's label: the rest becomes a text of its own. */
function splitLabel(line: WrittenLine): readonly WrittenLine[] {
  const end = line.fileName ? line.phrase.indexOf('\n') : -1;
  if (end < 0) return [line];
  return [{ ...line, phrase: line.phrase.slice(0, end) }, { phrase: line.phrase.slice(end + 1) }];
}
