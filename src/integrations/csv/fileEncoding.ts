import { formatMessage } from '#/i18n/formatMessage';

/** Spreadsheets save lists in the old alphabet of their system, unless they are told otherwise. */
export function findEncoding(bytes: ArrayBuffer): string {
  const [first, second] = new Uint8Array(bytes, 0, Math.min(2, bytes.byteLength));
  if (first === 0xff && second === 0xfe) return 'utf-16le';
  try {
    new TextDecoder('utf-8', { fatal: true }).decode(bytes);
    return 'utf-8';
  } catch {
    return 'windows-1252';
  }
}

/** The same list as the server reads it: it would store broken names of any other. */
export async function toUtf8(file: File): Promise<File> {
  const bytes = await file.arrayBuffer().catch(() => {
    // Saved anew since it was chosen, a list is out of the browser's reach.
    const values = { name: file.name };
    throw new Error(formatMessage({ id: 'console.answer.unreadable', values }));
  });
  const encoding = findEncoding(bytes);
  if (encoding === 'utf-8') return file;
  return new File([new TextDecoder(encoding).decode(bytes)], file.name, { type: file.type });
}
