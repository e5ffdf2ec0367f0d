import { Editor, Path, Transforms, type Range } from 'slate';
import { ReactEditor } from 'slate-react';
import { toParagraph } from '../readAnswer';
import type { AnswerFile, AnswerMedia, Chip, Mark, TagChip } from '../records';

type Fields<Kind> = Kind extends unknown ? Omit<Kind, 'children'> : never;

/** What can be changed about a link. */
interface ChipFields {
  readonly content: string;
  readonly email?: string;
  readonly href?: string;
  readonly openInNewWindow?: boolean;
}

/** What the toolbar and its forms do to the text. All of it can be undone. */
export const editorCommands = {
  insertEmail: (editor: Editor, content: string, email: string) =>
    finish(editor, () => insertChip(editor, { type: 'email', content, email })),

  insertLink: (editor: Editor, content: string, href: string, openInNewWindow = false) =>
    finish(editor, () => insertChip(editor, { type: 'link', content, href, openInNewWindow })),

  insertImage: (editor: Editor, src: string) =>
    finish(editor, () => insertMedia(editor, { type: 'image', src })),

  insertFile: (editor: Editor, content: string, fileName: string, src: string) =>
    finish(editor, () => insertMedia(editor, { type: 'file', content, fileName, src })),

  insertEmbedVideo: (editor: Editor, src: string) =>
    finish(editor, () => insertMedia(editor, { type: 'embedVideo', src })),

  insertNativeVideo: (editor: Editor, src: string) =>
    finish(editor, () => insertMedia(editor, { type: 'nativeVideo', src })),

  /** Takes the mark away, or adds it where the text has no mark at all. */
  toggleMark(editor: Editor, mark: Mark): void {
    const marks = Editor.marks(editor) ?? {};
    if (Object.values(marks).some(Boolean)) Editor.removeMark(editor, mark);
    else Editor.addMark(editor, mark, true);
  },

  updateChip: (editor: Editor, chip: Chip, fields: ChipFields) =>
    finish(editor, () => {
      const at = ReactEditor.findPath(editor, chip);
      Transforms.setNodes(editor, fields, { at });
      selectTextBehind(editor, at);
    }),

  removeChip: (editor: Editor, chip: Chip) =>
    finish(editor, () => {
      const at = ReactEditor.findPath(editor, chip);
      selectTextBehind(editor, at);
      Transforms.removeNodes(editor, { at });
    }),

  moveTag: (editor: Editor, chip: TagChip, to: Range) =>
    finish(editor, () => {
      if (Editor.void(editor, { at: to })) return;
      const old = Editor.pathRef(editor, ReactEditor.findPath(editor, chip));
      Transforms.select(editor, to);
      insertChip(editor, { type: 'tag', tag: chip.tag });
      const at = old.unref();
      if (at) Transforms.removeNodes(editor, { at });
    }),
};

function finish(editor: Editor, change: () => void): void {
  // Before the page shows the change, too: whoever writes on at once loses no letter.
  if (editor.selection) focusEditor(editor, 1);
  change();
  focusEditor(editor);
}

/**
 * Goes back to the text, where it was changed once the page shows the change: on a slow device that takes a while. A file
 * may be read when its editor is long gone.
 */
export function focusEditor(editor: Editor, tries = 50): void {
  if (tries === 0 || !ReactEditor.isMounted(editor)) return;
  try {
    if (editor.operations.length === 0) {
      ReactEditor.focus(editor);
      return;
    }
  } catch {
    // The cursor stands in what isn't drawn yet.
  }
  setTimeout(() => focusEditor(editor, tries - 1), 10);
}

/** Puts the chip, and a blank, where the cursor is. */
export function insertChip(editor: Editor, chip: Fields<Chip>): void {
  leaveMedia(editor);
  const node = { ...chip, children: [{ text: '' }] } as Chip;
  Transforms.insertNodes(editor, [node, { text: ' ' }], { select: true });
}

/** Puts the picture, video or file below the text at the cursor, and the cursor below it. */
export function insertMedia(editor: Editor, media: Fields<AnswerFile | AnswerMedia>): void {
  leaveMedia(editor);
  const node = { ...media, children: [{ text: '' }] } as AnswerFile | AnswerMedia;
  Transforms.insertNodes(editor, [node, toParagraph('')], { select: true });
}

/** Nobody can write in a picture: the cursor goes to a new paragraph below it. False when it isn't in one. */
export function leaveMedia(editor: Editor): boolean {
  if (!editor.selection) Transforms.select(editor, Editor.end(editor, []));
  leaveChip(editor);
  const medium = Editor.void(editor);
  if (!medium) return false;
  Transforms.insertNodes(editor, toParagraph(''), { at: Path.next(medium[1]), select: true });
  return true;
}

/** Nor in a link: the cursor goes behind it. */
export function leaveChip(editor: Editor): void {
  const [node, at] = (editor.selection && Editor.void(editor)) ?? [];
  if (node && at && editor.isInline(node)) selectTextBehind(editor, at);
}

function selectTextBehind(editor: Editor, at: Path): void {
  Transforms.select(editor, Editor.start(editor, Path.next(at)));
}
