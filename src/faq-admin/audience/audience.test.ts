/*
 * Checks how an audience goes from its stored text to a condition and back, how it is described in
 * one line, and how the lines of answers carry it. The main rule is that an untouched audience is
 * saved word for word, even where writing it anew would give another text. The expected texts are
 * built from three prefixes, for a place by code, a department and a job role.
 */
import { describe, expect, it, test } from 'vitest';
import { buildConditionText, readConditionText, updateConditionText } from './conditionText';
import { describeAudienceConditions } from './describeAudienceConditions';
import { toFaqResponseLines } from './faqResponseLines';
import type { AudienceCondition } from './records';

const PLACE = '#user.location.code.label__IEW=';
const TEAM = '#user.department.ancestry.ancestry_id_list__INTC=';
const ROLE = '#user.job_role.id__EQ=';

const build = (locationdeptrole: AudienceCondition) => buildConditionText({ locationdeptrole });
/**
 * The code is added only when given, since a place is written differently with and without one.
 */
const entry = (id: number, code?: string) => ({ id, name: `No. ${id}`, ...(code && { code }) });

// Reading keeps less than the text says. `remote_worker__IBOOL=False` becomes a flag that is on,
// which would be written as `True`. Only because `updateConditionText` compares what both
// conditions would write does the stored text come back.
describe('an audience that nobody has touched stays as it is', () => {
  it.each([
    '',
    `${PLACE}SFO&OR${PLACE}NYC&${TEAM}12&#user.remote_worker__IBOOL=True`,
    // Writing these anew would mean other people.
    '#user.remote_worker__IBOOL=False',
    `${TEAM}3&OR${ROLE}9`,
    `${ROLE}4&${ROLE}9`,
    '#user.job_role__EQ=4',
    `${TEAM}12&${PLACE}SFO`,
    // Nobody here can read these.
    '#user.location.ancestry.ancestry_id_list__INTC=5&#user.tenure__GT=2&ORwhatever',
    '&&OR',
    '#user.user_state__EQ=USER_ACTIVE',
  ])('%s', (stored) => {
    const { condition } = readConditionText(stored);
    expect(updateConditionText(stored, { locationdeptrole: condition })).toBe(stored);
  });
});

// The unreadable term is a key of the condition, so it is written again in its place, and the new
// department follows as the last key. The second check has a place without a code, which is
// written by its id. It is still joined with `&OR`, as both terms count as the same field.
test('a change keeps what nobody can read, and is never for everybody', () => {
  const stored = `#user.tenure__GT=2&${ROLE}4`;
  const { condition } = readConditionText(stored);
  const changed = { ...condition, departments: [entry(12)] };
  expect(updateConditionText(stored, { locationdeptrole: changed })).toBe(`${stored}&${TEAM}12`);
  expect(build({ locations: [entry(5), entry(6, 'SFO')] })).toBe(
    `#user.location.ancestry.ancestry_id_list__INTC=5&OR${PLACE}SFO`,
  );
});

// Neighbours of the same field are joined with `&OR`, others with `&`. A flag that is off and an
// empty list write nothing.
it.each<[string, AudienceCondition]>([
  [
    `${PLACE}NY1&OR${PLACE}SF2&${ROLE}7`,
    { locations: [entry(1, 'NY1'), entry(2, 'SF2')], job_roles: [entry(7)] },
  ],
  ['$IT_OperatingSystems__EQ=3', { deviceType: [entry(3)] }],
  [
    '#user.user_state__EQ=MANAGER_CONFIRMED&#user.remote_worker__IBOOL=True',
    { include_new_hire: true, include_remote: true },
  ],
  ['', { include_remote: false, departments: [] }],
])('writes %s', (text, condition) => {
  expect(build(condition)).toBe(text);
});

test('what is read says whose names are to be looked up', () => {
  const { condition, values } = readConditionText(`x=1&${ROLE}9&OR${ROLE}3&${PLACE}NY1`);
  // Compares entries instead of objects so that the order of the keys counts, because the text is
  // written in that order. Unreadable terms come first, then the known keys in the order of the
  // patterns.
  expect(Object.entries(condition)).toEqual([
    ['x=1', [{ id: null, name: 'x=1' }]],
    ['job_roles', ['9', '3'].map((id) => ({ id, name: '' }))],
    ['locations', [{ code: 'NY1', id: '', name: '' }]],
  ]);
  expect(values).toMatchObject({ job_roles: ['9', '3'], locations: ['NY1'], departments: [] });
});

// The key has one slot for each of the six lists, even the empty ones, and then the custom
// conditions. Here locations give `1,2`, job roles give `7`, and the other four slots stay empty.
it.each<[string, string, AudienceCondition]>([
  ['All', 'empty', { locations: [], include_remote: false }],
  [
    'Locations : Paris, Lyon; Job roles : Engineer; Custom Condition(s): include_remote',
    '1,2;;7;;;;include_remote',
    {
      locations: [
        { id: 1, name: 'Paris' },
        { id: 2, name: 'Lyon' },
      ],
      job_roles: [{ id: 7, name: 'Engineer' }],
      include_remote: true,
    },
  ],
])('%s', (text, key, condition) => {
  expect(describeAudienceConditions(condition)).toEqual({
    locationDepartment: text,
    locationDeptRoleName: key,
    realLocationdeptrole: condition,
  });
});

test('the lines of all answers are numbered in their order, each with its audience', () => {
  const line = (order: number) => ({ eid: `line-${order}`, order, phrase: `No. ${order}` });
  const lines = toFaqResponseLines({
    eid: 'faq',
    answers: [
      { eid: 'a', condition: `${TEAM}12`, lines: [line(3), line(1)] },
      { eid: 'b', condition: `${PLACE}SFO` },
      { eid: 'c', condition: `${PLACE}SFO`, lines: [{ ...line(2), url: '/file' }] },
    ],
  });
  // The default reader knows places by id. A term with a place code is therefore unreadable to it
  // and becomes a key of its own, without the leading `#`.
  expect(Object.entries(lines)).toMatchObject([
    ['0', { response: 'No. 1', locationdeptrole: { departments: [{ id: '12' }] } }],
    ['1', { response: 'No. 3' }],
    ['2', { url: '/file', locationdeptrole: { [`${PLACE}SFO`.slice(1)]: [{ id: null }] } }],
  ]);
});
