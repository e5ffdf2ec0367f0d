/** The last part of an address, without its query. */
export function getFileNameFromUrl(url = ''): string {
  return url.split('/').at(-1)?.split('?')[0] ?? '';
}
