import { formatMessage } from '#/i18n/formatMessage';
import { findEncoding } from '../fileEncoding';

/** A list as it stands in its file. */
export interface CsvList {
  /** The names of its columns, as far as they have any. */
  readonly headers: readonly string[];
  readonly rows: readonly (readonly string[])[];
}

/** Rows below the fields that the server knows. */
export interface MappedList {
  readonly fields: readonly string[];
  readonly rows: readonly (readonly string[])[];
}

/**
 * Reads a list, whatever divides its columns. Throws in words for people where it is none, or where a part of it would be
 * lost.
 */
export async function readCsvFile(file: File): Promise<CsvList> {
  const [{ default: papa }, bytes] = await Promise.all([import('papaparse'), file.arrayBuffer()]);
  const text = new TextDecoder(findEncoding(bytes)).decode(bytes);
  if (text.includes('\0')) throw new Error(formatMessage({ id: 'console.csv.no_list' }));
  const { data, errors } = papa.parse<readonly string[]>(text, { skipEmptyLines: 'greedy' });
  const open = errors.find(({ code }) => code === 'MissingQuotes');
  if (open) {
    const row = (open.row ?? 0) + 1;
    throw new Error(formatMessage({ id: 'console.csv.open_quote', values: { row } }));
  }
  const [headers = [], ...rows] = data;
  if (rows.length === 0) throw new Error(formatMessage({ id: 'console.csv.no_rows' }));
  return { headers: headers.map((header) => header.trim()), rows };
}

export async function writeCsvFile({ fields, rows }: MappedList, name: string): Promise<File> {
  const { default: papa } = await import('papaparse');
  // The library only reads them.
  const text = papa.unparse({ fields: [...fields], data: rows as string[][] });
  return new File([text], name, { type: 'text/csv' });
}
