import { takeStart } from '#/core/utilities/takeStart';

const MOST_SIGNS = 45;

/** The beginning of a long text, as much as a line holds. */
export function cutText(text: string | null | undefined): string {
  if (!text) return '';
  return text.length > MOST_SIGNS ? `${takeStart(text, MOST_SIGNS - 3).trimEnd()}...` : text;
}
