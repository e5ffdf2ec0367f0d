/*
 * Turns frames of pixels into the bytes of a GIF. All frames are joined first, so that they share
 * one palette, and then each is cut out again as palette indexes, compressed and split into
 * blocks.
 */
import { choosePalette } from './choosePalette.mjs';

/**
 * Sets the length of the colour table, the header's mark for it and the first codes of the
 * compression, which must agree.
 */
const COLOUR_BITS = 5;

/** A GIF of 32 colours that runs for ever. `delays` are in hundredths of a second, one for each frame. */
export function encodeGif({ frames, delays, width, height }) {
  const all = new Uint32Array(frames.length * width * height);
  frames.forEach((pixels, index) => all.set(pixels, index * width * height));
  const { palette, indexes } = choosePalette(all, 2 ** COLOUR_BITS);
  // Always 96 bytes, as the header promises 32 colours; places that the palette leaves free stay
  // zero.
  const colours = Buffer.alloc(3 * 2 ** COLOUR_BITS);
  palette.forEach((colour, index) => colours.set(colour.slice(0, 3), index * 3));
  const pair = (value) => [value & 255, value >> 8];
  const size = [...pair(width), ...pair(height)];
  const parts = [
    Buffer.from('GIF89a', 'latin1'),
    Buffer.from([...size, 0xf0 + COLOUR_BITS - 1, 0, 0]),
    colours,
    Buffer.from([0x21, 0xff, 11, ...Buffer.from('NETSCAPE2.0'), 3, 1, 0, 0, 0]),
  ];
  frames.forEach((_, index) => {
    const pixels = indexes.subarray(index * width * height, (index + 1) * width * height);
    parts.push(
      Buffer.from([0x21, 0xf9, 4, 0, ...pair(delays[index]), 0, 0]),
      Buffer.from([0x2c, 0, 0, 0, 0, ...size, 0, COLOUR_BITS]),
      ...splitIntoBlocks(compress(pixels)),
    );
  });
  return Buffer.concat([...parts, Buffer.from([0x3b])]);
}

/**
 * A block's length must fit in one byte, hence 255 at most; an empty block ends the data.
 */
function splitIntoBlocks(bytes) {
  const blocks = [];
  for (let place = 0; place < bytes.length; place += 255) {
    const block = bytes.slice(place, place + 255);
    blocks.push(Buffer.from([block.length, ...block]));
  }
  return [...blocks, Buffer.from([0])];
}

/** Codes of growing length for runs that came before, as the format asks. */
function compress(pixels) {
  const clear = 2 ** COLOUR_BITS;
  const bytes = [];
  let [buffer, filled] = [0, 0];
  let codes = new Map();
  let [next, length] = [clear + 2, COLOUR_BITS + 1];
  const write = (code) => {
    // Codes are packed from the lowest bit up. At most 7 bits wait when one of up to 12 is added,
    // well within 32.
    buffer |= code << filled;
    filled += length;
    for (; filled >= 8; filled -= 8, buffer >>>= 8) bytes.push(buffer & 255);
  };

  write(clear);
  // Needs at least one pixel. Three pixels of colour 3 give the codes 32 (clear), 3, 34 (the pair
  // just learnt) and 33 (end).
  let run = pixels[0];
  for (const pixel of pixels.subarray(1)) {
    const key = run * 256 + pixel;
    const known = codes.get(key);
    if (known !== undefined) {
      run = known;
      continue;
    }
    write(run);
    // Codes may have 12 bits at most, so a full table is cleared and learnt anew.
    if (next === 4096) {
      write(clear);
      codes = new Map();
      [next, length] = [clear + 2, COLOUR_BITS + 1];
    } else {
      // Code 64 no longer fits in 6 bits, so the length grows just as it is entered; a reader of
      // the file switches at the same point.
      if (next === 2 ** length) length += 1;
      codes.set(key, next);
      next += 1;
    }
    run = pixel;
  }
  write(run);
  write(clear + 1);
  if (filled > 0) bytes.push(buffer & 255);
  return bytes;
}
