/** Four times what fits into the box of a conversation. */
const LONGEST_MARKDOWN = 10_000;

/**
 * A text of somebody other than the agent that is shown as it was written: with the right signs in it, reading it as
 * markdown would hold up the page for as long as its author likes.
 */
export function isTooLong(text: string, isTellwyn: boolean | undefined): boolean {
  return isTellwyn === false && text.length > LONGEST_MARKDOWN;
}
