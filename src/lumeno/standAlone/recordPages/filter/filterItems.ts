/** What stands between two conditions, as the filter's text has it. */
export const FILTER_JOINERS = { and: '&', not: '__!EQ', or: '&OR' } as const;

/** How a field is compared, and the code for it in the filter's text. */
export const FILTER_OPERATORS = {
  boolean: 'IBOOL',
  contains: 'C',
  containsInsensitive: 'IC',
  containsInteger: 'INT',
  endsWith: 'EW',
  endsWithInsensitive: 'IEW',
  equalTo: 'EQ',
  equalToInsensitive: 'IEQ',
  greaterThan: 'GT',
  in: 'IN',
  integerContains: 'INTC',
  lessThan: 'LT',
  notEqualTo: '!EQ',
  notGreaterThan: '!GT',
  notIn: '!IN',
  notLessThan: '!LT',
  notNull: '!ISNULL',
  null: 'ISNULL',
  startsWith: 'SW',
  startsWithInsensitive: 'ISW',
} as const;

export type FilterJoiner = keyof typeof FILTER_JOINERS;
export type FilterOperator = keyof typeof FILTER_OPERATORS;

export interface OperatorItem {
  readonly isCondition?: undefined;
  /** The field. */
  readonly parameter: string;
  /** Missing where an address has a code that nobody knows. */
  readonly type?: FilterOperator;
  readonly value?: string;
}

interface JoinerItem {
  readonly isCondition: true;
  readonly type: FilterJoiner;
}

/** A condition, or what stands between two of them. */
export type FilterItem = OperatorItem | JoinerItem;

export function isOperatorItem(item: FilterItem): item is OperatorItem {
  return !item.isCondition;
}
