/** The address of a picture of the images folder, given its path in there. */
export function getImageAddress(path: string): string {
  return `${import.meta.env.BASE_URL}images/${path}`;
}
