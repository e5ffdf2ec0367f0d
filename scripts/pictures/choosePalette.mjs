/**
 * The most frequent colours of a picture as red, green, blue and opacity, and for each pixel the nearest of them. Flat drawings need few: what is left
 * out are steps between two edges.
 * @param {Uint32Array} pixels
 */
export function choosePalette(pixels, limit) {
  const counts = new Map();
  for (const pixel of pixels) counts.set(pixel, (counts.get(pixel) ?? 0) + 1);
  const byCount = [...counts.keys()].sort((a, b) => counts.get(b) - counts.get(a) || a - b);
  const places = new Map(byCount.slice(0, limit).map((colour, index) => [colour, index]));
  const palette = [...places.keys()].map(readChannels);
  for (const colour of byCount.slice(limit)) places.set(colour, findNearest(palette, colour));
  return { palette, indexes: Uint8Array.from(pixels, (pixel) => places.get(pixel)) };
}

const readChannels = (colour) => [
  colour & 255,
  (colour >>> 8) & 255,
  (colour >>> 16) & 255,
  colour >>> 24,
];

function findNearest(palette, colour) {
  const [red, green, blue, opacity] = readChannels(colour);
  let nearest = 0;
  let least = Infinity;
  for (let index = 0; index < palette.length && least > 0; index += 1) {
    const [r, g, b, o] = palette[index];
    const distance = (r - red) ** 2 + (g - green) ** 2 + (b - blue) ** 2 + (o - opacity) ** 2;
    if (distance < least) [nearest, least] = [index, distance];
  }
  return nearest;
}
