/*
 * Sorts interactions into groups by the text in one field. Groups stand in the order in which
 * their names first come up, and rows keep their order within them.
 */
import type { Interaction } from './interaction';

/** Interactions by what one of their fields says. */
export function groupRows(
  rows: readonly Interaction[],
  field: keyof Interaction,
): ReadonlyMap<string, readonly Interaction[]> {
  const groups = new Map<string, Interaction[]>();
  for (const row of rows) {
    const value = row[field];
    // Whatever isn't text, such as null, a flag or a list, lands in the group named '' together
    // with empty texts.
    const name = typeof value === 'string' ? value : '';
    const group = groups.get(name);
    if (group) group.push(row);
    else groups.set(name, [row]);
  }
  return groups;
}
