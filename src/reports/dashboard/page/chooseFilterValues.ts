import { ALL_OPTION } from '../filterOptions';

/** "All" and any other value exclude each other, and something is always chosen. */
export function chooseFilterValues(
  before: readonly string[],
  chosen: readonly string[],
): readonly string[] {
  const { value: all } = ALL_OPTION;
  if (chosen.length === 0) return before;
  if (!chosen.includes(all)) return chosen;
  return before.includes(all) && chosen.length > 1
    ? chosen.filter((value) => value !== all)
    : [all];
}
