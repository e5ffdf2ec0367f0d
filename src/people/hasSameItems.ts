type List = readonly unknown[] | undefined;

/** Whether two lists hold the very same items in the same order. */
export function hasSameItems(one: List, other: List): boolean {
  if (one === other) return true;
  return (
    one !== undefined &&
    one.length === other?.length &&
    one.every((item, index) => item === other[index])
  );
}
