import { expect, test } from 'vitest';
import { decodeBase64Safe } from './decodeBase64Safe';
import { deepTrimValues } from './deepTrimValues';
import { EMAIL_REGEX } from './emailRegex';
import { imageHelpers } from './imageHelpers';
import { startsWithMatcher } from './startsWithMatcher';
import { takeStart } from './takeStart';

test.each([
  [btoa('main/42'), 'main/42'],
  ['bWFpbi/DvA==', 'main/ü'],
  ['main/42', 'main/42'],
  ['develop/1234', 'develop/1234'],
  ['not base64!', 'not base64!'],
  ['', ''],
  [42, 42],
])('%j reads as %j', (value, expected) => {
  expect(decodeBase64Safe(value)).toBe(expected);
});

test.each([
  ['ann.lee@mail.example.com', true],
  ['"ann lee"@[127.0.0.1]', true],
  ['ann@example', false],
  ['ann lee@example.com', false],
  ['ann@example.com, bob@example.com', false],
])('%s is an address: %s', (text, expected) => {
  expect(EMAIL_REGEX.test(text)).toBe(expected);
});

test('a text is cut before an emoji, not through it', () => {
  expect(['12🎉4', '1🎉45', '12'].map((text) => takeStart(text, 3))).toEqual(['12', '1🎉', '12']);
});

test('words are found by their beginnings, the longer query word first', () => {
  const { hasStartsWithMatches, fullyStartsWithMatches, highlightStartsWithMatches } =
    startsWithMatcher;
  expect(hasStartsWithMatches('Yearly Report', ' re ')).toBe(true);
  expect(hasStartsWithMatches('Yearly Report', 'port')).toBe(false);
  expect(fullyStartsWithMatches(['Ann Lee', null, 'Sales'], 'sal an')).toBe(true);
  expect(fullyStartsWithMatches(['Ann Lee'], 'ann x')).toBe(false);
  expect(
    highlightStartsWithMatches('My  Report', 're rep', (text, at) => `<${text}${at}>`),
  ).toEqual(['My', '\u00a0', ['<Rep2>', 'ort']]);
});

test('a data address becomes a file of its type', async () => {
  const blob = imageHelpers.dataURItoBlob('data:image/svg+xml;charset=utf-8;base64,PHN2Zy8+');
  expect([blob.type, await blob.text()]).toEqual(['image/svg+xml', '<svg/>']);
});

test('texts are trimmed at any depth, and nothing else changes', () => {
  const nothing = {};
  const file = new File([], ' a ');
  expect(deepTrimValues({ a: ' x ', b: [' y ', 3, null], nothing, file })).toEqual({
    a: 'x',
    b: ['y', 3, null],
    nothing,
    file,
  });
  expect(deepTrimValues(nothing)).toBe(nothing);
});
