import type { GroupParts } from './records';
import { UserGroupFilterBuilder } from './UserGroupFilterBuilder';

/**
 * Whom a group means is one text: people picked by hand and filters, with " | " between them.
 *
 *     id == "12" | department__name == "Finance" AND mobile_type == "iOS"
 *
 * Others write such texts, too, so a part that nobody here can read is kept as it is.
 */
export function splitExpression(expression: string): GroupParts {
  const parts = expression ? cutOutsideQuotes(expression, ' | ') : [];
  return {
    users: parts.filter((part) => readUserId(part) !== undefined),
    filters: parts.filter((part) => readUserId(part) === undefined),
  };
}

export function joinExpression({ users, filters }: GroupParts): string {
  return [...users, ...filters].join(' | ');
}

export function writeUserPart(id: number | string): string {
  return new UserGroupFilterBuilder().equalTo('id', id).asQueryString();
}

/** The id of somebody who was picked by hand; nothing for any other part. */
export function readUserId(part: string): string | undefined {
  return /^\s*id == "(\d+)"\s*$/.exec(part)?.[1];
}

/**
 * Brings what somebody has changed about a group into what it has become meanwhile. Nobody's change is undone, and what
 * nobody has touched stays as it was written.
 */
export function mergeExpression(before: string, changed: GroupParts, now: string): string {
  const old = splitExpression(before);
  const latest = splitExpression(now);
  const merge = (kind: keyof GroupParts) => {
    const kept = latest[kind].filter(
      (part) => changed[kind].includes(part) || !old[kind].includes(part),
    );
    const added = changed[kind].filter((part) => !old[kind].includes(part) && !kept.includes(part));
    return [...kept, ...added];
  };
  if (hasSameParts(old, changed)) return now;
  return before === now
    ? joinExpression(changed)
    : joinExpression({ users: merge('users'), filters: merge('filters') });
}

export function hasSameParts(one: GroupParts, other: GroupParts): boolean {
  return joinExpression(one) === joinExpression(other);
}

export interface FilterTerm {
  readonly field: string;
  readonly operator: string;
  /** Without its quotes. */
  readonly value: string;
}

/** A term with an operator that can be told in a few words. */
const TERM = /^(\w+)\s+(==|IN|>=|<=|ISNULL)\s+("[^"]*"(?:,"[^"]*")*|true)$/;

/**
 * The terms of a filter, to be shown to people: those in one list count together, and of several lists any counts.
 * Nothing for a filter that can't be read.
 */
export function readFilter(filter: string): readonly (readonly FilterTerm[])[] | undefined {
  const alternatives = cutOutsideQuotes(filter, ' OR ');
  const lists = alternatives.map((alternative) =>
    cutOutsideQuotes(alternative, ' AND ').map((text): FilterTerm | undefined => {
      const [, field, operator, value] = TERM.exec(text) ?? [];
      return field && operator && value !== undefined
        ? { field, operator, value: value.replaceAll('"', '') }
        : undefined;
    }),
  );
  return lists.every(isWhole) ? lists : undefined;
}

function isWhole(terms: (FilterTerm | undefined)[]): terms is FilterTerm[] {
  return !terms.includes(undefined);
}

/** Values may hold any text, also one that joins parts. Where quotes don't pair up, nobody can tell what is a value. */
function cutOutsideQuotes(text: string, joiner: string): readonly string[] {
  const stretches = text.split('"');
  if (stretches.length % 2 === 0) return text.split(joiner);
  const pieces: string[] = [];
  let piece = '';
  for (const [index, stretch] of stretches.entries()) {
    const isValue = index % 2 === 1;
    const [first = '', ...others] = isValue ? [`"${stretch}"`] : stretch.split(joiner);
    piece += first;
    for (const other of others) {
      pieces.push(piece);
      piece = other;
    }
  }
  return [...pieces, piece];
}
