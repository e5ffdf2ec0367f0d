/** Where an item lies in its list, as its element says, which no drag moves. */
interface Place {
  readonly offsetTop: number;
  readonly offsetHeight: number;
}

/**
 * The place that a dragged item takes among the others: behind all whose middle lies at or above its top. They are looked
 * at as they lie without it, so that it finds the same place whichever way it came.
 */
export function findSlot(items: readonly Place[], dragged: number, top: number): number {
  const shift = measureShift(items, dragged);
  return items.filter(({ offsetTop, offsetHeight }, place) => {
    const ownTop = place > dragged ? offsetTop - shift : offsetTop;
    return place !== dragged && ownTop + offsetHeight / 2 <= top;
  }).length;
}

/** How far the others move when the item leaves its place: its height, and the room between two. */
export function measureShift(items: readonly Place[], dragged: number): number {
  const item = items[dragged];
  const [first, second] = items;
  if (!item || !first || !second) return 0;
  return item.offsetHeight + second.offsetTop - first.offsetTop - first.offsetHeight;
}
