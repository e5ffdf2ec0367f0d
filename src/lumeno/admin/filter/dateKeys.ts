import { ADVANCED_FILTER_OPERATORS, type FilterOperator } from './filterRecords';

const SEPARATOR = '_operator_';

/** Whether a name of `FilterParams` says attribute and operator: "start_date_operator_greaterThan". */
export function isDateOperatorKey(key = ''): boolean {
  return /\w_operator_\w/.test(key);
}

/** Any other name is an attribute by itself. */
export function attributeOfDateKey(key = ''): string {
  return isDateOperatorKey(key) ? key.slice(0, key.indexOf(SEPARATOR)) : key;
}

/** Any other name comes back as it is. */
export function operatorOfDateKey(key = ''): string | undefined {
  if (!isDateOperatorKey(key)) return key;
  return findOperator(key.slice(key.lastIndexOf(SEPARATOR) + SEPARATOR.length));
}

/** Addresses are typed by people, too: case doesn't matter, and "constructor" is no operator. */
export function findOperator(name: unknown): FilterOperator | undefined {
  const key = String(name).toUpperCase();
  return Object.hasOwn(ADVANCED_FILTER_OPERATORS, key)
    ? ADVANCED_FILTER_OPERATORS[key as keyof typeof ADVANCED_FILTER_OPERATORS]
    : undefined;
}
