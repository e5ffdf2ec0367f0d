import { takeStart } from './takeStart';

/** A text that is longer than `longest` ends with "..." after so many signs, or after `kept`: `shorten(name, 20, 17)`. */
export function shorten(text: string, longest: number, kept = longest): string {
  return text.length > longest ? `${takeStart(text, kept)}...` : text;
}
