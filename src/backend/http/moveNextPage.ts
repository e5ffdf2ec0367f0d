/**
 * The link to a list's next page counts places from the top. When entries have left the list since, the page would pass
 * over as many of those that follow; moved up by them, it only repeats what is there.
 */
export function moveNextPage(link: string, goneCount: number): string {
  if (goneCount <= 0) return link;
  return link.replace(
    /([?&]offset=)(\d+)/,
    (_offset, name: string, place: string) => name + Math.max(0, Number(place) - goneCount),
  );
}
