/*
 * Checks into which parts `divideCards` puts keys: first against a known division of 25 cards,
 * then over many calls that each build on the last result.
 */
import { expect, test } from 'vitest';
import { divideCards } from './divideCards';

const name = (count: number, prefix: string) =>
  Array.from({ length: count }, (_, index) => `${prefix}${index}`);

/** "a10 b10": the first part has ten cards that begin with an "a". */
function write(places: ReadonlyMap<string, number>): string {
  const counts = new Map<string, number>();
  for (const [key, part] of places) {
    const row = `${part}:${key[0]}`;
    counts.set(row, (counts.get(row) ?? 0) + 1);
  }
  // A Map keeps the order of insertion, so rows appear in the order of the list.
  return Array.from(counts, ([row, count]) => `${row}${count}`).join(' ');
}

const cards = name(25, 'a');

// In the opposite order part 2 comes first and the part never falls again, so all 25 gather there,
// still under the limit of 50.
test.each([
  ['the next page', [...cards, ...name(10, 'b')], '0:a10 1:a10 2:a5 2:b5 3:b5'],
  ['a new card', ['n', ...cards], '0:n1 0:a10 1:a10 2:a5'],
  [
    'a new card in the middle',
    [...cards.slice(0, 12), 'n', ...cards.slice(12)],
    '0:a10 1:a10 1:n1 2:a5',
  ],
  ['one less', cards.slice(1), '0:a9 1:a10 2:a5'],
  ['other cards', name(11, 'b'), '0:b10 1:b1'],
  ['the opposite order', cards.toReversed(), '2:a25'],
])('cards stay in their part with %s', (_name, keys, expected) => {
  expect(write(divideCards(keys, divideCards(cards)))).toBe(expected);
});

test('parts stay small when cards keep coming, and when all change places', () => {
  let keys = name(60, 'a');
  let places = divideCards(keys);
  for (const key of name(100, 'n')) {
    keys = [key, ...keys];
    places = divideCards(keys, places);
  }
  const countLargest = () => {
    const parts = [...places.values()];
    return Math.max(...parts.map((part) => parts.filter((other) => other === part).length));
  };
  expect([...places.keys()]).toEqual(keys);
  // Part 0 grows from 10 to 20, then the next new card begins part -1.
  expect(countLargest()).toBe(20);
  places = divideCards(keys.toReversed(), places);
  // Reversed, all 160 would gather in part 5, so they are divided afresh by tens.
  expect(countLargest()).toBe(10);
});
