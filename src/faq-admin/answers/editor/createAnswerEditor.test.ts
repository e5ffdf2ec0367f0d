/*
 * Runs the real editor without a page: stored lines are read into a document, changed through the
 * editor's methods or Slate's transforms, and written back for comparison. This covers the round
 * trip, the mending of the document's shape and the handling of pasted fragments.
 */
import { Editor, Transforms } from 'slate';
import { expect, test } from 'vitest';
import { readAnswer } from '../readAnswer';
import type { AnswerLine, LineElement } from '../records';
import { isSameAnswer, writeAnswer } from '../writeAnswer';
import { createAnswerEditor } from './createAnswerEditor';

const FILE = `data:application/pdf;base64,${'A'.repeat(1000)}`;

const STORED: readonly AnswerLine[] = [
  { phrase: 'A desk', url: 'https://files.aldermoor.example/desk.png' },
  { phrase: 'Ask  [HR](hr@acme.test), **now** \n\nor {#name}' },
  { phrase: '1. a\n2. [b](https://b.test)' },
  { phrase: 'vimeo.com/123' },
  { phrase: '' },
];

test('an answer that is opened, changed and changed back says what is stored, and a change leaves the other lines alone', () => {
  const editor = createAnswerEditor();
  editor.children = readAnswer(STORED);
  const say = () => writeAnswer(editor.children as LineElement[]);
  // The baseline is what is written, not `STORED` itself, because the empty last line isn't
  // written.
  const stored = say();
  // Assigning `children` marks nothing as changed, so only `force` makes the editor check every
  // node.
  Editor.normalize(editor, { force: true });
  expect(isSameAnswer(say(), stored)).toBe(true);

  const end = Editor.end(editor, [2]);
  Transforms.select(editor, end);
  editor.insertText('!');
  expect(
    say()
      .flat()
      .map(({ phrase }) => phrase),
  ).toEqual([
    'A desk',
    'Ask  [HR](hr@acme.test), **now** \n\nor {#name}',
    '1. a\n2. [b](https://b.test)!',
    'vimeo.com/123',
  ]);
  // The cursor is behind the '!', at an offset above 0, so no chip is opened and just that
  // character goes.
  editor.deleteBackward('character');
  expect(isSameAnswer(say(), stored)).toBe(true);
});

test('a new file is written whole, and behind it there is room to write on', () => {
  const editor = createAnswerEditor();
  editor.children = readAnswer([{ phrase: 'Read this' }]);
  const file = { type: 'file', content: 'Policy', fileName: 'p.pdf', src: FILE } as const;
  Transforms.insertNodes(editor, { ...file, children: [{ text: '' }] }, { at: [0, 1] });
  expect(writeAnswer(editor.children as LineElement[])).toEqual([
    [{ phrase: 'Read this' }, { file: FILE, fileName: 'p.pdf', phrase: 'Policy', url: FILE }],
  ]);
  // Nobody inserted this paragraph: normalizing added it behind the file. Without it the path [0,
  // 2] would not exist and the call would throw.
  expect(Editor.string(editor, [0, 2])).toBe('');
});

test('behind a pasted picture people write on below it, and a pasted video has the address of one', () => {
  const editor = createAnswerEditor();
  editor.children = readAnswer([{ phrase: 'Look' }]);
  const paste = (type: 'image' | 'embedVideo', src: string) => {
    Transforms.select(editor, Editor.end(editor, []));
    editor.insertFragment([{ type, src, children: [{ text: '' }] }]);
  };
  paste('image', 'https://a.test/desk.png');
  editor.insertText('There');
  // 'x' is no video page. The fragment is refused before anything is inserted, so the lines below
  // stay three.
  expect(() => paste('embedVideo', 'x')).toThrow('another editor');
  const lines = writeAnswer(editor.children as LineElement[]).flat();
  expect(lines.map(({ phrase, url }) => url ?? phrase)).toEqual([
    'Look',
    'https://a.test/desk.png',
    'There',
  ]);
});
