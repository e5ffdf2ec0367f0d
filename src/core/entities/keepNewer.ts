import type { EntityId } from './entityRecords';

interface Entry {
  readonly id: EntityId;
}

/**
 * An answer as it is true when it arrives, given the records held at the request and those held now: what was pushed
 * while the request ran is newer than the answer's copy.
 */
export function keepNewer<Item extends Entry>(
  answer: readonly Item[],
  before: readonly Item[],
  now: readonly Item[],
): readonly Item[] {
  const pushed = new Map(findPushed(before, now).map((item) => [item.id, item]));
  if (pushed.size === 0) return answer;
  return answer.map((item) => ({ ...item, ...pushed.get(item.id) }));
}

/** Records that have come or changed since. */
export function findPushed<Item extends Entry>(
  before: readonly Item[],
  now: readonly Item[],
): readonly Item[] {
  if (before === now) return [];
  const known = new Set(before);
  return now.filter((item) => !known.has(item));
}

/** Ids of records that have left since. */
export function findDeleted(
  before: readonly Entry[],
  now: readonly Entry[],
): ReadonlySet<EntityId> {
  if (before === now) return new Set();
  const ids = new Set(now.map(({ id }) => id));
  return new Set(before.map(({ id }) => id).filter((id) => !ids.has(id)));
}
