/** What a short name takes on an axis, in pixels. */
const ROOM = 52;

/** Those places of an axis that have room for their name: all, or every second, third ... */
export function pickTicks(places: readonly string[], width: number): string[] {
  const step = Math.ceil((places.length * ROOM) / Math.max(width, ROOM));
  return places.filter((_, index) => index % step === 0);
}

/** Counts so low that an axis would divide them: it then names each whole number. */
export function pickCounts(highest: number): number[] | undefined {
  return highest < 10
    ? Array.from({ length: Math.ceil(highest) + 1 }, (_, count) => count)
    : undefined;
}
