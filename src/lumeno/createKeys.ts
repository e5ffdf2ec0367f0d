/** A key for each entry of a list, by its name. Those of the same name are numbered: React would take two for one. */
export function createKeys(names: readonly (string | undefined)[]): readonly string[] {
  const counts = new Map<string, number>();
  return names.map((name = '') => {
    const count = (counts.get(name) ?? 0) + 1;
    counts.set(name, count);
    return `${count} ${name}`;
  });
}
