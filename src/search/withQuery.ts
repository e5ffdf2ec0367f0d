/** An address that holds what was typed, to the letter: "R&D", "C#" and "100%" too. */
export function withQuery(path: string, userInput: string): string {
  return `${path}?q=${encodeURIComponent(userInput)}`;
}
