import type { AttributeOption, UserGroupAttribute } from '../groupAttributes';
import { UserGroupFilterBuilder } from '../UserGroupFilterBuilder';

/** "Last interaction": so many days ago at most, never, or before or after a date. */
export type Interaction = '7' | '30' | 'never' | 'custom';

export interface AttributeInput {
  /** What was typed or chosen; of "Last interaction" an `Interaction`. */
  readonly value: string;
  /** Of a date. */
  readonly isBefore?: boolean;
  /** "2027-01-31" */
  readonly date?: string;
}

/** One attribute on its way into a filter. The same one may stand there several times. */
export interface AttributeFilter {
  readonly id: string;
  readonly attribute: UserGroupAttribute;
  readonly options: readonly AttributeOption[];
  readonly input: AttributeInput;
  /** What counts; typing changes nothing before "Apply" is pressed. */
  readonly applied?: AttributeInput;
  readonly isOpen: boolean;
}

export type MatchType = 'AND' | 'OR';

/** The term for what was typed; the empty text while something is missing. */
export function writeTerm(
  { field, type }: UserGroupAttribute,
  { value, isBefore, date = '' }: AttributeInput,
  now = Date.now(),
): string {
  const builder = new UserGroupFilterBuilder();
  // The language has no way to write one inside of a value.
  const text = value.replaceAll('"', '');
  if (text.trim() === '') return '';
  if (type === 'text' && text.includes(',')) {
    const values = text.split(/\s?,\s?/).filter((piece) => piece.trim() !== '');
    return values.length > 0 ? builder.in(field, values).asQueryString() : '';
  }
  if (type !== 'days') return builder.equalTo(field, text).asQueryString();
  if (value === 'never') return builder.isNull(field).asQueryString();
  if (value === 'custom') {
    if (!date) return '';
    return (
      isBefore ? builder.lessThanOrEqual(field, date) : builder.greaterThanOrEqual(field, date)
    ).asQueryString();
  }
  const day = new Date(now - Number(value) * 86_400_000).toISOString().slice(0, 10);
  return builder.greaterThanOrEqual(field, day).asQueryString();
}

export function joinAppliedFilters(
  filters: readonly AttributeFilter[],
  matchType: MatchType,
): string {
  return filters
    .flatMap(({ attribute, applied }) => (applied && writeTerm(attribute, applied)) || [])
    .join(` ${matchType} `);
}

/** People whose first or last name has the text in it. */
export function writeNameSearch(text: string): string {
  const name = text.replaceAll('"', '');
  return new UserGroupFilterBuilder()
    .contains('first_name', name)
    .or()
    .contains('last_name', name)
    .asQueryString();
}
