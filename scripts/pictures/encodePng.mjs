/*
 * Turns raw pixels into the bytes of an indexed PNG: each pixel becomes a number in the palette,
 * each row gets a leading byte, and `createChunk` frames the parts before they are joined.
 */
import { crc32, deflateSync } from 'node:zlib';
import { choosePalette } from './choosePalette.mjs';

/** A PNG with a table of 64 colours, transparent ones included: a flat drawing looks the same with more. */
export function encodePng({ pixels, width, height }) {
  const { palette, indexes } = choosePalette(pixels, 64);
  const rows = Buffer.alloc((width + 1) * height);
  for (let row = 0; row < height; row += 1) {
    // The byte before each row stays 0, PNG's mark for a row without a filter. At a width of 3,
    // row 1 fills bytes 5 to 7.
    rows.set(indexes.subarray(row * width, (row + 1) * width), row * (width + 1) + 1);
  }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header.set([8, 3, 0, 0, 0], 8);
  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    createChunk('IHDR', header),
    createChunk('PLTE', Buffer.from(palette.flatMap(([red, green, blue]) => [red, green, blue]))),
    createChunk('tRNS', Buffer.from(palette.map(([, , , opacity]) => opacity))),
    createChunk('IDAT', deflateSync(rows, { level: 9 })),
    createChunk('IEND', Buffer.alloc(0)),
  ]);
}

function createChunk(type, content) {
  const chunk = Buffer.alloc(content.length + 12);
  chunk.writeUInt32BE(content.length, 0);
  chunk.write(type, 4, 'latin1');
  chunk.set(content, 8);
  // The checksum covers type and content but not the length, so both must already be written.
  chunk.writeUInt32BE(crc32(chunk.subarray(4, -4)), content.length + 8);
  return chunk;
}
