/** In which part of its list each card stands, by the card's key. */
export type CardPlaces = ReadonlyMap<string, number>;

/** Few enough to be drawn at once while somebody scrolls. */
const CARDS_IN_PART = 10;
const MOST_IN_PART = 5 * CARDS_IN_PART;

/** Cards stay in their part, or they would be drawn anew. New ones join their neighbours, and begin new parts at both ends. */
export function divideCards(keys: readonly string[], known: CardPlaces = new Map()): CardPlaces {
  const sizes = new Map<number, number>();
  const getSize = (part: number) => sizes.get(part) ?? 0;
  const count = (part: number) => sizes.set(part, getSize(part) + 1);
  for (const key of keys) {
    const part = known.get(key);
    if (part !== undefined) count(part);
  }

  const places = new Map<string, number>();
  const lastKnown = keys.findLastIndex((key) => known.has(key));
  const first = known.get(keys.find((key) => known.has(key)) ?? '') ?? 0;
  let part = getSize(first) < 2 * CARDS_IN_PART ? first : first - 1;
  for (const [place, key] of keys.entries()) {
    const own = known.get(key);
    if (own !== undefined) part = Math.max(part, own);
    else if (place > lastKnown && getSize(part) >= CARDS_IN_PART) part += 1;
    places.set(key, part);
    if (own !== part) count(part);
  }
  // In a new order, all of them may have come together.
  const isCrowded = known.size > 0 && [...sizes.values()].some((size) => size > MOST_IN_PART);
  return isCrowded ? divideCards(keys) : places;
}
