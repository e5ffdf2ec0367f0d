/** What a copy of a group is called at first: "CLONED - Laptops", then "CLONED 1 - Laptops", up to 10. */
export function cloneGroupName(name: string): string {
  if (!name.startsWith('CLONED')) return `CLONED - ${name}`;
  if (name.startsWith('CLONED - ')) return name.replace('CLONED', 'CLONED 1');
  return name.replace(
    /^CLONED (\d) - (?=.)/,
    (_start, count: string) => `CLONED ${Number(count) + 1} - `,
  );
}
