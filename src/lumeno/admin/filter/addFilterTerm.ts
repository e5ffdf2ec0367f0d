import type { FilterQueryBuilder } from '#/backend/filters/FilterQueryBuilder';
import type { FilterOperator, FilterParams } from './filterRecords';

export interface FilterTerm {
  readonly field: string;
  readonly operator: FilterOperator | undefined;
  readonly value: FilterParams[string];
}

/** Values that are tests of their own, and their opposites. */
const TESTS = new Map<unknown, readonly ['isTrue' | 'isFalse' | 'isNull', DifferentTest]>([
  ['true', ['isTrue', 'isDifferentFromTrue']],
  ['false', ['isFalse', 'isDifferentFromFalse']],
  ['isNull', ['isNull', 'isDifferentFromNull']],
]);

type DifferentTest = 'isDifferentFromTrue' | 'isDifferentFromFalse' | 'isDifferentFromNull';

/** Asks for a field as a condition does. "true", "false" and "isNull" are tests, whatever the operator. */
export function addFilterTerm(builder: FilterQueryBuilder, term: FilterTerm): unknown {
  const test = TESTS.get(term.value);
  return test
    ? builder[test[term.operator === 'differentTo' ? 1 : 0]](term.field)
    : addTextTerm(builder, term);
}

/** The same, where "true" is a word like any other. Several values ask for any of them. */
export function addTextTerm(
  builder: FilterQueryBuilder,
  { field, operator, value }: FilterTerm,
): unknown {
  const values = [value ?? ''].flat();
  switch (operator) {
    case undefined:
      return undefined;
    case 'isNull':
    case 'notNull':
      return builder[operator](field);
    case 'in':
    case 'notIn':
      return builder[operator](field, values);
    case 'equalTo':
      if (values.length > 1) return builder.in(field, values);
      return builder.equalTo(field, values.join());
    default:
      return builder[operator](field, values.join());
  }
}
