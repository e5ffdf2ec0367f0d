/** Each name has its own colour, for as long as there are colours. */
export function pickColor(
  palette: readonly string[],
  names: readonly string[],
  name: string,
): string {
  return palette[names.indexOf(name) % palette.length] ?? '';
}
