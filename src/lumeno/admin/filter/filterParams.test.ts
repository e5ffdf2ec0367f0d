/*
 * Runs addresses both ways: into the server's filter language with `filtersToQvrFilters`, and into
 * rows and back with `filterParamsToConditions` and `conditionsToFilterParams`. The query builder
 * and the address reader aren't mocked, so changes in their output show here as well. The tests
 * about rows share `OPTIONS`.
 */
import { expect, test } from 'vitest';
import { readQueryText } from '#/core/urls/queryText';
import { attributeFilterOptions } from './attributeFilterOptions';
import { conditionsToFilterParams, filterParamsToConditions } from './filterParams';
import { filtersToQvrFilters } from './filtersToQvrFilters';

/**
 * Local midnight of 1 February (months count from 0) written in UTC, so the expectation fits the
 * time zone of the machine: "2024-02-01 00:00:00+00:00" in UTC, "2024-01-31 23:00:00+00:00" one
 * hour east of it.
 */
const UTC_MIDNIGHT = new Date(2024, 1, 1)
  .toISOString()
  .replace('T', ' ')
  .replace('.000Z', '+00:00');

// Only the exact forms of the date inputs are converted: "2024-02-01 13:30" and "2024-2-1" don't
// match, and "2024-02-31" matches but is no day, so all three go out as typed. Unknown operators
// such as "constructor" add no term, which leaves null.
test.each<[string, string | null]>([
  ['', null],
  ['status=open&priority=1&priority=2', 'priority__IN=1,2&status__EQ=open'],
  [
    'status=open&operator_status=EqualTo&added_operator_GREATERTHAN=2024-02-01&match=or',
    `added__GT=${UTC_MIDNIGHT}&ORstatus__EQ=open`,
  ],
  [
    'at=2024-02-01+13:30&on=2024-2-1&none=2024-02-31',
    'at__EQ=2024-02-01 13:30&none__EQ=2024-02-31&on__EQ=2024-2-1',
  ],
  ['a=2024-02-01&operator_a=contains', 'a__IC=2024-02-01'],
  ['a=&operator_a=equalTo&b=&c', 'a__EQ='],
  ['a=x&operator_a=in&b=x&b=y&operator_b=notIn', 'a__IN=x&b__!IN=x,y'],
  ['a&operator_a=isNull&b=any+text&operator_b=notNull', 'a__ISNULL=True&b__!ISNULL=True'],
  ['a=true&operator_a=contains&b=false&operator_b=differentTo', 'a__IBOOL=True&b__!IBOOL=False'],
  ['a=x&operator_a=constructor&b=x&operator_b=or&c=x&operator_c=C', null],
  ['is_x_operator_lessThan=5&operator_x=in', 'is_x__LT=5'],
  ['hidden=1&a=hidden&size=5&operator_size=greaterThan', 'metrics.size__GT=5'],
])('the address %s asks the server for %s', (address, expected) => {
  const filters = readQueryText(address);
  const asked = filtersToQvrFilters({
    filters,
    fieldsIgnoredFilter: ['hidden'],
    fieldsToReplace: { size: 'metrics.size' },
  });
  expect(asked.qvr_filters).toBe(expected);
});

// `is_active` is added after the loop without `or()`, hence its "&"; without `filters` the
// function returns before it gets there.
test('the demand for active records belongs to the last condition', () => {
  const filters = { a: '1', b: '2024-02-01', match: 'or' };
  expect(filtersToQvrFilters({ filters, isActive: true, keepsDates: true }).qvr_filters).toBe(
    'a__EQ=1&ORb__EQ=2024-02-01&is_active__IBOOL=True',
  );
  expect(filtersToQvrFilters({ isActive: true }).qvr_filters).toBeNull();
});

/**
 * `choices` outweigh the type, so `department` becomes `options`; `PolygonField` has no input and
 * gives undefined.
 */
const OPTIONS = attributeFilterOptions(
  [
    { attribute: 'first_name', type: 'CharField' },
    { attribute: 'department', type: 'CharField', choices: ['HR', 'IT'] },
    { attribute: 'joined', type: 'DateField' },
    { attribute: 'start_date', type: 'DateTimeField' },
    { attribute: 'shape', type: 'PolygonField' },
    { attribute: 'password', type: 'CharField' },
  ],
  ['password'],
);

test('what can be filtered by is named for people', () => {
  expect(OPTIONS.map(({ text, field_type }) => [text, field_type])).toEqual([
    ['First Name', 'string'],
    ['Department', 'options'],
    ['Joined', 'date'],
    ['Start Date', 'datetime-local'],
    ['Shape', undefined],
  ]);
});

test('an address becomes rows, and the rows become the same address', () => {
  const address =
    '?department=HR&department=IT&first_name=&joined_operator_greaterThan=2020-01-01&joined_operator_lessThan=2021-01-01&limit=10&match=or&operator_department=notIn&operator_first_name=equalTo&password=x&start_date=2024-01-01&searchValue=';
  // Names without an option drop out: `limit`, `match`, `password` and `searchValue`.
  const rows = filterParamsToConditions(readQueryText(address), OPTIONS);
  expect(rows.map(({ attribute, operator, value }) => [attribute, operator, value])).toEqual([
    ['start_date', 'equalTo', '2024-01-01'],
    ['department', 'notIn', ['HR', 'IT']],
    ['first_name', 'equalTo', ''],
    ['joined', 'greaterThan', '2020-01-01'],
    ['joined', 'lessThan', '2021-01-01'],
  ]);
  // The first row is left out because its date kind would write it as
  // `start_date_operator_equalTo`, not under its plain name.
  expect(conditionsToFilterParams(rows.slice(1))).toEqual({
    department: ['HR', 'IT'],
    operator_department: 'notIn',
    first_name: '',
    operator_first_name: 'equalTo',
    joined_operator_greaterThan: '2020-01-01',
    joined_operator_lessThan: '2021-01-01',
  });
});

test('odd addresses give rows that wait for somebody to choose', () => {
  const read = (address: string) =>
    filterParamsToConditions(readQueryText(address), OPTIONS).map(({ operator }) => operator);
  expect(read('first_name=a&operator_first_name=constructor')).toEqual(['']);
  expect(read('department=HR&department=IT')).toEqual(['in']);
  // "nonsense" has already become undefined in `operatorOfDateKey`, so the default `equalTo`
  // applies, whereas "constructor" above reaches `readOperator` as a name. The value "any" makes
  // no row.
  expect(read('joined_operator_nonsense=2020-01-01&first_name=any')).toEqual(['equalTo']);
});
