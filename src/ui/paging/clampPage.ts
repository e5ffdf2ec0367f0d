/** How many pages a list has; an empty one has one. */
export function countPages(recordCount: number, perPage: number): number {
  return Math.ceil(recordCount / perPage) || 1;
}

/**
 * The page to ask the server for. A pager reports the page that was shown, which a larger page size or a shorter list may
 * have taken away: `const offset = (clampPage(page, count, limit) - 1) * limit`.
 */
export function clampPage(page: number, recordCount: number, perPage: number): number {
  return Math.max(1, Math.min(page || 1, countPages(recordCount, perPage)));
}
