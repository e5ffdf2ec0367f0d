import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, test } from 'vitest';
import { Filter } from './Filter';
import { parseFilterText, writeFilterText } from './filterText';
import { useFilterState } from './useFilterState';

const AND = { isCondition: true, type: 'and' };
const OR = { isCondition: true, type: 'or' };
const NOT = { isCondition: true, type: 'not' };
const one = (parameter: string, type?: string, value?: string) => ({ parameter, type, value });

test.each([
  [
    'name__IC=ann&ORemail__IC=ann',
    [one('name', 'containsInsensitive', 'ann'), OR, one('email', 'containsInsensitive', 'ann')],
  ],
  ['name__!EQ=x', [one('name', 'notEqualTo', 'x')]],
  [
    'a__EQ=1__!EQb__INTC=2&c__INT=3',
    [
      one('a', 'equalTo', '1'),
      NOT,
      one('b', 'integerContains', '2'),
      AND,
      one('c', 'containsInteger', '3'),
    ],
  ],
  ['name__IC=R&D', [one('name', 'containsInsensitive', 'R'), AND, one('D')]],
  ['', []],
])('the filter text "%s" is read, and written as it was', (text, items) => {
  expect(parseFilterText(text)).toEqual(items);
  expect(writeFilterText(parseFilterText(text))).toBe(text);
});

test('a code that nobody knows is left out, and never called undefined', () => {
  expect(writeFilterText(parseFilterText('price__GTE=5'))).toBe('price=5');
});

function drawFilter(text: string, basicSearchParams?: readonly string[]) {
  const Example = () => {
    const state = useFilterState({ basicSearchParams, initialState: parseFilterText(text) });
    return (
      <>
        <Filter state={state} />
        <output>{state.isEmptyFilter ? 'nothing' : writeFilterText(state.value)}</output>
      </>
    );
  };
  render(<Example />);
  return { user: userEvent.setup(), readText: () => screen.getByRole('status').textContent };
}

test('one text is looked for in all fields, and can be taken back', async () => {
  const { user, readText } = drawFilter('', ['name', 'email']);
  const box = screen.getByRole('searchbox', { name: 'Search by: name, email' });
  await user.type(box, ' ann {Enter}');
  expect(readText()).toBe('name__IC=ann&ORemail__IC=ann');
  await user.clear(box);
  await user.keyboard('{Enter}');
  expect(readText()).toBe('nothing');
});

test('each condition is changed by itself, also when the editor is left by a press outside', async () => {
  const { user, readText } = drawFilter('a__EQ=1&b__EQ=2&ORb__EQ=3');
  await user.click(screen.getByRole('button', { name: 'AND' }));
  await user.click(screen.getByRole('menuitemcheckbox', { name: 'NOT' }));
  await user.click(screen.getByRole('button', { name: 'EQ a: 1' }));
  await user.selectOptions(screen.getByRole('combobox', { name: 'Operator' }), 'startsWith');
  await user.type(screen.getByRole('textbox', { name: 'Value' }), '7');
  await user.click(document.body);
  expect(readText()).toBe('a__SW=17__!EQb__EQ=2&ORb__EQ=3');

  await user.click(screen.getByRole('button', { name: 'EQ b: 2' }));
  await user.click(screen.getByRole('button', { name: 'Remove this condition' }));
  expect(readText()).toBe('a__SW=17__!EQb__EQ=3');
  expect(screen.queryByRole('textbox')).toBeNull();
  for (const [name, rest] of [
    ['EQ b: 3', 'a__SW=17'],
    ['SW a: 17', 'nothing'],
  ] as const) {
    await user.click(screen.getByRole('button', { name }));
    await user.click(screen.getByRole('button', { name: 'Remove this condition' }));
    expect(readText()).toBe(rest);
  }
});

test("a filter that the search box can't show opens with its conditions", () => {
  drawFilter('name__IC=ann&email__IC=ann');
  expect(screen.queryByRole('searchbox')).toBeNull();
  expect(screen.getByRole('button', { name: 'Search' }).ariaPressed).toBe('true');
});
