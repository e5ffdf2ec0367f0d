import { createRandomId } from '#/core/utilities/createRandomId';
import { attributeOfDateKey, findOperator, isDateOperatorKey, operatorOfDateKey } from './dateKeys';
import type {
  AttributeFilterOption,
  FilterCondition,
  FilterOperator,
  FilterParams,
} from './filterRecords';

/** Plain names, though they hold dates. Their conditions come first. */
const PLAIN_DATES = ['start_date', 'end_date'];

export function createEmptyCondition(): FilterCondition {
  return { id: createRandomId(), attribute: '', fieldType: 'string', operator: '', value: '' };
}

/** The conditions that an address holds on what the page offers. */
export function filterParamsToConditions(
  params: FilterParams,
  options: readonly AttributeFilterOption[],
): readonly FilterCondition[] {
  const readCondition = (key: string): readonly FilterCondition[] => {
    const attribute = attributeOfDateKey(key);
    const option = options.find((known) => known.key === attribute);
    if (!option) return [];
    const { isCustom = false, isRequired, min, max, placeholder, customValue } = option;
    return [
      {
        id: createRandomId(),
        attribute,
        fieldType: option.field_type,
        operator: readOperator(key, params, option),
        value: customValue ?? params[key] ?? '',
        choicesOptions: option.choices,
        isCustom,
        isUnique: PLAIN_DATES.includes(key) ? option.isUnique : undefined,
        isRequired,
        min,
        max,
        placeholder,
      },
    ];
  };
  const others = Object.keys(params).filter(
    (key) => !PLAIN_DATES.includes(key) && isCondition(key, params),
  );
  return [...PLAIN_DATES.filter((key) => params[key]), ...others].flatMap(readCondition);
}

/** The way back. Who writes the address adds `match`. */
export function conditionsToFilterParams(conditions: readonly FilterCondition[]): FilterParams {
  return Object.fromEntries(
    conditions.flatMap(({ attribute, operator, fieldType, value }) => {
      const sent = isValueless(operator) ? null : value;
      return isDateKind(fieldType)
        ? [[`${attribute}_operator_${operator}`, sent]]
        : [
            [attribute, sent],
            [`operator_${attribute}`, operator],
          ];
    }),
  );
}

export function isDateKind(kind: FilterCondition['fieldType']): boolean {
  return kind === 'date' || kind === 'datetime-local';
}

/** "is empty" and "is not empty" say all there is to say. */
export function isValueless(operator: FilterOperator | ''): boolean {
  return operator === 'isNull' || operator === 'notNull';
}

/** These look for a part of a text: a date that somebody types for it is no moment. */
export function isTextSearch(operator: FilterOperator | '' | undefined): boolean {
  return operator === 'contains' || operator === 'startsWith' || operator === 'endsWith';
}

function isCondition(key: string, params: FilterParams): boolean {
  const value = params[key];
  if (key.split('_')[0] === 'operator' || value === 'all' || value === 'any') return false;
  return isDateOperatorKey(key) || Boolean(value || params[`operator_${key}`]);
}

/** A name that nobody knows gives none: such a row can't be applied until somebody chooses. */
function readOperator(
  key: string,
  params: FilterParams,
  { operator }: AttributeFilterOption,
): FilterOperator | '' {
  const value = params[key];
  const given =
    operator ?? (isDateOperatorKey(key) ? operatorOfDateKey(key) : params[`operator_${key}`]);
  if (given) return findOperator(given) ?? '';
  return Array.isArray(value) && value.length > 1 ? 'in' : 'equalTo';
}
