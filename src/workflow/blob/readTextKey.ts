/** A text that is wholly `[[key]]` stands for one in the language of whoever reads it. */
export function readTextKey(text: string): string | undefined {
  return /^\[\[([^]*)\]\]$/.exec(text)?.[1];
}
