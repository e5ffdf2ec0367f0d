import { areValuesEqual } from '#/core/forms/areValuesEqual';

/**
 * A list as somebody has left it, with what has happened to the stored one meanwhile: what a colleague has added since it
 * was `opened` stays, and what they have removed stays away.
 */
export function mergeLists<Item>(
  typed: readonly Item[],
  opened: readonly Item[],
  stored: readonly Item[],
): readonly Item[] {
  const isIn = (list: readonly Item[], item: Item) => list.some((one) => areValuesEqual(one, item));
  const kept = typed.filter((item) => !isIn(opened, item) || isIn(stored, item));
  const added = stored.filter((item) => !isIn(opened, item) && !isIn(typed, item));
  return [...kept, ...added];
}
