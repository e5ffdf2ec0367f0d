/*
 * Works out what kind of field each name in an answer is from the values that the records hold.
 * The names come from all records together, so a field that only one of them has is still
 * described. Nothing is looked up elsewhere, so the same field can be described differently once
 * the records change.
 */
import { isRecord, type Fields } from './records';

interface FieldDescription {
  readonly type: string;
  readonly label: string;
  readonly read_only: boolean;
  readonly required: boolean;
  readonly choices?: readonly { readonly value: string; readonly display_name: string }[];
}

/** What the server gives a record by itself. */
const GIVEN = /^(e?id|url|sys_.*)$/;

/** The fields of a list's records, as far as the records themselves show what they are. */
export function describeFields(
  answer: unknown,
  isOpen: boolean,
): Readonly<Record<string, FieldDescription>> {
  const rows = isRecord(answer) && Array.isArray(answer.results) ? answer.results : [answer];
  const records = rows.filter(isRecord);
  const names = new Set(records.flatMap((record) => Object.keys(record)));
  return Object.fromEntries(
    [...names].map((name) => [name, describeField(name, records, isOpen && !GIVEN.test(name))]),
  );
}

function describeField(name: string, records: readonly Fields[], isOpen: boolean) {
  // Missing values drop out and a list counts by its entries, so a field of tags such as ["oak",
  // "new"] can become a choice too.
  const values = records.flatMap((record) => record[name] ?? []);
  const isText = values.every((value) => typeof value === 'string');
  const choices = isText ? findChoices(values as readonly string[]) : undefined;
  return {
    type: choices ? 'choice' : findType(records.map((record) => record[name]).find(isThere)),
    label: name.charAt(0).toUpperCase() + name.slice(1).replaceAll('_', ' '),
    read_only: !isOpen,
    required: false,
    choices: choices?.map((value) => ({ value, display_name: value })),
  };
}

function isThere(value: unknown): boolean {
  return value !== null && value !== undefined;
}

/** A few short words that return again and again are all that there are. */
function findChoices(values: readonly string[]): readonly string[] | undefined {
  const different = [...new Set(values)];
  // Values must return three times on average: two different words need at least six values, and
  // one word throughout offers no choice.
  const isFew = different.length > 1 && different.length * 3 <= values.length;
  return isFew && different.every((value) => /^\w{1,20}$/.test(value)) ? different : undefined;
}

/**
 * A field that is null in all records arrives as undefined and ends as 'string'.
 */
function findType(value: unknown): string {
  if (typeof value === 'boolean') return 'boolean';
  if (typeof value === 'number') return Number.isInteger(value) ? 'integer' : 'float';
  if (Array.isArray(value)) return 'list';
  if (isRecord(value)) return 'nested object';
  return typeof value === 'string' && /^\S+@\S+\.\w+$/.test(value) ? 'email' : 'string';
}
