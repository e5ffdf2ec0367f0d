/** The strokes of which the pictures of the shop are made, on a sheet of 480 by 480. */
export const box = (x: number, y: number, width: number, height: number, fill: string, round = 6) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${round}" fill="${fill}"/>`;

/**
 * x and y are the centre here, while box takes its upper left corner.
 */
export const dot = (x: number, y: number, radius: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}"/>`;

/**
 * Width and height are radii, unlike in box: 100 and 50 draw an oval 200 wide and 100 high.
 */
export const oval = (x: number, y: number, width: number, height: number, fill: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${width}" ry="${height}" fill="${fill}"/>`;

export const shape = (outline: string, fill: string) => `<path d="${outline}" fill="${fill}"/>`;

/**
 * Without fill="none" SVG would fill the way in black. The round ends reach half the width beyond
 * it, 6 at the default of 12.
 */
export const line = (way: string, colour: string, width = 12) =>
  `<path d="${way}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/**
 * Positive degrees turn clockwise, as y grows downwards. Without x and y the drawing turns about
 * the middle of the sheet.
 */
export const turn = (degrees: number, drawing: string, x = 240, y = 240) =>
  `<g transform="rotate(${degrees} ${x} ${y})">${drawing}</g>`;

/** The same thing several times, each further along. */
export const row = (count: number, draw: (position: number) => string): string =>
  Array.from({ length: count }, (_, position) => draw(position)).join('');

export const OAK = '#cfa56e';
export const WALNUT = '#7d553b';
export const INK = '#2b3a36';
export const MOSS = '#2f7565';
export const CREAM = '#fbf4e6';
export const PAPER = '#ffffff';
export const RUST = '#c96a45';
export const SKY = '#8db6c8';
export const STEEL = '#aab6b8';
export const SUN = '#e5b04c';
export const ROSE = '#dd9c8c';
