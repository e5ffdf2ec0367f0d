import { isRecord, type Fields } from './records';

type Test = (record: Fields) => boolean;

/**
 * Reads a filter as the client writes it: terms joined by "&", groups of terms by "&OR", and a term
 * being a field, "__", a code and a value, such as "name__IC=lap&active__IBOOL=True&ORsku__EQ=12".
 */
export function parseFilter(text: string, decode?: (part: string) => string): Test {
  const groups = readGroups(text, decode);
  if (groups.length === 0) return () => true;
  return (record) => groups.some((tests) => tests.every((test) => test(record)));
}

/** Whether there is anything in a text that a filter can ask for. */
export function isFilter(text: string): boolean {
  return readGroups(text).length > 0;
}

function readGroups(text: string, decode = (part: string) => part): Test[][] {
  const groups: Test[][] = [];
  let group: Test[] = [];
  for (const part of splitTerms(text, decode)) {
    // Field names are lower case, so a leading "OR" always opens a group.
    const opensGroup = part.startsWith('OR');
    if (opensGroup && group.length > 0) {
      groups.push(group);
      group = [];
    }
    const [first = '', ...others] = (opensGroup ? part.slice(2) : part).split(AND_NOT);
    const test = parseTerm(first);
    if (test) group.push(test);
    for (const other of others) {
      const isExcluded = parseTerm(other);
      if (isExcluded) group.push((record) => !isExcluded(record));
    }
  }
  if (group.length > 0) groups.push(group);
  return groups;
}

const TERM = /^([\w.]+?)__(!?)([A-Z]+)=([^]*)$/;

/** "__!EQ" between two terms, where it is no code of either. */
const AND_NOT = /__!EQ(?=[\w.]+?__!?[A-Z]+=)/;

/** Values aren't escaped: what follows an "&" without being a term belongs to the value before it. */
function splitTerms(text: string, decode: (part: string) => string): string[] {
  const terms: string[] = [];
  for (const part of text.split('&').map(decode)) {
    if (TERM.test(part) || terms.length === 0) terms.push(part);
    else terms.push(`${terms.pop()}&${part}`);
  }
  return terms;
}

function parseTerm(text: string): Test | undefined {
  const [, field, negation, code, value] = TERM.exec(text) ?? [];
  const compare = code && COMPARISONS[code];
  if (!field || !compare || value === undefined) return undefined;
  const isNegated = negation === '!';
  return (record) => compare(readField(record, field), value) !== isNegated;
}

const COMPARISONS: Record<string, (found: unknown, value: string) => boolean> = {
  EQ: (found, value) => someText(found, (text) => isSame(text, value)),
  IEQ: (found, value) => someText(found, (text) => fold(text) === fold(value)),
  SW: (found, value) => someText(found, (text) => text.startsWith(value)),
  ISW: (found, value) => someText(found, (text) => fold(text).startsWith(fold(value))),
  EW: (found, value) => someText(found, (text) => text.endsWith(value)),
  IEW: (found, value) => someText(found, (text) => fold(text).endsWith(fold(value))),
  C: (found, value) => someText(found, (text) => text.includes(value)),
  IC: (found, value) => someText(found, (text) => fold(text).includes(fold(value))),
  INT: (found, value) => someText(found, (text) => text.includes(value)),
  INTC: (found, value) => someText(found, (text) => text.includes(value)),
  IN: (found, value) => {
    const values = value.split(',');
    return someText(found, (text) => values.includes(text));
  },
  IBOOL: (found, value) => Boolean(found) === (value.toLowerCase() === 'true'),
  ISNULL: (found, value) => isMissing(found) === (value.toLowerCase() === 'true'),
  GT: (found, value) => !isMissing(found) && compareValues(found, value) > 0,
  GTE: (found, value) => !isMissing(found) && compareValues(found, value) >= 0,
  LT: (found, value) => !isMissing(found) && compareValues(found, value) < 0,
  LTE: (found, value) => !isMissing(found) && compareValues(found, value) <= 0,
};

/** "location_type.name" also finds the field "location_type_name", as lists flatten some relations. */
export function readField(record: Fields, path: string): unknown {
  return walk(record, path.split('.')) ?? record[path.replaceAll('.', '_')];
}

function walk(value: unknown, [key, ...rest]: readonly string[]): unknown {
  if (key === undefined) return value;
  if (Array.isArray(value)) return value.map((entry) => walk(entry, [key, ...rest]));
  return isRecord(value) && Object.hasOwn(value, key) ? walk(value[key], rest) : undefined;
}

type SortKey = number | string | null;

/** What a value is ordered by: numbers and moments by size, texts by the alphabet. */
export function toSortKey(value: unknown): SortKey {
  if (isMissing(value)) return null;
  const text = String(value);
  if (MOMENT.test(text)) return Date.parse(text);
  const number = text === '' ? Number.NaN : Number(text);
  return Number.isNaN(number) ? text : number;
}

/** What is missing comes after everything else; in a falling order, then, before it. */
export function compareKeys(left: SortKey, right: SortKey): number {
  if (left === null || right === null) return Number(left === null) - Number(right === null);
  if (typeof left === 'number' && typeof right === 'number') return left - right;
  return alphabet.compare(String(left), String(right));
}

function compareValues(found: unknown, value: string): number {
  return compareKeys(toSortKey(found), toSortKey(value));
}

const alphabet = new Intl.Collator('en', { sensitivity: 'base', numeric: true });
const MOMENT = /^\d{4}-\d{2}-\d{2}([T ]\d{2}:\d{2}|$)/;

function isMissing(value: unknown): boolean {
  return value === null || value === undefined || (Array.isArray(value) && value.length === 0);
}

function someText(found: unknown, test: (text: string) => boolean): boolean {
  if (Array.isArray(found)) return found.some((entry) => someText(entry, test));
  if (isRecord(found)) return someText(found.id, test);
  if (isMissing(found)) return false;
  const text = String(found);
  // A relation is a record's address, and is asked for by that record's id.
  const relatedId = /^\/api\/.*\/([^/]+)\/$/.exec(text)?.[1];
  return test(text) || (relatedId !== undefined && test(relatedId));
}

/** What is true or false is asked for in words or as 1 and 0. */
function isSame(text: string, value: string): boolean {
  if (text === value) return true;
  const truth = /^(true|1)$/i.test(value) ? 'true' : /^(false|0)$/i.test(value) ? 'false' : null;
  return text === truth;
}

function fold(text: string): string {
  return text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
}
