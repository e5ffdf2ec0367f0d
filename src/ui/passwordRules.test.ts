/*
 * Runs `checkPassword` on passwords that keep or break single rules and compares the outcome rule
 * by rule. The table leaves all switches out, so the five rules come back and an index in 'lcnsm'
 * is an index in `rules`.
 */
import { expect, test } from 'vitest';
import { checkPassword } from './passwordRules';

/** Length, case, number, special sign, match: a letter stands for each rule that isn't kept. */
test.each([
  ['Walnut-7', 'Walnut-7', ''],
  ['Walnut7', 'Walnut7', 'ls'],
  ['walnut-7', 'walnut-7', 'c'],
  ['Wälnüt_seven', 'other', 'nsm'],
  ['ÄÖÜßäöü-7', 'ÄÖÜßäöü-7', 'c'],
  ['', '', 'lcnsm'],
])('the password "%s"', (password, confirmation, broken) => {
  // With a minimum of 8, "Walnut-7" just passes at eight characters. Umlauts count towards the
  // length but not as upper or lower case, `_` is no special sign, and two empty fields don't
  // count as a match.
  const rules = checkPassword(password, confirmation, 8);
  expect(
    'lcnsm'
      .split('')
      .filter((_letter, index) => !rules[index]?.isPassed)
      .join(''),
  ).toBe(broken);
});

test('a rule that is off is neither shown nor asked for', () => {
  const switches = { disableCaseCheck: true, disableSpecialCheck: true, disableConfirmation: true };
  const rules = checkPassword('walnut7', '', 6, switches);
  // Length and number remain. The two entries also prove that the rules switched off are left out,
  // not merely passed.
  expect(rules.map(({ isPassed }) => isPassed)).toEqual([true, true]);
});
