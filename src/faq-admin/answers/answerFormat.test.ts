/*
 * Checks the way of an answer from its stored lines to the editor's document and back.
 * `readAnswer` turns phrases into blocks, `writeAnswer` turns blocks into groups of lines, and
 * `answerLinesFromEditor` flattens and merges such groups for a save. Two promises are held to: a
 * line that nobody touched comes back word for word, and a line that has to be written anew still
 * gives the expected Markdown.
 */
import { expect, test } from 'vitest';
import { answerLinesFromEditor } from './answerLinesFromEditor';
import { readAnswer, toParagraph } from './readAnswer';
import type { AnswerLine, LineElement } from './records';
import { isSameAnswer, writeAnswer } from './writeAnswer';

const PICTURE = 'https://files.aldermoor.example/desk.png';
const POLICY = 'https://files.aldermoor.example/policy.pdf?token=1';

/** What the reader makes of a phrase, with what each chip shows in angle brackets and bold texts in stars. */
function show(phrase: string): string {
  const blocks = readAnswer([{ phrase }]).flatMap((line) => line.children);
  return blocks
    .map((block) => {
      // A video is a block of its own between two empty paragraphs, so a lone video address shows
      // as `|(embedVideo)|`.
      if (block.type !== 'paragraph') return `(${block.type})`;
      return block.children
        .map((child) => {
          // Only bold gets its stars here; a text with another mark would show as if it were
          // plain.
          if ('text' in child) return child.bold ? `*${child.text}*` : child.text;
          return child.type === 'tag' ? `<${child.tag}>` : `<${child.content}>`;
        })
        .join('');
    })
    .join('|');
}

test.each([
  ['Ask  the desk ', 'Ask  the desk '],
  ['the [portal](https://acme.test/p), then', 'the <portal>, then'],
  ['[A page](https://acme.test/a_(b)?q=1#c){:target="_blank"}.', '<A page>.'],
  ['[HR](mailto:hr@acme.test)! Or [me](https://me.test)', '<HR>! Or <me>'],
  ['Hello {#first_name}, hi', 'Hello <{#first_name}>, hi'],
  ['So **very** good', 'So *very* good'],
  ['**never closed', '**never closed'],
  ['One\n\nTwo [x](https://x.test)', 'One||Two <x>'],
  ['1. [x](https://x.test)\n 2. y', '1. [x](https://x.test)\n 2. y'],
  ['Watch https://youtu.be/abc to learn how', 'Watch https://youtu.be/abc to learn how'],
  ['https://youtu.be/abc', '|(embedVideo)|'],
  ['vimeo.com/123', '|(embedVideo)|'],
  ['![desk](https://acme.test/desk.png)', '![desk](https://acme.test/desk.png)'],
])('%j is shown as %j, and comes back when something beside it has changed', (phrase, shown) => {
  expect(show(phrase)).toBe(shown);
  // Only the children are left of each line, so the phrase has to be built from them instead of
  // being handed back as stored.
  const document = readAnswer([{ phrase }]).map(forgetStored);
  expect(writeAnswer(document)).toEqual([[{ phrase }]]);
});

const STORED: readonly AnswerLine[] = [
  { phrase: 'Two  blanks\n\n_and_ a line \n', url: null },
  { phrase: 'A label that pictures lose', url: PICTURE },
  { phrase: '', url: POLICY },
  { phrase: '[HR](hr@acme.test)' },
  { phrase: ' ' },
];

test('what nobody has touched is given back as it was stored, whatever happens around it', () => {
  const document = readAnswer(STORED);
  const before = writeAnswer(document);
  expect(isSameAnswer(before, writeAnswer(readAnswer(STORED)))).toBe(true);

  // A line added at the end must not make the others be rewritten. The blank line goes, and a
  // `url` of null comes back as undefined.
  const changed = writeAnswer([...document, toLine('More')]);
  expect(isSameAnswer(before, changed)).toBe(false);
  expect(changed.flat().map(({ phrase, url }) => [phrase, url])).toEqual([
    ['Two  blanks\n\n_and_ a line \n', undefined],
    ['A label that pictures lose', PICTURE],
    ['', POLICY],
    ['[HR](hr@acme.test)', undefined],
    ['More', undefined],
  ]);
  // Each stored line is a group of its own, so index 2 is the policy. Its file name is taken from
  // the address without the query.
  expect(changed[2]).toEqual([{ phrase: '', url: POLICY, file: POLICY, fileName: 'policy.pdf' }]);
});

test('marks stand close to their words, and no bracket ends a link early', () => {
  const texts = [{ text: 'Read ' }, { text: 'this ', bold: true }, { text: 'x', italic: true }];
  const link = {
    type: 'link',
    content: 'form [B]',
    href: 'https://a.test/)',
    children: [{ text: '' }],
  } as const;
  const line: LineElement = {
    type: 'line',
    children: [
      { type: 'paragraph', children: texts },
      toParagraph('', { ...link, children: [{ text: '' }] }, ''),
    ],
  };
  // The blank in bold `this ` moves outside the stars, `[B]` turns into `(B)`, and the `)` of the
  // address is written as %29.
  expect(writeAnswer([line])).toEqual([
    [{ phrase: 'Read **this** _x_\n[form (B)](https://a.test/%29)' }],
  ]);
});

const FILE = { file: POLICY, fileName: 'policy.pdf', url: POLICY };

test.each([
  ['texts become one', [{ phrase: 'A' }, { phrase: 'B' }], [{ phrase: 'A\nB' }]],
  ['so do lists', [{ phrase: '1. a' }, { phrase: '2. b' }], [{ phrase: '1. a\n 2. b' }]],
  [
    'an attachment stays, whatever its label and the text below it',
    [{ phrase: 'Policy - 2027', ...FILE }, { phrase: '1. Fill it in' }, { phrase: 'Send it' }],
    [{ phrase: 'Policy - 2027', ...FILE }, { phrase: '1. Fill it in\nSend it' }],
  ],
  [
    'videos stay alone',
    [{ phrase: 'A' }, { phrase: 'https://youtu.be/abc' }, { phrase: 'B' }],
    [{ phrase: 'A' }, { phrase: 'https://youtu.be/abc' }, { phrase: 'B' }],
  ],
  ['nothing is no line', [{ phrase: ' ' }], []],
])('before a save, %s', (_rule, lines, saved) => {
  // The attachment case: its label looks like a list entry because of the "- ", but its `url` and
  // `file` keep it out of the list merge. The two texts are then joined to it, and it is split
  // again at the first line break, which leaves "Policy - 2027" alone as the label.
  expect(answerLinesFromEditor([lines])).toEqual(saved);
});

test('lines that are switched off follow as they are stored', () => {
  const off = { eid: 'L2', phrase: 'Old', active: false };
  // The stored line `x` is switched on, so the editor's value replaces it; only `off` is added,
  // with its `eid`.
  const lines = answerLinesFromEditor([[{ phrase: 'New' }]], [{ phrase: 'x', active: true }, off]);
  expect(lines).toEqual([{ phrase: 'New' }, off]);
});

function toLine(text: string): LineElement {
  return { type: 'line', children: [toParagraph(text)] };
}

function forgetStored({ children }: LineElement): LineElement {
  return { type: 'line', children };
}
