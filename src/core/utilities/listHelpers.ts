/** Changes that give back a new list. */
export const listHelpers = {
  /** The value that each record has under the key. */
  pluck: <Item, Key extends keyof Item>(list: readonly Item[], key: Key): Item[Key][] =>
    list.map((item) => item[key]),

  /** The records with only the given keys. */
  objectPluck: <Item, Key extends keyof Item>(
    list: readonly Item[],
    keys: readonly Key[],
  ): Pick<Item, Key>[] =>
    list.map((item) => Object.fromEntries(keys.map((key) => [key, item[key]])) as Pick<Item, Key>),

  /** Puts the new item in the place of the first that fits; the same list when none does. */
  replace<Item>(
    list: readonly Item[],
    newItem: Item,
    isWanted: ((item: Item) => boolean) | Item,
  ): readonly Item[] {
    const position =
      isWanted instanceof Function ? list.findIndex(isWanted) : list.indexOf(isWanted);
    return position < 0 ? list : list.with(position, newItem);
  },
};
