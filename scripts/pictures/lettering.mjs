/** Letters as lines, 14 high: how wide each is, and its path. */
const CAPITALS = {
  A: [11, 'M0 14 5.5 0 11 14M2.2 9h6.6'],
  B: [9.5, 'M0 6.8h5.5a3.4 3.4 0 0 0 0-6.8H0v14h5.9a3.6 3.6 0 0 0 0-7.2'],
  C: [10.5, 'M10.5 2.8a6 6 0 0 0-10.5 4.2 6 6 0 0 0 10.5 4.2'],
  D: [10.5, 'M0 0h3.5a7 7 0 0 1 0 14H0Z'],
  E: [8, 'M8 0H0v14h8M0 7h7'],
  F: [8, 'M8 0H0v14M0 7h7'],
  G: [11, 'M10.5 2.8a6 6 0 0 0-10.5 4.2 6 6 0 0 0 10.8 3.9V7.5H6.5'],
  H: [10, 'M0 0v14M10 0v14M0 7h10'],
  I: [0, 'M0 0v14'],
  J: [7.5, 'M7.5 0v10a3.8 3.8 0 0 1-7.5.5'],
  K: [9, 'M0 0v14M9 0 0 8.5M3.5 5.5 9.3 14'],
  L: [8, 'M0 0v14h8'],
  M: [12, 'M0 14V0l6 8.5L12 0v14'],
  N: [10, 'M0 14V0l10 14V0'],
  O: [12.5, 'M0 7a6.25 7 0 0 1 12.5 0 6.25 7 0 0 1-12.5 0Z'],
  P: [9, 'M0 14V0h5.2a3.9 3.9 0 0 1 0 7.8H0'],
  R: [9.5, 'M0 14V0h5.5a3.8 3.8 0 0 1 0 7.6H0M5 7.6l4.5 6.4'],
  S: [
    9,
    'M8.6 2.6C7.8 1 6.3 0 4.4 0 2 0 .4 1.4.4 3.4c0 4.8 8.6 2.2 8.6 7 0 2.1-1.8 3.6-4.4 3.6C2.4 14 .7 13 0 11.2',
  ],
  T: [10, 'M0 0h10M5 0v14'],
  U: [10, 'M0 0v9a5 5 0 0 0 10 0V0'],
  V: [11, 'M0 0l5.5 14L11 0'],
  W: [15, 'M0 0l3.8 14L7.5 3l3.7 11L15 0'],
  X: [10, 'M0 0l10 14M10 0 0 14'],
  Z: [9.5, 'M0 0h9.5L0 14h9.5'],
};

/**
 * The round part that "a" and "q" share; their stems differ in length.
 */
const RING = 'M0 9a5 5 0 0 1 10 0 5 5 0 0 1-10 0Z';
/**
 * Stands on the same line at 14 as the capitals. The "q" reaches down to 19, below the height that
 * `drawWord` is given.
 */
const SMALL = {
  a: [10, `${RING}M10 4v10`],
  c: [8.5, 'M8.5 5.5a5 5 0 1 0 0 7'],
  e: [10, 'M0 9h10a5 5 0 1 0-1.5 3.6'],
  l: [0, 'M0-1v15'],
  m: [14, 'M0 4v10M0 7.5a3.5 3.5 0 0 1 7 0V14M7 7.5a3.5 3.5 0 0 1 7 0V14'],
  q: [10, `${RING}M10 4v15`],
  r: [4.5, 'M0 4v10M0 9a5 5 0 0 1 4.5-5'],
  u: [9, 'M0 4v5.5a4.5 4.5 0 0 0 9 0V4M9 4v10'],
  v: [9, 'M0 4l4.5 10L9 4'],
};

/** Draws a word as lines in the colour around it, its capitals from `y` down to `y` + `height`. */
export function drawWord(
  word,
  { x = 0, y = 0, height = 14, weight = 2, gap = 4.5, centre = false },
) {
  // A letter in neither table becomes undefined, and taking it apart in the next steps throws.
  // That includes the space.
  const letters = Array.from(word, (letter) => CAPITALS[letter] ?? SMALL[letter]);
  const scale = height / 14;
  // Starting at minus one gap leaves gaps between letters only: "AZ" is 11 + 4.5 + 9.5 = 25 wide.
  const width = letters.reduce((sum, [letterWidth]) => sum + letterWidth + gap, -gap);
  // Centred, the word starts half its width to the left, so `x` is its middle; "AZ" starts at
  // -12.5. `y` remains the top either way.
  let place = centre ? -width / 2 : 0;
  const parts = letters.map(([letterWidth, path]) => {
    const part = `<path transform="translate(${Math.round(place * 100) / 100})" d="${path}"/>`;
    place += letterWidth + gap;
    return part;
  });
  // The scale applies to the lines too: a weight of 2.6 at a height of 30 comes out about 5.6
  // thick.
  return `<g transform="translate(${x} ${y}) scale(${scale})" fill="none" stroke="currentColor" stroke-width="${weight}" stroke-linecap="round" stroke-linejoin="round">${parts.join('')}</g>`;
}
