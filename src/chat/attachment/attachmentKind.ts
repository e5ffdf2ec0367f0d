import type { MessageMetadata } from '#/chat/records';
import { getFileNameFromUrl } from '#/core/utilities/getFileNameFromUrl';

const PICTURES = ['gif', 'jpeg', 'jpg', 'png', 'svg', 'tiff'];
const RECORDINGS = ['mp4', 'm4v', 'm4a', 'm4p', 'm4b', 'm4r'];

/** What stands behind the last dot of a file's name, in small letters. */
export function getFileExtension(name: string): string {
  return /\.([^.]+)$/.exec(name)?.[1]?.toLowerCase() ?? '';
}

export function getAttachmentKind({
  type,
  url,
}: MessageMetadata): 'picture' | 'recording' | 'file' {
  const extension = type?.toLowerCase() || getFileExtension(getFileNameFromUrl(url));
  if (PICTURES.includes(extension)) return 'picture';
  return RECORDINGS.includes(extension) ? 'recording' : 'file';
}

/** The name of the file at an address, as a person wrote it. */
export function getReadableFileName(url: string): string {
  const name = getFileNameFromUrl(url);
  try {
    return decodeURIComponent(name);
  } catch {
    return name;
  }
}
