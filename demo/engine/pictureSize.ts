export interface PictureSize {
  readonly width: number;
  readonly height: number;
}

/** Reads how large a PNG, GIF, JPEG or SVG picture is; nothing for other files. */
export function readPictureSize(content: Uint8Array): PictureSize | undefined {
  const file = Buffer.from(content);
  const start = file.toString('latin1', 0, 512);
  if (start.startsWith('\x89PNG'))
    return { width: file.readUInt32BE(16), height: file.readUInt32BE(20) };
  if (start.startsWith('GIF8'))
    return { width: file.readUInt16LE(6), height: file.readUInt16LE(8) };
  if (start.startsWith('\xff\xd8')) return readJpegSize(file);
  const [, width, height] = /viewBox="[\d.-]+ [\d.-]+ ([\d.]+) ([\d.]+)"/.exec(start) ?? [];
  return width && height ? { width: Number(width), height: Number(height) } : undefined;
}

/** The size stands in the frame header, the first segment whose marker is C0 to C3. */
function readJpegSize(file: Buffer): PictureSize | undefined {
  let offset = 2;
  while (offset + 9 < file.length) {
    const marker = file.readUInt16BE(offset);
    if (marker >= 0xffc0 && marker <= 0xffc3)
      return { width: file.readUInt16BE(offset + 7), height: file.readUInt16BE(offset + 5) };
    offset += 2 + file.readUInt16BE(offset + 2);
  }
  return undefined;
}
