/** Joins the class words that hold: `classNames('ui', isActive && 'active', 'button')`. */
export function classNames(...words: readonly (string | false | null | undefined)[]): string {
  return words.filter(Boolean).join(' ');
}
