/** The list with the record in the place of the one that it replaces, or at the end. */
export function putById<Item extends { readonly id: number }>(
  list: readonly Item[],
  record: Item,
): readonly Item[] {
  const place = list.findIndex(({ id }) => id === record.id);
  return place < 0 ? [...list, record] : list.with(place, record);
}
