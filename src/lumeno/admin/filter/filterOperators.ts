/*
 * Ties each input kind to the operators it allows and each operator to its message; `getOperators`
 * picks the list for a condition, narrowed by its traits.
 */
import type { MessageId } from '#/i18n/messageIds';
import type { FilterCondition, FilterInputKind, FilterOperator } from './filterRecords';

export const OPERATOR_TEXTS: Readonly<Record<FilterOperator, MessageId>> = {
  equalTo: 'console.filter.equal_to',
  differentTo: 'console.filter.different_to',
  startsWith: 'console.filter.starts_with',
  endsWith: 'console.filter.ends_with',
  contains: 'console.filter.contains',
  isNull: 'console.filter.is_null',
  notNull: 'console.filter.not_null',
  in: 'console.filter.in',
  notIn: 'console.filter.not_in',
  greaterThan: 'console.filter.greater_than',
  lessThan: 'console.filter.less_than',
};

const EQUAL: readonly FilterOperator[] = ['equalTo'];
/**
 * Without `equalTo`: a span of days is two rows, one for each operator, and each gets a parameter
 * name of its own.
 */
const DATES: readonly FilterOperator[] = ['greaterThan', 'lessThan'];
const NUMBERS: readonly FilterOperator[] = [
  'equalTo',
  'differentTo',
  'greaterThan',
  'lessThan',
  'isNull',
  'notNull',
];

/**
 * Keyed by `FilterInputKind`, so a new kind doesn't compile until it has a list here.
 */
const OPERATORS: Readonly<Record<FilterInputKind, readonly FilterOperator[]>> = {
  string: [
    'equalTo',
    'differentTo',
    'endsWith',
    'contains',
    'in',
    'isNull',
    'notNull',
    'startsWith',
  ],
  boolean: EQUAL,
  UUIDField: EQUAL,
  ForeignKey: EQUAL,
  date: DATES,
  'datetime-local': DATES,
  options: ['equalTo', 'differentTo', 'in'],
  nullBoolean: ['equalTo', 'differentTo'],
  FloatField: NUMBERS,
  IntegerField: NUMBERS,
  JSONFIELD: ['equalTo', 'differentTo', 'contains', 'isNull', 'notNull'],
};

/** How a condition's attribute can be compared. */
export function getOperators({
  fieldType,
  isCustom,
  isUnique,
}: Pick<FilterCondition, 'fieldType' | 'isCustom' | 'isUnique'>): readonly FilterOperator[] {
  // Comes before the kind, so a date with `isUnique` gets `equalTo`, which `DATES` lacks. Without
  // a kind the list is empty, and `isComplete` refuses such a row.
  if (isCustom || isUnique) return EQUAL;
  return fieldType ? OPERATORS[fieldType] : [];
}
