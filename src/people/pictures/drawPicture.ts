/*
 * Draws a loaded image, turned by quarters, onto a new canvas and gives back the encoded file.
 * Both exported functions settle an area of the turned picture and a size in pixels, leave the
 * drawing to `paint`, and then read the canvas.
 */
import type { Rotation } from './photoOrientation';

export interface PictureArea {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

interface PictureSize {
  readonly width: number;
  readonly height: number;
}

/** What lies in an area of the turned picture, as JPEG in the size that is asked for. */
export function drawArea(
  image: HTMLImageElement,
  rotation: Rotation,
  area: PictureArea,
  size: PictureSize,
): Promise<Blob> {
  const { canvas, context } = createCanvas(size);
  // Where the picture lets something through, a JPEG would be black.
  context.fillStyle = 'white';
  context.fillRect(0, 0, size.width, size.height);
  paint(context, image, { rotation, area, size });
  return readCanvas(canvas, 'image/jpeg');
}

/** The whole picture as PNG; its longer side is shortened where that is asked for. */
export function drawWhole(
  image: HTMLImageElement,
  rotation: Rotation = 0,
  longestSide = Infinity,
): Promise<Blob> {
  const whole = measureTurned(image, rotation);
  // Never above 1, so a small picture isn't enlarged, and without a limit the size stays. With a
  // limit of 640, 1280 by 960 gives 0.5 and so 640 by 480.
  const scale = Math.min(1, longestSide / Math.max(whole.width, whole.height));
  const size = {
    width: Math.trunc(whole.width * scale),
    height: Math.trunc(whole.height * scale),
  };
  const { canvas, context } = createCanvas(size);
  paint(context, image, { rotation, area: { x: 0, y: 0, ...whole }, size });
  return readCanvas(canvas, 'image/png');
}

interface Painting {
  readonly rotation: Rotation;
  readonly area: PictureArea;
  readonly size: PictureSize;
}

function paint(
  context: CanvasRenderingContext2D,
  image: HTMLImageElement,
  { rotation, area, size }: Painting,
): void {
  const { width, height } = measureTurned(image, rotation);
  // A canvas applies the step written last first, so the order matters: the image is centred on
  // the origin, turned about its middle, moved until the area's corner lies at the origin, and
  // scaled to the size. For a turned picture of 400 by 300, an area of 200 by 200 at (100, 50) and
  // a size of 100 by 100, the middle goes to (100, 100) and then to (50, 50).
  context.scale(size.width / area.width, size.height / area.height);
  context.translate(width / 2 - area.x, height / 2 - area.y);
  context.rotate((rotation * Math.PI) / 180);
  context.drawImage(image, -image.naturalWidth / 2, -image.naturalHeight / 2);
}

function measureTurned(image: HTMLImageElement, rotation: Rotation): PictureSize {
  const { naturalWidth: width, naturalHeight: height } = image;
  return rotation % 180 === 0 ? { width, height } : { width: height, height: width };
}

function createCanvas({ width, height }: PictureSize) {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const context = canvas.getContext('2d');
  if (!context) throw new Error('This browser draws no pictures.');
  return { canvas, context };
}

function readCanvas(canvas: HTMLCanvasElement, type: string): Promise<Blob> {
  return new Promise((resolve, reject) => {
    const take = (blob: Blob | null) =>
      blob ? resolve(blob) : reject(new Error('The picture could not be drawn.'));
    // The 1 asks for the best JPEG quality; PNG takes no notice of it. A canvas that can't be
    // encoded gives null, which `take` turns into a rejection.
    canvas.toBlob(take, type, 1);
  });
}
