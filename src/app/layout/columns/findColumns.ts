/** The list, and what stands beside it. Not by a selector, which would look through all rows. */
export function findColumns(frame: Element | null): readonly Element[] {
  return [...(frame?.children ?? [])].filter(({ tagName }) => tagName === 'SECTION');
}
