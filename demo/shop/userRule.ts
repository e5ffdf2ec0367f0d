/*
 * Turns the text of a rule into a function that tells whether a person is admitted. Three readers
 * call each other, for `or`, for `and` and for a single term, and all of them eat from the front
 * of the same remaining text. Nothing is looked up in the places until a person is tested.
 */
import { Refusal } from '../engine/call';
import type { Places, User } from '../people/users';
import { getJobRoleName } from './jobRoles';

/** What a rule asks about somebody. */
export type RuledPerson = Pick<User, 'department' | 'job_role' | 'location'>;

type Test = (person: RuledPerson) => boolean;

/** Reads whom a rule admits, such as `(user.is_in_location(3) or user.is_in_location(7)) and user.job_role_id in [4,12]`. */
export function parseUserRule(text: string, places: Places): Test {
  let rest = text.trim();
  // Patterns must begin with `^`, because the length of the match is cut off the front.
  const take = (pattern: RegExp) => {
    const found = pattern.exec(rest);
    if (found) rest = rest.slice(found[0].length).trimStart();
    return found;
  };
  const readSome = (): Test => {
    // Each part is a whole `and` chain, so `and` binds tighter: `a or b and c` reads as `a or (b
    // and c)`.
    const tests = [readEvery()];
    while (take(/^or\b/)) tests.push(readEvery());
    return (person) => tests.some((test) => test(person));
  };
  const readEvery = (): Test => {
    const tests = [readTerm()];
    while (take(/^and\b/)) tests.push(readTerm());
    return (person) => tests.every((test) => test(person));
  };
  const readTerm = (): Test => {
    if (take(/^\(/)) {
      const test = readSome();
      // With no closing bracket it goes on to the terms, and with nothing left, as in `(1==2`, it
      // ends in the refusal.
      if (take(/^\)/)) return test;
    }
    for (const [pattern, createTest] of TERMS) {
      const [, ...values] = take(pattern) ?? [];
      // Captured values are the sign of a match, so each pattern needs at least one group.
      if (values.length > 0) return createTest(values, places);
    }
    throw new Refusal(400, `This rule can't be read: ${text}`, 'rule');
  };
  const test = readSome();
  // A rule must be used up: `1==2 user` reads well at first but is refused for the rest.
  if (rest) throw new Refusal(400, `This rule can't be read from "${rest}" on.`, 'rule');
  return test;
}

const TERMS: readonly (readonly [
  pattern: RegExp,
  createTest: (values: readonly string[], places: Places) => Test,
])[] = [
  [
    /^user\.is_in_location\((\d+)\)/,
    ([id], { locations }) =>
      ({ location }) =>
        locations
          .all()
          .some(({ ancestry, url }) => url === location && isBelow(ancestry.ancestry_id_list, id)),
  ],
  [
    /^user\.is_in_department\((\d+)\)/,
    ([id], { departments }) =>
      ({ department }) =>
        departments
          .all()
          .some(
            ({ ancestry, name }) => name === department && isBelow(ancestry.ancestry_id_list, id),
          ),
  ],
  [
    /^user\.job_role_id in \[([\d, ]+)\]/,
    ([ids = '']) =>
      ({ job_role: role }) =>
        ids.split(',').some((id) => role?.endsWith(`/${id.trim()}/`)),
  ],
  [
    /^user\.job_role\.name\s*(==|!=)\s*("(?:[^"\\]|\\.)*")/,
    ([operator, name = '""']) =>
      ({ job_role: role }) =>
        (getJobRoleName(role) === JSON.parse(name)) === (operator === '=='),
  ],
  [
    /^(\d+)\s*==\s*(\d+)/,
    ([left, right]) =>
      () =>
        left === right,
  ],
];

function isBelow(ancestors: readonly number[], id: string | undefined): boolean {
  return ancestors.includes(Number(id));
}
