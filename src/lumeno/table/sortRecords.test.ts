/*
 * Checks `sortRecords` on several kinds of columns. Each case lists its values as they should
 * stand ascending and descending, and both sorts start from the same rows. Values without a sort
 * key end both lists, so the second list is not always the first one reversed.
 */
import { expect, test } from 'vitest';
import type { DataModuleName } from '../records';
import { sortRecords } from './sortRecords';

const CASES: readonly [
  what: string,
  module: DataModuleName,
  ascending: unknown[],
  descending: unknown[],
][] = [
  [
    'dates from the newest',
    'date',
    ['2027-02-01', '2026-12-31', 'soon'],
    ['2026-12-31', '2027-02-01', 'soon'],
  ],
  [
    'months without their year',
    'month',
    ['2028-01', '2026-12', null],
    ['2026-12', '2028-01', null],
  ],
  ['texts whatever their case', 'text', ['Ada', 'bo', 'Chloé'], ['Chloé', 'bo', 'Ada']],
  ['numbers as numbers, and nothing last', 'number', [2, 10, undefined], [10, 2, undefined]],
  ['flags', 'checkbox', [false, true], [true, false]],
];

test.each(CASES)('sorts %s', (_, module, ascending, descending) => {
  const columns = [{ module, attribute: 'value' }];
  // Starts from the ascending list turned round, so that sorting upwards has to move rows.
  // `toReversed` copies, which leaves the expected list as it is.
  const rows = ascending.toReversed().map((value) => ({ record: { value } }));
  const sort = (sortOrder: 'ASCENDING' | 'DESCENDING') =>
    sortRecords(rows, columns, { sortAttribute: 'value', sortOrder }).map(
      ({ record }) => record.value,
    );
  expect(sort('ASCENDING')).toEqual(ascending);
  expect(sort('DESCENDING')).toEqual(descending);
});
