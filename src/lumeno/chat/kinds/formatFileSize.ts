import { formatAttachmentSize } from '#/core/utilities/formatAttachmentSize';

/** "2 KB", or nothing where the size isn't known. */
export function formatFileSize(size: number | string | undefined): string | undefined {
  const bytes = Number(size);
  return bytes ? formatAttachmentSize(bytes) : undefined;
}
