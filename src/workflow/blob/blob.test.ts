import { expect, test, vi } from 'vitest';
import type { FrontendBlob, WorkflowBlock } from '../records';
import { checkBlocks } from '../runner/checkBlocks';
import { collectAnswers, getInitialValues } from './blockValues';
import { createTaskView } from './createTaskView';

const ATTRIBUTES = {
  1: { label: 'Greeting', attribute_value: 'back' },
  2: { label: 'Answer', attribute_value: '' },
  3: { label: 'Count', attribute_value: 5 },
  4: { label: 'Nothing', attribute_value: 0 },
  5: { label: 'No', attribute_value: false },
};
const attribute = (number: number) => `attributes['${number}'].attribute_value`;
const block = (fields: object): WorkflowBlock => ({
  id: 1,
  template: 'text_1',
  type: 'text',
  ...fields,
});

test.each([
  ['Welcome {{@1}}!', 'Welcome back!'],
  ['Welcome {{attributes["1"].attribute_value}}!', 'Welcome !'],
  ['{{@3}}', '5'],
  ['{{@4}}', 0],
  ['{{@1}}{{@3}}', undefined],
  ['{{attributes.constructor}}', undefined],
  ['{{1 + 1}}', '{{1 + 1}}'],
  ['', undefined],
  ['[[greeting]]', 'Hallo'],
  ['[[unknown]]', 'unknown'],
  ['Say [[greeting]]', 'Say [[greeting]]'],
])('the text %j becomes %j', (text, expected) => {
  const filled = text.replace(/@(\d)/g, (_, number) => attribute(Number(number)));
  const blob: FrontendBlob = { blocks: [block({ options: [{ text: filled }] })], nav: {} };
  const texts = { greeting: 'Hallo' };
  const { blocks } = createTaskView({ blob, attributes: ATTRIBUTES, texts, language: '' });
  expect(blocks[0]?.options).toEqual([{ text: expected }]);
});

test('a language is laid over blocks and frame, place by place', () => {
  const blob: FrontendBlob = {
    blocks: [block({ text: 'One' }), block({ id: 2, text: 'Two', size: 7 })],
    nav: { footer: { next: 'Next', skip: 'Skip' } },
    intl: { de: { blocks: [{}, { text: 'Zwei' }], nav: { footer: { next: 'Weiter' } } } },
  };
  const read = (language: string) => {
    const view = createTaskView({ blob, attributes: {}, texts: {}, language });
    return [view.blocks.map(({ text, size }) => [text, size]), view.nav.footer];
  };
  expect(read('de')).toEqual([
    [
      ['One', undefined],
      ['Zwei', 7],
    ],
    { next: 'Weiter', skip: 'Skip' },
  ]);
  expect(read('de-de')).toEqual(read('de'));
  expect(read('fr')).toEqual([
    [
      ['One', undefined],
      ['Two', 7],
    ],
    { next: 'Next', skip: 'Skip' },
  ]);
});

test('fields begin with the attribute, else the default, and a default is sent as nothing', () => {
  const blocks = [
    block({ id: 1, inputValue: { map: attribute(2), value: 'Yes' } }),
    block({ id: 2, inputValue: [{ map: attribute(1) }, { map: attribute(3), value: true }] }),
    block({ id: 3, inputValue: { map: attribute(2), mapDefault: attribute(1) } }),
    block({ id: 4, inputValue: { map: attribute(4) }, disableInitializeInput: true }),
    block({ id: 5, inputValue: { map: '', value: '' } }),
    block({ id: 6, inputValue: { map: attribute(2), value: true } }),
    block({ id: 7, inputValue: { map: attribute(5), value: true } }),
  ];
  expect(getInitialValues(blocks, ATTRIBUTES)).toEqual({
    1: 'Yes',
    '2-0': 'back',
    '2-1': 5,
    3: 'back',
    6: true,
    7: false,
  });
  const values = { 1: 'Yes', '2-0': undefined, '2-1': 'true', 4: 7, 9: 'stray' };
  expect(collectAnswers(blocks, values)).toEqual({
    attributes: {
      1: { attribute_value: null },
      2: { attribute_value: null },
      3: { attribute_value: null },
      4: { attribute_value: '7' },
    },
  });
});

test.each([
  ['a blank text', { inputRequired: true }, { 1: '   ' }, 'Cannot be empty'],
  ['an answer in a second field', { inputRequired: true }, { '1-1': 'x' }, undefined],
  ['the answer of block 10', { inputRequired: true }, { 10: 'x' }, 'Cannot be empty'],
  ['an unticked box', { inputRequired: true }, { 1: false }, 'Cannot be empty'],
  ['five digits', { inputPattern: '[0-9]{4}' }, { 1: '12345' }, 'Invalid pattern'],
  ['four digits between blanks', { inputPattern: '[0-9]{4}' }, { 1: ' 1234 ' }, undefined],
  ['half of a choice', { inputPattern: 'yes|no' }, { 1: 'yesterday' }, 'Invalid pattern'],
  ['nothing for a pattern', { inputPattern: '[0-9]{4}' }, { 1: '' }, undefined],
  ['a broken pattern', { inputPattern: '(' }, { 1: 'x' }, undefined],
])('%s is judged right', (_, fields, values, expected) => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  expect(checkBlocks([block(fields)], values)[1]).toBe(expected);
  warn.mockRestore();
});
