import { passOver } from '#/core/store/passOver';
import { createRandomId } from '#/core/utilities/createRandomId';
import { readAsDataAddress } from '#/core/utilities/readAsDataAddress';
import { splitOrientation, type Rotation } from './photoOrientation';

export interface OpenedPicture {
  readonly id: string;
  /** A data address, for an `img` and for a canvas. */
  readonly address: string;
  /** How far it has to be turned to stand upright. */
  readonly rotation: Rotation;
}

/** Reads a file that somebody has chosen. Nothing for one that no browser can show. */
export async function openPicture(file: File): Promise<OpenedPicture | undefined> {
  const { bytes, rotation } = splitOrientation(await file.arrayBuffer());
  const address = await readAsDataAddress(new Blob([bytes], { type: file.type }));
  const image = await loadImage(address).catch(passOver);
  return image && { id: createRandomId(), address, rotation };
}

/** An image that a canvas can draw. Rejects when there is none behind the address. */
export async function loadImage(address: string): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = address;
  await image.decode();
  if (!image.naturalWidth) throw new Error('The picture has no size.');
  return image;
}
