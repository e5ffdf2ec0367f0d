/** What a gallery needs of the record of a product's picture. */
export interface GalleryImage {
  readonly id: number;
  readonly caption?: string | null;
  readonly image_custom?: string | null;
  readonly image_480?: string | null;
  readonly image_960?: string | null;
  readonly thumbnail?: string | null;
}

/** The address of a picture: its own size goes first. A new one may have only some of the others. */
export function getImageSource({
  image_custom,
  image_480,
  image_960,
  thumbnail,
}: GalleryImage): string | undefined {
  return image_custom || image_480 || image_960 || thumbnail || undefined;
}
