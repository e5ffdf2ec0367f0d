/*
 * Checks the rule reader against two created users: which of them each rule admits, and which
 * texts it refuses.
 */
import { expect, test } from 'vitest';
import { Clock } from '../engine/clock';
import { createDepartments, createLocations, findByCode } from '../people/places';
import { createUsers } from '../people/users';
import { parseUserRule } from './userRule';

const places = { departments: createDepartments(), locations: createLocations() };
const users = createUsers(new Clock(), places);
const MAYA = 101;
const JOAO = 139;
const { id: berlin } = findByCode(places.locations, 'BER');
const { id: product } = findByCode(places.departments, 'product');

// The two differ in place and in job role, so each rule shows by its result which part decided.
// Location 299 admits neither, which leaves the second half of the `or` to do it.
test.each([
  [`(user.is_in_location(${berlin}))`, [MAYA]],
  [`(user.is_in_location(299) or user.is_in_location(${berlin}))`, [MAYA]],
  [`(user.is_in_department(${product})) and user.job_role_id in [61,63]`, [MAYA]],
  ['user.job_role_id in [61,63]', [MAYA, JOAO]],
  ['user.job_role.name == "Carpenter"', [JOAO]],
  ['user.job_role.name != "Carpenter"', [MAYA]],
  ['1==2', []],
])('%s admits %j', (rule, admitted) => {
  const admits = parseUserRule(rule, places);
  expect([MAYA, JOAO].filter((id) => admits(users.get(id)!))).toEqual(admitted);
});

// In turn: nothing at all, an unknown term, an open bracket, and something left over after a
// complete rule.
test.each(['', 'user.is_admin', '(1==2', '1==2 user'])('"%s" is no rule', (rule) => {
  expect(() => parseUserRule(rule, places)).toThrow("can't be read");
});
