import { expect, test } from 'vitest';
import { createAppStore } from '#/app/createAppStore';
import { createHttpFailure } from '#/backend/http/httpFailure';
import { TestServer } from '#/testing/TestServer';
import { cloneGroupName } from './cloneGroupName';
import { writeTerm, type AttributeInput } from './editor/attributeFilter';
import { USER_GROUP_ATTRIBUTES } from './groupAttributes';
import { mergeExpression, readFilter, splitExpression } from './groupExpression';
import { userGroupThunks } from './userGroupCommands';

test('an expression falls into its parts outside of values only, and nothing is taken for a person that is none', () => {
  const team = 'department__name == "R&D | Labs"';
  const role = 'job_role__id == "5" AND email == "a@b.example"';
  expect(splitExpression(`${team} | id == "12" | ${role}`)).toEqual({
    users: ['id == "12"'],
    filters: [team, role],
  });
  expect(splitExpression('a == "x | id == "3"').users).toEqual(['id == "3"']);
  expect(splitExpression('')).toEqual({ users: [], filters: [] });
});

test('two people change one group: both changes stay, and so does what nobody has touched', () => {
  const before = 'tenure ABOVE 5 years | id == "1" | id == "2"';
  const parts = splitExpression(before);
  expect(mergeExpression(before, parts, before)).toBe(before);
  const changed = { ...parts, users: ['id == "2"', 'id == "3"'] };
  expect(mergeExpression(before, changed, before)).toBe(
    'id == "2" | id == "3" | tenure ABOVE 5 years',
  );
  expect(mergeExpression(before, changed, 'id == "1" | id == "2" | id == "4" | b == "5"')).toBe(
    'id == "2" | id == "4" | id == "3" | b == "5"',
  );
});

test('a group is there once, though nobody heard of it at the first try', async () => {
  const groups: object[] = [];
  const server = new TestServer({
    'GET /groups/v0.1/groups/': () => ({ count: 1, next: null, results: groups }),
    'POST /groups/v0.1/groups/': ({ data }) => {
      groups.push(Object.assign({ id: 7, sys_date_created: new Date().toISOString() }, data));
      throw createHttpFailure('No answer', { url: '' });
    },
  });
  const store = createAppStore({ APIcall: server });
  const create = () =>
    store.dispatch(userGroupThunks.createGroup('Crew', { users: ['id == "1"'], filters: [] }));
  await expect(create()).rejects.toThrow('No answer');
  expect(await create()).toMatchObject({ id: 7, name: 'Crew', filter: 'id == "1"' });
  expect(groups).toHaveLength(1);
});

test.each([
  [
    'mobile_type == "iOS" AND since_last_interaction_date ISNULL true',
    [['mobile_type iOS', 'since_last_interaction_date true']],
  ],
  ['a == "CORE OR ELSE" OR email IN "x","y"', [['a CORE OR ELSE'], ['email x,y']]],
  ['first_name ICONTAINS "ann"', undefined],
  ['nobody knows', undefined],
])('the filter %s is read for people, or not at all', (filter, terms) => {
  expect(
    readFilter(filter)?.map((list) => list.map(({ field, value }) => `${field} ${value}`)),
  ).toEqual(terms);
});

test.each([
  ['Laptops', 'CLONED - Laptops'],
  ['CLONED - Laptops', 'CLONED 1 - Laptops'],
  ['CLONED 9 - Laptops', 'CLONED 10 - Laptops'],
  ['CLONED 12 - Laptops', 'CLONED 12 - Laptops'],
])('a copy of %s is called %s', (name, copy) => {
  expect(cloneGroupName(name)).toBe(copy);
});

test.each<[field: string, input: AttributeInput, term: string]>([
  ['email', { value: 'a' }, 'email == "a"'],
  ['email', { value: 'a, b,  "c", ' }, 'email IN "a","b"," c"'],
  ['email', { value: ' , ' }, ''],
  ['mobile_type', { value: 'iOS' }, 'mobile_type == "iOS"'],
  ['since_last_interaction_date', { value: '7' }, 'since_last_interaction_date >= "2027-02-22"'],
  ['since_last_interaction_date', { value: 'never' }, 'since_last_interaction_date ISNULL true'],
  ['since_last_interaction_date', { value: 'custom' }, ''],
  [
    'since_last_interaction_date',
    { value: 'custom', date: '2027-02-01', isBefore: true },
    'since_last_interaction_date <= "2027-02-01"',
  ],
])('%s with %o is written as %s', (field, input, term) => {
  const attribute = USER_GROUP_ATTRIBUTES.find((one) => one.field === field);
  if (!attribute) throw new Error(field);
  expect(writeTerm(attribute, input, Date.UTC(2027, 2, 1, 9))).toBe(term);
});
