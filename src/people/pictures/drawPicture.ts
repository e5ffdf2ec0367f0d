import type { Rotation } from './photoOrientation';

export interface PictureArea {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

/** Draws what lies in an area of the turned picture, as JPEG in the size that is asked for. */
export function drawArea(
  image: HTMLImageElement,
  { area, rotation }: { readonly area: PictureArea; readonly rotation: Rotation },
  size: { readonly width: number; readonly height: number },
): Promise<Blob> {
  const { naturalWidth, naturalHeight } = image;
  const isLying = rotation % 180 !== 0;
  const width = isLying ? naturalHeight : naturalWidth;
  const height = isLying ? naturalWidth : naturalHeight;
  return draw(size, 'image/jpeg', (context) => {
    // Where the picture lets something through, a JPEG would be black.
    context.fillStyle = 'white';
    context.fillRect(0, 0, size.width, size.height);
    context.scale(size.width / area.width, size.height / area.height);
    context.translate(width / 2 - area.x, height / 2 - area.y);
    context.rotate((rotation * Math.PI) / 180);
    context.drawImage(image, -naturalWidth / 2, -naturalHeight / 2);
  });
}

/** The whole picture as PNG; its longer side is shortened where that is asked for. */
export function drawWhole(image: HTMLImageElement, longestSide = Infinity): Promise<Blob> {
  const { naturalWidth, naturalHeight } = image;
  const scale = Math.min(1, longestSide / Math.max(naturalWidth, naturalHeight));
  const width = Math.trunc(naturalWidth * scale);
  const height = Math.trunc(naturalHeight * scale);
  return draw({ width, height }, 'image/png', (context) =>
    context.drawImage(image, 0, 0, width, height),
  );
}

function draw(
  { width, height }: { readonly width: number; readonly height: number },
  type: 'image/jpeg' | 'image/png',
  paint: (context: CanvasRenderingContext2D) => void,
): Promise<Blob> {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const context = canvas.getContext('2d');
  if (context) paint(context);
  return new Promise((resolve, reject) => {
    const take = (blob: Blob | null) =>
      blob ? resolve(blob) : reject(new Error('The picture could not be drawn.'));
    canvas.toBlob(take, type, 1);
  });
}
