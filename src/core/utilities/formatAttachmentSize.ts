const UNITS = ['Bytes', 'KB', 'MB', 'GB', 'TB'] as const;

/** "812 Bytes", "2 KB". */
export function formatAttachmentSize(bytes: number): string {
  if (!(bytes > 0)) return '0 Bytes';
  const power = Math.min(Math.floor(Math.log(bytes) / Math.log(1024)), UNITS.length - 1);
  return `${Math.round(bytes / 1024 ** power)} ${UNITS[power]}`;
}
