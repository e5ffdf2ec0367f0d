/*
 * Builds a WOFF font in memory from lists of corners. `encodeWoff` turns the drawings into shapes,
 * derives counts and offsets from them, and fills the tables with `pack`, which writes big-endian
 * numbers. `wrap` then compresses the tables and puts their records before their contents. Shapes,
 * `loca`, `hmtx` and the character table must agree on one numbering, in which glyph 0 is empty
 * and the drawings start at 1.
 */
import { deflateSync } from 'node:zlib';

const UNITS = 960;
/** The grid of 96 stands on the line of the text, but for a tenth. */
const DESCENT = 96;
const ASCENT = UNITS - DESCENT;
/** Long ago, so that the same drawings give the same file. */
const CREATED = 3_800_000_000n;

/** Writes a font whose characters, from `first` on, have the given areas: lists of corners on a grid of 96. */
export function encodeWoff({ name, first, glyphs }) {
  // The empty shape in front is the glyph for characters the font lacks, so the drawing of `first`
  // is glyph 1.
  const shapes = [Buffer.alloc(0), ...glyphs.map(encodeGlyph)];
  const counts = glyphs.map((areas) => areas.length);
  const points = glyphs.map((areas) => areas.flat().length);
  // One entry more than there are shapes: a glyph lies between its own offset and the next. Shapes
  // of 0, 40 and 32 bytes give 0, 0, 40, 72.
  const offsets = shapes.reduce((ends, shape) => [...ends, ends.at(-1) + shape.length], [0]);
  const last = first + glyphs.length - 1;
  // The tags stand in the sorted order a font directory needs, capitals first, and `wrap` keeps
  // it.
  const tables = {
    'OS/2': encodeOs2(first, last),
    cmap: encodeCharacters(first, last),
    glyf: Buffer.concat(shapes),
    head: encodeHead(),
    hhea: pack('IhhhHhhhhhhhhhhhH', [
      [0x10000, ASCENT, -DESCENT, 0, UNITS, 0, 0, UNITS, 1, 0, 0, 0, 0, 0, 0, 0],
      shapes.length,
    ]),
    hmtx: pack(
      'Hh'.repeat(shapes.length),
      shapes.flatMap(() => [UNITS, 0]),
    ),
    loca: pack('I'.repeat(offsets.length), offsets),
    maxp: pack('IHHHHHHHHHHHHHH', [
      [0x10000, shapes.length, Math.max(...points), Math.max(...counts), 0, 0, 1],
      [0, 0, 0, 0, 0, 0, 0, 0],
    ]),
    name: encodeName(name),
    post: pack('IIhhIIIII', [0x30000, 0, 0, 0, 1, 0, 0, 0, 0]),
  };
  return wrap(tables);
}

/** H and h are numbers of 16 bits without and with a sign, I of 32, Q of 64. */
function pack(format, values) {
  const all = values.flat();
  return Buffer.concat(
    Array.from(format, (kind, index) => {
      const value = all[index];
      const buffer = Buffer.alloc({ H: 2, h: 2, I: 4, Q: 8 }[kind]);
      // Needs a BigInt, as `CREATED` is; a plain number throws here.
      if (kind === 'Q') buffer.writeBigInt64BE(value);
      else if (kind === 'h') buffer.writeInt16BE(value);
      else buffer.writeUIntBE(value, 0, buffer.length);
      return buffer;
    }),
  );
}

/** Corners only, each a step of two bytes from the one before. */
function encodeGlyph(areas) {
  // The grid counts downwards and the font upwards: y 0 becomes 864 and y 96 becomes -96. Rounding
  // comes before the steps are taken, so errors do not add up along an outline.
  const corners = areas.map((area) =>
    area.map(([x, y]) => [Math.round(x * 10), Math.round(ASCENT - y * 10)]),
  );
  const all = corners.flat();
  const range = (axis) => all.map((corner) => corner[axis]);
  // The first step starts from 0, and the first corner of a later area from the last one of the
  // area before. 100, 300, 250 become 100, 200, -50.
  const steps = (axis) =>
    range(axis).map((value, index, values) => value - (values[index - 1] ?? 0));
  // Starts at -1 because the font wants the index of each area's last corner: areas of 4 and 3
  // corners give 3 and 6.
  let end = -1;
  const ends = corners.map((area) => (end += area.length));
  const bounds = [
    [Math.min(...range(0)), Math.min(...range(1))],
    [Math.max(...range(0)), Math.max(...range(1))],
  ];
  // The first flag says that areas overlap.
  const flags = all.map((_, index) => (index === 0 ? 0x41 : 0x01));
  const glyph = Buffer.concat([
    pack('hhhhh', [corners.length, bounds]),
    pack('H'.repeat(ends.length + 1), [...ends, 0]),
    Buffer.from(flags),
    pack('h'.repeat(all.length), steps(0)),
    pack('h'.repeat(all.length), steps(1)),
  ]);
  // Fills up to a multiple of four: 41 bytes get 3 more, 44 none.
  return Buffer.concat([glyph, Buffer.alloc(-glyph.length & 3)]);
}

function encodeHead() {
  // The 1 next to the end announces offsets of 32 bits in `loca`, so it must change together with
  // the `I` they are packed with.
  return pack('IIIIHHQQhhhhHHhhh', [
    [0x10000, 0x10000, 0, 0x5f0f3cf5, 3, UNITS, CREATED, CREATED],
    [0, -DESCENT, UNITS, ASCENT, 0, 8, 2, 1, 0],
  ]);
}

/** One run of characters, and the closing one that every font has. */
function encodeCharacters(first, last) {
  // The last number of the run is added to a character modulo 65536 to find its glyph. With
  // `first` at 0xE000 it is 0x2001, and the sum wraps round to 1.
  const segments = [last, 0xffff, 0, first, 0xffff, (1 - first) & 0xffff, 1, 0, 0];
  return Buffer.concat([
    pack('HHHHI', [0, 1, 3, 1, 12]),
    pack('HHHHHHH', [4, 32, 0, 4, 4, 1, 0]),
    pack('H'.repeat(segments.length), segments),
  ]);
}

function encodeName(name) {
  const texts = [name, 'Regular', name, name, 'Version 1', name.replaceAll(' ', '')];
  // Node writes the low byte of UTF-16 first, fonts want the high one, hence the swap.
  const encoded = texts.map((text) => Buffer.from(text, 'utf16le').swap16());
  let offset = 0;
  const records = encoded.map((text, index) => {
    // The place in `texts` gives the number of the name, 1 to 6, so their order is fixed. Offsets
    // count from the first text, not from the start of the table.
    const record = pack('HHHHHH', [3, 1, 0x409, index + 1, text.length, offset]);
    offset += text.length;
    return record;
  });
  return Buffer.concat([
    pack('HHH', [0, texts.length, 6 + 12 * texts.length]),
    ...records,
    ...encoded,
  ]);
}

function encodeOs2(first, last) {
  return Buffer.concat([
    pack('HhHHHhhhhhhhhhhh', [4, UNITS, 400, 5, 0, 600, 600, 0, 75, 600, 600, 0, 350, 50, 260, 0]),
    Buffer.alloc(10),
    // Characters for private use.
    pack('IIII', [0, 2 ** 28, 0, 0]),
    Buffer.from('QVRL'),
    pack('HHHhhhHH', [0x40, first, last, ASCENT, -DESCENT, 0, ASCENT, DESCENT]),
    pack('IIhhHHH', [1, 0, 500, 700, 0, 32, 1]),
  ]);
}

function wrap(tables) {
  const entries = Object.entries(tables);
  // `offset` runs through the compressed file, `size` through the font as it is when unpacked. Ten
  // tables start them at 244 and 172.
  let offset = 44 + 20 * entries.length;
  let size = 12 + 16 * entries.length;
  const parts = entries.map(([tag, content]) => {
    const deflated = deflateSync(content, { level: 9 });
    // Content that does not shrink is stored as it is; a reader knows this by the two equal
    // lengths in the record.
    const body = deflated.length < content.length ? deflated : content;
    const record = Buffer.concat([
      Buffer.from(tag.padEnd(4)),
      pack('IIII', [offset, body.length, content.length, sum(content)]),
    ]);
    const padded = Buffer.concat([body, Buffer.alloc(-body.length & 3)]);
    offset += padded.length;
    size += (content.length + 3) & ~3;
    return { record, padded };
  });
  // After the loop `offset` has passed the last padded table, so it is the length of the whole
  // file.
  const head = pack('IIIHHIHHIIIII', [
    [0x774f4646, 0x10000, offset, entries.length, 0, size, 1, 0, 0, 0, 0, 0, 0],
  ]);
  return Buffer.concat([
    head,
    ...parts.map(({ record }) => record),
    ...parts.map(({ padded }) => padded),
  ]);
}

function sum(content) {
  // The sum is taken in words of four bytes, so zeros fill the last one; without them the read
  // would run past the end.
  const padded = Buffer.concat([content, Buffer.alloc(-content.length & 3)]);
  let total = 0;
  for (let place = 0; place < padded.length; place += 4)
    total = (total + padded.readUInt32BE(place)) % 2 ** 32;
  return total;
}
