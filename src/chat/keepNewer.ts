interface Entry {
  readonly id: string;
}

/**
 * What of an answer is still true when it arrives, given what was held at the request and what is held now. Records
 * that were pushed meanwhile are newer than the answer's copies, and those that were deleted stay deleted.
 */
export function keepNewer<Item extends Entry>(
  answer: readonly Item[],
  before: readonly Item[],
  now: readonly Item[],
): readonly Item[] {
  if (before === now) return answer;
  const beforeById = indexById(before);
  const nowById = indexById(now);
  return answer.flatMap((item) => {
    const known = beforeById.get(item.id);
    const current = nowById.get(item.id);
    if (current === known) return [item];
    return current ? [{ ...item, ...current }] : [];
  });
}

function indexById<Item extends Entry>(items: readonly Item[]): ReadonlyMap<string, Item> {
  return new Map(items.map((item) => [item.id, item]));
}
