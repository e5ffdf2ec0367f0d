import { expect, test } from 'vitest';
import { readField, toFieldPath, writeField } from './fieldPath';
import { formActions } from './formActions';
import { createFormRecord } from './formRecord';
import { isRecordPristine } from './formSelectors';
import { reduceForm } from './reduceForm';

test('names lead into lists, and paths keep names with dots whole', () => {
  expect(toFieldPath('groups[1].title')).toEqual(['groups', 1, 'title']);
  expect(toFieldPath('12-0')).toEqual(['12-0']);
  const values = writeField({ kept: [{}] }, 'groups[1].title', 'HR');
  expect(values).toEqual({ kept: [{}], groups: [undefined, { title: 'HR' }] });
  expect(readField(values, 'groups[1].title')).toBe('HR');
  expect(readField(values, 'groups[7].title')).toBeUndefined();
  expect(writeField({}, ['No. of items'], 3)).toEqual({ 'No. of items': 3 });
  expect(writeField(values, 'groups[1].title', 'HR')).toBe(values);
});

test('a field that was filled and emptied again leaves the form unchanged', () => {
  const form = createFormRecord({ name: null, groups: [{ id: 1 }] });
  const filled = reduceForm(form, formActions.change('', 'name', 'Ada'));
  expect(isRecordPristine(filled)).toBe(false);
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

test('new values to begin with replace everything, or keep what was typed beside them', () => {
  const typed = [
    formActions.change('', 'note', 'typed'),
    formActions.change('', 'title', 'typed'),
  ].reduce(reduceForm, createFormRecord({ note: '', title: 'old' }));
  const next = { note: '', title: 'new' };
  expect(reduceForm(typed, formActions.initialize('', next)).values).toEqual(next);
  expect(reduceForm(typed, formActions.initialize('', next, 'merge')).values).toEqual({
    note: 'typed',
    title: 'new',
  });
});
