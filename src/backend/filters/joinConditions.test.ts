import { expect, test } from 'vitest';
import { type Condition, joinConditions, joinFilters } from './joinConditions';

const IT: Condition = [(filter) => filter.equalTo('department', 'IT')];
const SILENT: Condition = [
  (filter) => filter.isNull('feedback'),
  (filter) => filter.equalTo('feedback', ''),
];
const CASE: Condition = [(filter) => filter.differentTo('type', 'task').contains('case', 'INC')];

test.each<[readonly Condition[], '&' | 'or', string]>([
  [[], '&', ''],
  [[IT, [], CASE], '&', 'department__EQ=IT&type__!EQ=task&case__IC=INC'],
  [[SILENT], '&', 'feedback__ISNULL=True&ORfeedback__EQ='],
  [
    [IT, SILENT, CASE],
    '&',
    'department__EQ=IT&feedback__ISNULL=True&type__!EQ=task&case__IC=INC&OR' +
      'department__EQ=IT&feedback__EQ=&type__!EQ=task&case__IC=INC',
  ],
  [
    [IT, SILENT, CASE],
    'or',
    'department__EQ=IT&ORfeedback__ISNULL=True&ORfeedback__EQ=&ORtype__!EQ=task&case__IC=INC',
  ],
])('conditions with several ways keep to the others (%#)', (conditions, match, text) => {
  expect(joinConditions(conditions, match)).toBe(text);
});

test('a filter joins each group of another', () => {
  expect(joinFilters('a__EQ=R&ORD&ORb__EQ=2', 'c__EQ=3')).toBe(
    'a__EQ=R&ORD&c__EQ=3&ORb__EQ=2&c__EQ=3',
  );
  expect(joinFilters(undefined, 'c__EQ=3')).toBe('c__EQ=3');
  expect(joinFilters()).toBe('');
});
