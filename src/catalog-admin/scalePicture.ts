import { imageHelpers } from '#/core/utilities/imageHelpers';
import { loadImage } from '#/people/pictures/openPicture';

/** The picture behind an address as the server takes it. Rejects when there is none. */
export async function scalePicture(address: string, longestSide: number): Promise<Blob> {
  return imageHelpers.createImg(await loadImage(address), longestSide);
}
