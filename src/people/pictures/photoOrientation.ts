/** How far a picture is turned clockwise. */
export type Rotation = 0 | 90 | 180 | 270;

const TURNS: Readonly<Record<number, Rotation>> = { 3: 180, 6: 90, 8: 270 };

interface Orientation {
  readonly value: number;
  /** Where the value stands in the file, and how it is written. */
  readonly offset: number;
  readonly isLittleEndian: boolean;
}

/**
 * Tells how a photo has to be turned to stand upright, and gives it as the camera saw it. Left alone, a browser would
 * turn it by itself, and whoever turns it as well would lay it on its side.
 */
export function splitOrientation(photo: ArrayBuffer): { bytes: ArrayBuffer; rotation: Rotation } {
  const orientation = findOrientation(new DataView(photo));
  const rotation = TURNS[orientation?.value ?? 0] ?? 0;
  if (!orientation || rotation === 0) return { bytes: photo, rotation };
  const bytes = photo.slice();
  new DataView(bytes).setUint16(orientation.offset, 1, orientation.isLittleEndian);
  return { bytes, rotation };
}

function findOrientation(file: DataView): Orientation | undefined {
  try {
    return readOrientation(file);
  } catch (error) {
    // Lengths in the file that lead beyond its end.
    if (error instanceof RangeError) return undefined;
    throw error;
  }
}

function readOrientation(file: DataView): Orientation | undefined {
  if (file.getUint16(0) !== 0xffd8) return undefined;
  let offset = 2;
  for (;;) {
    const marker = file.getUint16(offset);
    if (marker === 0xffe1) return readExif(file, offset + 4);
    if (marker >> 8 !== 0xff) return undefined;
    offset += 2 + file.getUint16(offset + 2);
  }
}

function readExif(file: DataView, start: number): Orientation | undefined {
  if (file.getUint32(start) !== 0x45786966) return undefined;
  const header = start + 6;
  const isLittleEndian = file.getUint16(header) === 0x4949;
  const directory = header + file.getUint32(header + 4, isLittleEndian);
  const count = file.getUint16(directory, isLittleEndian);
  for (let index = 0; index < count; index++) {
    const entry = directory + 2 + index * 12;
    if (file.getUint16(entry, isLittleEndian) !== 0x0112) continue;
    const offset = entry + 8;
    return { value: file.getUint16(offset, isLittleEndian), offset, isLittleEndian };
  }
  return undefined;
}
