/** What a gallery needs of the record of a product's picture. */
export interface GalleryImage {
  readonly id: number;
  readonly caption?: string | null;
  readonly image_custom?: string | null;
  readonly image_480?: string | null;
}

/** The address of a picture: its own size goes first. */
export function getImageSource({ image_custom, image_480 }: GalleryImage): string | undefined {
  return image_custom || image_480 || undefined;
}
