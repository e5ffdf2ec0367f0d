/*
 * Runs actions through `reduceForm` without a store, so the form's name in them is empty and plays
 * no part. The first two tests cover the reading and writing of paths on which the reducer rests;
 * the others follow a record through changes, list steps, a refusal and a late start.
 */
import { expect, test } from 'vitest';
import { readField, toFieldPath, writeField } from './fieldPath';
import { formActions } from './formActions';
import { createFormRecord } from './formRecord';
import { isRecordPristine } from './isRecordPristine';
import { reduceForm } from './reduceForm';

test('names lead into lists, and paths keep names with dots whole', () => {
  expect(toFieldPath('groups[1].title')).toEqual(['groups', 1, 'title']);
  expect(toFieldPath('12-0')).toEqual(['12-0']);
  const values = writeField({ kept: [{}] }, 'groups[1].title', 'HR');
  // Writing at place 1 of a list that isn't there makes the list and leaves place 0 undefined;
  // `kept` stays as it was.
  expect(values).toEqual({ kept: [{}], groups: [undefined, { title: 'HR' }] });
  expect(readField(values, 'groups[1].title')).toBe('HR');
  expect(readField(values, 'groups[7].title')).toBeUndefined();
  // A path given as an array isn't split, so the dot stays within the key.
  expect(writeField({}, ['No. of items'], 3)).toEqual({ 'No. of items': 3 });
  // `toBe` asks for the same object: writing an equal value makes no copy.
  expect(writeField(values, 'groups[1].title', 'HR')).toBe(values);
});

test('a record with numbers for keys stays a record', () => {
  const answers = { answers: { 0: 'a', 1: 'b', other: 'c' } };
  // The 1 is a key here. Turning the record into a list would lose `other`.
  expect(writeField(answers, 'answers[1]', 'B')).toEqual({
    answers: { 0: 'a', 1: 'B', other: 'c' },
  });
});

test('a field that was filled and emptied again leaves the form unchanged', () => {
  const form = createFormRecord({ name: null, groups: [{ id: 1 }] });
  const filled = reduceForm(form, formActions.change('', 'name', 'Ada'));
  expect(isRecordPristine(filled)).toBe(false);
  // An empty text counts as equal to the null it began with, though the field stays marked as
  // changed.
  expect(isRecordPristine(reduceForm(filled, formActions.change('', 'name', '')))).toBe(true);
});

test('lists grow, shrink and change their order', () => {
  const after = [
    formActions.insertItem('', 'lines', 'a'),
    formActions.insertItem('', 'lines', 'c'),
    formActions.insertItem('', 'lines', 'b', 1),
    formActions.moveItem('', 'lines', 2, 0),
    formActions.removeItem('', 'lines', 1),
  ].reduce(reduceForm, createFormRecord());
  // The steps give [a], [a, c], [a, b, c], then [c, a, b] by the move, and [c, b] once place 1 is
  // gone.
  expect(after.values).toEqual({ lines: ['c', 'b'] });
});

test('what the server refused is forgotten once its field changes', () => {
  const refused = reduceForm(
    createFormRecord({ url: 'x', name: 'y' }),
    formActions.failSubmit('', { url: 'Invalid URL', name: 'Taken' }),
  );
  const changed = reduceForm(refused, formActions.change('', 'url', 'https://example.com'));
  expect(changed.submitErrors).toEqual({ name: 'Taken' });
});

test.each([
  ['replace', { note: '', title: 'new', size: 2, place: { city: 'Bonn', street: 'Am Ring' } }],
  ['follow', { note: 'typed', title: 'new', size: 2, place: { city: 'Bonn', street: 'Am Ring' } }],
  [
    'merge',
    { note: 'typed', title: 'typed', size: 2, place: { city: 'typed', street: 'Am Ring' } },
  ],
] as const)('a record that arrives late: %s', (mode, expected) => {
  // The record has no `place` yet, so typing the city creates one with nothing but the city.
  const typed = ['note', 'title', 'place.city']
    .map((field) => formActions.change('', field, 'typed'))
    .reduce(reduceForm, createFormRecord({ note: '', title: 'old', size: 1 }));
  const late = { note: '', title: 'new', size: 2, place: { city: 'Bonn', street: 'Am Ring' } };
  // "follow" keeps the note, whose starting value is '' both times, but gives up the title, which
  // went from old to new. "merge" keeps all three typed values and still takes in the street
  // beside the typed city.
  expect(reduceForm(typed, formActions.initialize('', late, mode)).values).toEqual(expected);
});
