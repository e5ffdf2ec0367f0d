import { describe, expect, test } from 'vitest';
import { hasMarkup, isMoreThanWords, readPlainText, type ChatNode } from './chatNodes';
import { findParagraphMedia } from './classifyMediaLink';
import { convertChatText, type ChatTextOptions } from './convertChatText';
import { parseMarkdown } from './parseMarkdown';

const TENANT = { globalVariables: { tenant: { name: 'Acme', phone_number: null } } };
const ANN = { entity: 'users.QvrUser', label: 'Ann', pk: 7 };
const DAY = new Date('2021-03-04T14:30:00Z').toLocaleDateString();

describe('a text becomes plain markdown', () => {
  test.each<[text: string, converted: string, options?: ChatTextOptions]>([
    ['** done **, ****', ' **done** , ****'],
    ['On 2021-03-04 14:30:00.123456+00:00', `On ${DAY}`],
    ['2021-03-04T14:30:00.123+00:00', '2021-03-04T14:30:00.123+00:00'],
    ['2021-03-04 14:30:00.+0:', '2021-03-04 14:30:00.+0:'],
    ['[[tenant.name]]', 'Acme', TENANT],
    ['[[tenant.name]]', 'ACME', { ...TENANT, globalsAsUpperCase: true }],
    ['Call [[tenant.phone_number]]!', 'Call !', TENANT],
    [
      '[[tenant.nickname]] [[constructor]] [[tenant]]',
      '[[tenant.nickname]] [[constructor]] [[tenant]]',
      TENANT,
    ],
    ['[[tenant.name]][[tenant.name]]', '[[tenant.name]][[tenant.name]]', TENANT],
    ['See https://a.example/b now', 'See [https://a.example/b](https://a.example/b) now'],
    ['See https://a.example/b now', 'See https://a.example/b now', { noExternalLinks: true }],
    ['[b](https://a.example/b)', '[b](https://a.example/b)'],
    ['[https://a.example](https://a.example)', '[https://a.example](https://a.example)'],
    ['[Ann](users.QvrUser 12 x)', '[Ann](/app/contacts/12)'],
    ['[Shoes](catalog.QvrCategory 3.4)', '[Shoes](/app/shop/3/4)'],
    ['[Shoes](catalog.QvrCategory 3.4.5)', '[Shoes](/app/shop/3)'],
    ['[Shop](catalog.QvrCategory)', '[Shop](/app/shop)'],
    ['[Ann](users.QvrUser)', '[Ann](users.QvrUser)'],
    ['[Reset](snow.KB 0a1b)', '[Reset](snow.KB/0a1b)'],
    ['Hi {{requester}}', 'Hi [Ann](/app/contacts/7)', { paramValues: { requester: ANN } }],
    ['Hi {{requester}}', 'Hi Ann', { paramValues: { requester: ANN }, noInternalLinks: true }],
    [
      '{{x}}{{constructor}}',
      'Mouse{{constructor}}',
      { paramValues: { x: { entity: 'catalog.QvrProduct', label: 'Mouse' } } },
    ],
    ['{{day}}', 'soon', { paramValues: { day: { entity: 'Sys.DateTime', label: 'soon' } } }],
    ['• one\n• two', '- one\n\n- two'],
    ['•one • a', '•one • a'],
    ['a\r\n b\nc', 'a\n\nb\nc'],
    ['a\n b\nc', 'a\nb\nc'],
    ['[My Docs](https://a.example){:target="_blank"}', '[My Docs](https://a.example)'],
    [
      '[My-Docs](https://a.example){:target="_blank"}',
      '[My-Docs](https://a.example){:target="_blank"}',
    ],
  ])('%s', (text, converted, options) => {
    expect(convertChatText(text, options)).toBe(converted);
  });
});

const ALL = ['strong', 'link', 'emphasis', 'list', 'listItem'];

test.each<[text: string, types: readonly string[], nodes: readonly ChatNode[]]>([
  ['Run `ls` now', ALL, [{ tag: 'p', children: ['Run ', ' now'] }]],
  [
    '**a** [b](/c)',
    ['link'],
    [{ tag: 'p', children: ['a', ' ', { tag: 'a', attributes: { href: '/c' }, children: ['b'] }] }],
  ],
  [
    '# One\n\n# Two',
    ALL,
    [
      { tag: 'p', children: ['One'] },
      { tag: 'p', children: ['Two'] },
    ],
  ],
  [
    'Press <Enter>, <b>then</b> </Enter>',
    ALL,
    [{ tag: 'p', children: ['Press ', '<Enter>', ', ', 'then', ' ', '</Enter>'] }],
  ],
  ['a  \nb', ALL, [{ tag: 'p', children: ['a', '\n', 'b'] }]],
  [
    '[x](java&#10;script:alert) [y](data:text/html,z)',
    ALL,
    [{ tag: 'p', children: ['x', ' ', 'y'] }],
  ],
  [
    '- one\n- two',
    ALL,
    [
      {
        tag: 'ul',
        attributes: { start: undefined },
        children: [
          { tag: 'li', children: ['one'] },
          { tag: 'li', children: ['two'] },
        ],
      },
    ],
  ],
  ['![a](https://b.example/c.png)', ALL, [{ tag: 'p', children: [] }]],
])('only some markdown is drawn: %s', (text, types, nodes) => {
  expect(parseMarkdown(text, types)).toEqual(nodes);
});

test.each([
  ['[a](', '[a]('],
  ['![a](b', '![a](b'],
])('a text of many beginnings without an end is soon converted: %s', (unit, converted) => {
  const start = performance.now();
  expect(convertChatText(unit.repeat(2500))).toBe(converted.repeat(2500));
  expect(performance.now() - start).toBeLessThan(1000);
});

test.each(['> ', '1. '])('a text of nothing but "%s" can be read', (sign) => {
  expect(JSON.stringify(parseMarkdown(`${sign.repeat(1000)}end`, ALL))).toContain('"end"');
});

test.each([
  'Lunch?',
  '12:30, by the bicycles :)',
  'One\n\nTwo\nthree',
  "It's 100% (really) - isn't it?",
  'おつかれさま! {{name}}',
])('what needs no parser reads the same with it: %s', (text) => {
  expect(hasMarkup(text)).toBe(false);
  expect(readPlainText(text)).toEqual(parseMarkdown(text, ALL));
});

test.each([
  'www.acme.com/help',
  'Due 2024-05-01 12:30:00.0+00:00',
  'Tom &amp; Jerry',
  '<b>Late</b>',
])('is drawn otherwise than it is written: %s', (text) => {
  expect([isMoreThanWords(text), isMoreThanWords('Lunch at 12:30?')]).toEqual([true, false]);
});

test.each(['1. a', '- a', '# a', '> a', '    a', 'a\n===', 'a\n---', '~~~\na', 'R&amp;D', '1) a'])(
  'markdown that is no paragraph goes to the parser: %s',
  (text) => {
    expect(parseMarkdown(text, ALL)).not.toEqual(readPlainText(text));
    expect(hasMarkup(text)).toBe(true);
  },
);

test.each([
  ['https://www.youtube.com/watch?v=abc-1', 'embedVideo'],
  ['https://vimeo.com/channels/staff/12', 'embedVideo'],
  ['https://a.example/b.mp4?c', 'nativeVideo'],
  ['https://a.example/b.PNG', 'imageLink'],
  ['![plan](https://a.example/b)', 'imageLink'],
  ['https://a.example/b.png is broken, please fix', undefined],
  ['[clip](https://a.example/b.mp4)', undefined],
  ['www.youtube.com/watch?v=abc', undefined],
])('%s is drawn as %s', (paragraph, kind) => {
  expect(findParagraphMedia(paragraph)).toBe(kind);
});
