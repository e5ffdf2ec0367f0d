/*
 * Builds the Slate editor for answers by wrapping its methods: the overrides handle their special
 * cases and mostly pass on to the originals. Typing and Enter can turn markdown into chips,
 * Backspace can turn a chip into text again, and pasting lets in only known nodes. Whatever route
 * a change takes, normalizing then restores the shape of lines, paragraphs and media. The cursor
 * is moved out of chips and media before text is inserted, since both are void.
 */
import {
  createEditor,
  Editor,
  Element,
  Node,
  Path,
  Range,
  Transforms,
  type NodeEntry,
} from 'slate';
import { withHistory } from 'slate-history';
import { withReact } from 'slate-react';
import { classifyMediaLink } from '#/chat/markdown/classifyMediaLink';
import { CHIP, findVideoPage } from '../answerMarkdown';
import { toChip, toParagraph } from '../readAnswer';
import type { AnswerElement, Chip, LineElement } from '../records';
import { writeChip } from '../writeAnswer';
import { insertChip, insertMedia, leaveChip, leaveMedia } from './editorCommands';

/**
 * The group holds the alternatives of `CHIP` together; without it `$` could apply to the last one
 * only.
 */
const CHIP_BEFORE_CURSOR = new RegExp(`(?:${CHIP.source})$`);

/** An editor that knows what an answer is made of, and turns markdown into links while it is typed. */
export function createAnswerEditor(): Editor {
  const editor = withHistory(withReact(createEditor()));
  // Taken before the overrides below are assigned, or these would call themselves.
  const { insertText, insertBreak, deleteBackward, normalizeNode } = editor;

  editor.isInline = isChip;
  // Chips are void too, so a chip is both inline and void, which is how `leaveChip` tells it from
  // media.
  editor.isVoid = (element) => element.type !== 'line' && element.type !== 'paragraph';
  editor.normalizeNode = (entry, options) => {
    // Ours goes first, because Slate's own normalizing removes children that don't fit beside
    // their siblings, where `mendShape` wraps or lifts them. After a repair the entry is out of
    // date, so the pass ends; Slate visits the changed nodes again.
    if (!mendShape(editor, entry)) normalizeNode(entry, options);
  };
  editor.insertText = (text, options) => {
    leaveChip(editor);
    // A blank that completes a chip isn't inserted itself, as `insertChip` already puts one behind
    // the chip.
    if (text !== ' ' || !convertTyped(editor)) insertText(text, options);
  };
  editor.insertBreak = () => {
    // In a picture, Enter only leads to a new paragraph below. Behind a typed tag it makes the
    // chip and breaks nothing; behind a typed link it is an ordinary break.
    if (!leaveMedia(editor) && !convertTyped(editor, 'tag')) insertBreak();
  };
  editor.deleteBackward = (unit) => {
    if (unit === 'character') openChipBefore(editor);
    deleteBackward(unit);
  };
  takeOnlyOwnNodes(editor);
  showPastedVideos(editor);
  return editor;
}

export function isChip(node: unknown): node is Chip {
  return (
    Element.isElement(node) &&
    (node.type === 'email' || node.type === 'link' || node.type === 'tag')
  );
}

/** Lines hold paragraphs and media, paragraphs hold texts and chips, and behind media there is room to write. */
function mendShape(editor: Editor, [node, path]: NodeEntry): boolean {
  if (node === editor) {
    const stray = editor.children.findIndex((child) => 'text' in child || child.type !== 'line');
    if (stray >= 0) {
      Transforms.wrapNodes(editor, { type: 'line', children: [] }, { at: [stray] });
      return true;
    }
    const [first] = editor.children;
    // Only the first line needs this: above a picture in a later line there is a line to write in.
    // `readAnswer` does the same on opening.
    if (first && 'children' in first && first.children[0] && isMedia(first.children[0])) {
      Transforms.insertNodes(editor, toParagraph(''), { at: [0, 0] });
      return true;
    }
    if (first) return false;
    Transforms.insertNodes(editor, { type: 'line', children: [toParagraph('')] }, { at: [0] });
    return true;
  }
  if (!Element.isElement(node)) return false;
  if (node.type === 'line') {
    // A pasted line can land inside another one. Unwrapping keeps its content and drops the inner
    // line.
    if (path.length > 1) {
      Transforms.unwrapNodes(editor, { at: path });
      return true;
    }
    const stray = node.children.findIndex((child) => !isBlock(child));
    if (stray >= 0) {
      Transforms.wrapNodes(editor, toParagraph(), { at: [...path, stray] });
      return true;
    }
    const last = node.children.at(-1);
    // A line without children is left to Slate, which gives it an empty text; the next pass wraps
    // that in a paragraph.
    if (!last || !isMedia(last)) return false;
    Transforms.insertNodes(editor, toParagraph(''), { at: [...path, node.children.length] });
    return true;
  }
  if (node.type !== 'paragraph') return false;
  const inner = (node.children as readonly Node[]).findIndex(isBlock);
  if (inner < 0) return false;
  Transforms.liftNodes(editor, { at: [...path, inner], voids: true });
  return true;
}

function isBlock(node: Node): boolean {
  return Element.isElement(node) && !isChip(node);
}

function isMedia(node: Node): boolean {
  return isBlock(node) && (node as AnswerElement).type !== 'paragraph';
}

/** The markdown of a chip before the cursor becomes the chip. */
function convertTyped(editor: Editor, only?: 'tag'): boolean {
  const { selection } = editor;
  if (!selection || !Range.isCollapsed(selection)) return false;
  const { path, offset } = selection.anchor;
  const node = Node.get(editor, path);
  const found = 'text' in node && CHIP_BEFORE_CURSOR.exec(node.text.slice(0, offset));
  // Markdown of a picture stays text, as it does in `readChips`.
  if (!found || found.groups?.picture || (only && !found.groups?.[only])) return false;
  const start = { path, offset: found.index };
  Transforms.delete(editor, { at: { anchor: start, focus: selection.anchor } });
  insertChip(editor, toChip(found));
  return true;
}

/** Behind a chip, Backspace gives back what it was typed as, open at its end. */
function openChipBefore(editor: Editor): void {
  const { selection } = editor;
  // Above offset 0 there is text to delete first, such as the blank behind a new chip.
  if (!selection || !Range.isCollapsed(selection) || selection.anchor.offset > 0) return;
  const { path } = selection.anchor;
  // A first child has nothing before it, and `Path.previous` throws for index 0.
  if (!path.at(-1)) return;
  const at = Path.previous(path);
  const chip = Node.get(editor, at);
  if (!isChip(chip)) return;
  // Keeps Slate from merging the texts around the removed chip before its markdown is in place.
  Editor.withoutNormalizing(editor, () => {
    Transforms.removeNodes(editor, { at });
    Transforms.insertText(editor, writeChip(chip).replace(/\)$/, '').replace('](mailto:', ']('));
  });
}

/**
 * The fields that must be strings. `openInNewWindow` is optional and therefore not asked for.
 */
const FIELDS: Readonly<Record<string, readonly string[]>> = {
  line: [],
  paragraph: [],
  email: ['content', 'email'],
  link: ['content', 'href'],
  tag: ['tag'],
  image: ['src'],
  embedVideo: ['src'],
  nativeVideo: ['src'],
  file: ['content', 'fileName', 'src'],
};

/** Other pages have editors of this kind too. What they copy is pasted as text. */
function takeOnlyOwnNodes(editor: Editor): void {
  const { insertFragment, insertFragmentData } = editor;
  editor.insertFragment = (fragment, options) => {
    if (!fragment.every(isOwnNode)) throw new Error('This was copied from another editor.');
    leaveMedia(editor);
    // If normalizing ran in between, `mendShape` would add a paragraph behind a pasted picture and
    // `leaveMedia` a second one.
    Editor.withoutNormalizing(editor, () => {
      insertFragment(fragment, options);
      leaveMedia(editor);
    });
  };
  editor.insertFragmentData = (data) => {
    try {
      return insertFragmentData(data);
    } catch {
      // On false, `withReact` goes on to `insertTextData`, which is how a refused fragment ends up
      // as text.
      return false;
    }
  };
}

/** Whether a record from outside is a whole document. */
export function isAnswerDocument(value: unknown): value is LineElement[] {
  // Only the kinds of nodes and their fields are checked, not how they are nested; that is left to
  // `mendShape`.
  return (
    Array.isArray(value) &&
    value.length > 0 &&
    value.every((line: unknown) => isOwnNode(line) && (line as LineElement).type === 'line')
  );
}

function isOwnNode(node: unknown): boolean {
  if (typeof node !== 'object' || node === null) return false;
  const record = node as Readonly<Record<string, unknown>>;
  if (typeof record.text === 'string') return true;
  const fields = typeof record.type === 'string' ? FIELDS[record.type] : undefined;
  return (
    fields !== undefined &&
    fields.every((name) => typeof record[name] === 'string') &&
    (record.type !== 'embedVideo' || findVideoPage(record.src as string) !== undefined) &&
    Array.isArray(record.children) &&
    record.children.every(isOwnNode)
  );
}

/** The address of a video shows the video, and is written below it. */
function showPastedVideos(editor: Editor): void {
  const { insertTextData } = editor;
  editor.insertTextData = (data) => {
    leaveMedia(editor);
    const text = data.getData('text/plain').trim();
    const isFile = !/\s/.test(text) && classifyMediaLink(text) === 'nativeVideo';
    if (findVideoPage(text)) insertMedia(editor, { type: 'embedVideo', src: text });
    else if (isFile) insertMedia(editor, { type: 'nativeVideo', src: text });
    // Runs for a video as well: `insertMedia` has left the cursor in the paragraph below it, where
    // the address now goes.
    return insertTextData(data);
  };
}
