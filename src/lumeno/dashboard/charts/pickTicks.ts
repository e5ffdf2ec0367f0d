/** What a short name takes on an axis, in pixels. */
const ROOM = 52;

/** Those places of an axis that have room for their name: all, or every second, third ... */
export function pickTicks(places: readonly string[], width: number): string[] {
  const step = Math.ceil((places.length * ROOM) / Math.max(width, ROOM));
  return places.filter((_, index) => index % step === 0);
}

/** The numbers of an axis: each whole one where the library would divide them, else about as many as there is room for. */
export function pickCounts(highest: number, width: number): number[] | number {
  return highest < 10
    ? Array.from({ length: Math.ceil(highest) + 1 }, (_, count) => count)
    : Math.min(10, Math.floor(width / ROOM));
}

/** What the numbers beside an axis take, in pixels. */
export function measureCounts(highest: number): number {
  return String(Math.ceil(highest)).length * 8;
}
