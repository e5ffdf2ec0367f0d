/*
 * Derives a new form from the old one when somebody edits the filter's rows, without changing the
 * old one. Edits go through `change` or straight to `tidy`, which drops the messages of finished
 * rows and lifts `error`; `refuse` does the opposite, putting a message on one row and setting
 * `error`. Before applying, `checkConditions` looks for repeated attributes and unfinished rows,
 * while `haveSameConditions` tells whether two lists of rows would send the same. Positions are
 * indexes into `queries`, so they hold only for the form they were taken from.
 */
import { isEqual } from 'es-toolkit/predicate';
import type { MessageId } from '#/i18n/messageIds';
import {
  conditionsToFilterParams,
  createEmptyCondition,
  isDateKind,
  isValueless,
} from './filterParams';
import { getOperators } from './filterOperators';
import type {
  AttributeFilterOption,
  FilterCondition,
  FilterMatch,
  FilterOperator,
} from './filterRecords';

/** What somebody has put together, applied or not. */
export interface FilterForm {
  /** Never without a row. */
  readonly queries: readonly FilterCondition[];
  readonly match: FilterMatch;
  /** Something has to change before it can be applied. */
  readonly error: boolean;
  /**
   * Set by `clearConditions` and carried along by later edits; a form from `createFilterForm`
   * starts without it.
   */
  readonly areFiltersCleared: boolean;
  /** The row that was added last says what is wrong with the whole. */
  readonly recentPos: number;
}

export function createFilterForm(
  queries: readonly FilterCondition[] = [],
  match: FilterMatch = '&',
): FilterForm {
  return {
    queries: fillUp(queries),
    match,
    error: false,
    areFiltersCleared: false,
    recentPos: 0,
  };
}

/**
 * Checks the shape alone: hex digits in groups of 8, 4, 4, 4 and 12, in either case.
 */
const UUID = /^[\da-f]{8}-([\da-f]{4}-){3}[\da-f]{12}$/i;

export function chooseAttribute(
  form: FilterForm,
  position: number,
  { key, field_type, choices, isCustom = false, min, max, placeholder }: AttributeFilterOption,
): FilterForm {
  const kind = { fieldType: field_type, choicesOptions: choices, isCustom, isUnique: false };
  const isOffered = getOperators(kind).some(
    (offered) => offered === form.queries[position]?.operator,
  );
  // The operator survives if the new attribute offers it too: going from a text to `options`,
  // "equalTo" stays and "contains" becomes empty. `min`, `max` and `placeholder` are overwritten
  // even with undefined, so nothing of the former attribute's lingers.
  return change(form, position, {
    ...kind,
    ...(!isOffered && { operator: '' }),
    attribute: key,
    value: '',
    error: undefined,
    min,
    max,
    placeholder,
  });
}

export function chooseOperator(
  form: FilterForm,
  position: number,
  operator: FilterOperator,
): FilterForm {
  return change(form, position, { operator, value: '', error: undefined });
}

export function enterValue(
  form: FilterForm,
  position: number,
  value: FilterCondition['value'],
): FilterForm {
  const isUuid = form.queries[position]?.fieldType === 'UUIDField';
  const isWrong = isUuid && !UUID.test(String(value));
  const error: MessageId | undefined = isWrong ? 'console.filter.no_uuid' : undefined;
  // `error` has to come after the spread, since `change` ends in `tidy`, which sets it to false.
  // An emptied UUID counts as wrong, too.
  return { ...change(form, position, { value, error }), error: isWrong };
}

/** A new row below a finished one. Only dates can be asked for twice: from one day, to another. */
export function addCondition(form: FilterForm, position: number): FilterForm {
  const row = form.queries[position];
  if (!row) return form;
  if (countPlain(form.queries, row.attribute) > 1) {
    return form.error ? form : refuse(form, position, 'console.filter.attribute_used');
  }
  if (!isComplete(row)) return refuse(form, position, 'console.filter.unfinished');
  const queries = form.queries.toSpliced(position + 1, 0, createEmptyCondition());
  return { ...tidy({ ...form, queries }), recentPos: position + 1 };
}

export function removeCondition(form: FilterForm, position: number): FilterForm {
  return tidy({ ...form, queries: fillUp(form.queries.toSpliced(position, 1)) });
}

export function clearConditions(form: FilterForm): FilterForm {
  // Required rows stay with their values and the empty row follows them: with two required, it
  // sits at index 2, which becomes `recentPos`.
  const required = form.queries.filter(({ isRequired }) => isRequired);
  return {
    ...form,
    queries: [...required, createEmptyCondition()],
    error: false,
    areFiltersCleared: true,
    recentPos: required.length > 0 ? required.length : form.recentPos,
  };
}

/** Marks what keeps the conditions from being applied; the very same form when nothing does. */
export function checkConditions(form: FilterForm): FilterForm {
  const { queries, recentPos } = form;
  const isRepeated = ({ attribute }: FilterCondition) => countPlain(queries, attribute) > 1;
  const found = queries.findIndex((row) => isRepeated(row) || !isComplete(row));
  const row = queries[found];
  if (!row) return form;
  // `recentPos` can point past the end once rows are removed; the first row found wanting gets the
  // message then. The wording follows the row that was found, even when the message lands on
  // another.
  return refuse(
    form,
    queries[recentPos] ? recentPos : found,
    isRepeated(row) ? 'console.filter.attribute_used' : 'console.filter.unfinished',
  );
}

/** What is applied: "a, b ,c" asks for "a,b,c". The row keeps what was typed. */
export function normalizeConditions(
  conditions: readonly FilterCondition[],
): readonly FilterCondition[] {
  return conditions.map((row) => {
    const { operator, value } = row;
    if (typeof value !== 'string') return row;
    if (operator === 'equalTo') return { ...row, value: value.trim() };
    if (operator !== 'in') return row;
    const values = value.split(',').map((single) => single.trim());
    return { ...row, value: values.join(',') };
  });
}

/** Whether two lists of rows ask for the same. */
export function haveSameConditions(
  one: readonly FilterCondition[],
  other: readonly FilterCondition[],
): boolean {
  // Compares what would be sent, so ids, messages, blank rows and the order of attributes make no
  // difference, and "a, b" equals "a,b" with `in`.
  const [asked, known] = [one, other].map((rows) =>
    conditionsToFilterParams(normalizeConditions(rows.filter((row) => !isBlank(row)))),
  );
  return isEqual(asked, known);
}

/** A text can be compared with nothing at all; other values can't. */
export function isComplete({ attribute, fieldType, operator, value }: FilterCondition): boolean {
  // An empty text is complete with `equalTo` but not with `contains`. Where a value is needed,
  // `length` counts the characters of a text or the entries of a list, so an empty list is
  // unfinished as well.
  const mayBeEmpty =
    isValueless(operator) ||
    (fieldType === 'string' && (operator === 'equalTo' || operator === 'differentTo'));
  return Boolean(attribute && fieldType && operator && (mayBeEmpty || value.length > 0));
}

export function isBlank({ attribute, operator, value }: FilterCondition): boolean {
  return !attribute && !operator && value.length === 0;
}

function fillUp(queries: readonly FilterCondition[]): readonly FilterCondition[] {
  return queries.length > 0 ? queries : [createEmptyCondition()];
}

function change(form: FilterForm, position: number, changes: Partial<FilterCondition>): FilterForm {
  const queries = form.queries.map((row, index) =>
    index === position ? { ...row, ...changes } : row,
  );
  return tidy({ ...form, queries });
}

/** Something has changed: finished rows lose their messages, and the whole can be tried again. */
function tidy(form: FilterForm): FilterForm {
  const queries = form.queries.map((row) =>
    row.message && isComplete(row) ? { ...row, message: undefined } : row,
  );
  return { ...form, queries, error: false };
}

/**
 * Bypasses `tidy`, which would set `error` back to false.
 */
function refuse(form: FilterForm, position: number, message: MessageId): FilterForm {
  const queries = form.queries.map((row, index) =>
    index === position ? { ...row, message } : row,
  );
  return { ...form, queries, error: true };
}

/**
 * Rows without an attribute count as none, so two empty rows are no repetition. Date rows are left
 * out, so `greaterThan` and `lessThan` can share an attribute.
 */
function countPlain(queries: readonly FilterCondition[], attribute: string): number {
  if (!attribute) return 0;
  return queries.filter((row) => row.attribute === attribute && !isDateKind(row.fieldType)).length;
}
