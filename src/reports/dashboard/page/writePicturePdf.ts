interface PictureSize {
  /** Of the page, in CSS pixels. */
  readonly width: number;
  readonly height: number;
  readonly pixelWidth: number;
  readonly pixelHeight: number;
}

/** Points, in which a PDF measures, for each CSS pixel. */
const POINTS = 0.75;

/** A PDF of one page, filled by a JPEG picture. */
export function writePicturePdf(picture: Blob, size: PictureSize): Blob {
  const width = (size.width * POINTS).toFixed(2);
  const height = (size.height * POINTS).toFixed(2);
  const drawing = `${width} 0 0 ${height} 0 0 cm /Picture Do`;
  const objects: readonly (readonly BlobPart[])[] = [
    ['<</Type/Catalog/Pages 2 0 R>>'],
    ['<</Type/Pages/Kids[3 0 R]/Count 1>>'],
    [
      `<</Type/Page/Parent 2 0 R/MediaBox[0 0 ${width} ${height}]/Contents 4 0 R`,
      '/Resources<</XObject<</Picture 5 0 R>>>>>>',
    ],
    [`<</Length ${drawing.length}>>stream\n${drawing}\nendstream`],
    [
      `<</Type/XObject/Subtype/Image/Width ${size.pixelWidth}/Height ${size.pixelHeight}`,
      `/ColorSpace/DeviceRGB/BitsPerComponent 8/Filter/DCTDecode/Length ${picture.size}>>stream\n`,
      picture,
      '\nendstream',
    ],
  ];
  const parts: BlobPart[] = ['%PDF-1.4\n'];
  const starts = objects.map((object, index) => {
    const start = measure(parts);
    parts.push(`${index + 1} 0 obj\n`, ...object, '\nendobj\n');
    return start;
  });
  const table = measure(parts);
  parts.push(
    `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n`,
    ...starts.map((start) => `${String(start).padStart(10, '0')} 00000 n \n`),
    `trailer<</Size ${objects.length + 1}/Root 1 0 R>>\nstartxref\n${table}\n%%EOF\n`,
  );
  return new Blob(parts, { type: 'application/pdf' });
}

function measure(parts: BlobPart[]): number {
  return new Blob(parts).size;
}
