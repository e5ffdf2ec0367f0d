/*
 * Checks how words are put into templates and examples, and how rows without a text are left out.
 */
import { expect, test } from 'vitest';
import { fillExamples, fillTemplate, sortByLabel } from './matchingPhrases';

test('a keyword stands in templates and examples exactly as it is written', () => {
  expect(fillTemplate('Reset my <app>', 'US$& <beta>')).toBe('Reset my <US$& <beta>>');
  expect(fillTemplate('<app> crashes', 'Chisel')).toBe('<Chisel> crashes');
  expect(fillTemplate('Say hello', 'Chisel')).toBe('Say hello');

  // One phrase has two placeholders, of which the first is filled, one is inactive and left out,
  // and one has no placeholder and stays whole.
  const examples = [
    { eid: '1', phrase: 'How do I reset <app> on <device>?', active: true },
    { eid: '2', phrase: 'Reset <app>', active: false },
    { eid: '3', phrase: 'Hello', active: true },
  ];
  // With a single synonym the random pick has one possible outcome.
  expect(fillExamples(examples, [{ eid: 's', label: 'the $1 tool' }])).toEqual([
    { eid: '1', before: 'How do I reset ', word: 'the $1 tool', after: ' on <device>?' },
    { eid: '3', before: 'Hello', word: '', after: '' },
  ]);
  expect(fillExamples(examples, [])).toEqual([]);
});

test('a word without a text takes none of the others with it', () => {
  // JSON.parse returns any, which lets a null label past the row type.
  const words = JSON.parse(
    '[{"eid":"1","label":"saw"},{"eid":"2","label":null},{"eid":"3","label":"Adze"}]',
  );
  expect(sortByLabel(words)).toEqual([words[2], words[0]]);
  expect(fillExamples(JSON.parse('[{"eid":"1","phrase":null,"active":true}]'), words)).toEqual([]);
});
