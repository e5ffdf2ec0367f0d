/*
 * Builds the first bytes of a photo by hand and checks the turn that is read from them, in both
 * byte orders, and that files without a readable orientation come back unchanged.
 */
import { expect, it } from 'vitest';
import { splitOrientation } from './photoOrientation';

/** The beginning of a photo: a segment of another kind, then the one that tells its orientation. */
function createPhoto(value: number, order: 'II' | 'MM'): ArrayBuffer {
  const isLittle = order === 'II';
  const short = (number: number) => (isLittle ? [number, 0] : [0, number]);
  const long = (number: number) => (isLittle ? [number, 0, 0, 0] : [0, 0, 0, number]);
  const tag = (number: number) => {
    // Unlike the other numbers here, a tag's name needs both bytes: 0x0112 becomes 1 and 0x12, and
    // for II the reverse.
    const bytes = [number >> 8, number & 255];
    return isLittle ? bytes.reverse() : bytes;
  };
  const text = (letters: string) => Array.from(letters, (letter) => letter.charCodeAt(0));
  const entry = (name: number, content: number) =>
    [tag(name), short(3), long(1), short(content), [0, 0]].flat();
  const exif = [...text(`Exif\0\0${order}`), ...short(42), ...long(8), ...short(2)];
  const segment = [...exif, ...entry(0x0100, 9), ...entry(0x0112, value)];
  const start = Buffer.from('ffd8ffe000040102ffe100', 'hex');
  // Only the low byte of the segment's length is written here, so the length must stay below 256.
  // It is 42 now: 16 bytes of header, two entries of 12, and the length's own 2.
  return new Uint8Array([...start, segment.length + 2, ...segment]).buffer;
}

it.each([
  [6, 'II', 90],
  [8, 'MM', 270],
  [3, 'MM', 180],
  [1, 'II', 0],
  // Mirrored: the browser does it.
  [5, 'II', 0],
] as const)('reads how a photo was taken: %i in %s turns it by %i', (value, order, rotation) => {
  const photo = createPhoto(value, order);
  const upright = splitOrientation(photo);
  expect(upright.rotation).toBe(rotation);
  expect(splitOrientation(upright.bytes).rotation).toBe(0);
  // What somebody has chosen stays as it is.
  expect(splitOrientation(photo).rotation).toBe(rotation);
});

it('leaves files alone that end too early, or are no photos', () => {
  const photo = createPhoto(6, 'II');
  // At 40 bytes the directory still promises two entries, but the second would begin just there;
  // at 3 the marker after the start is cut in half. Reading on throws a RangeError, which counts
  // as no orientation.
  for (const file of [
    photo.slice(0, 40),
    photo.slice(0, 3),
    new ArrayBuffer(0),
    new ArrayBuffer(64),
  ])
    expect(splitOrientation(file)).toEqual({ bytes: file, rotation: 0 });
});
