import type { UnknownRecord } from '#/core/entities/entityRecords';

const LINE_END = '\r\n';
const LINE_BREAKS = /[\n\v\f\r\u0085\u2028\u2029]+/g;
/** A spreadsheet would run it, though somebody has only said it. Numbers, dashes and phone numbers have no letters. */
const FORMULA = /^\s*([=@]|[+-].*\p{L})/u;

/**
 * Records as a table for a spreadsheet: the fields of the first one head it, in its order, and those that only later ones
 * have stand behind them. Each record takes one line.
 */
export function writeCsv(rows: readonly UnknownRecord[]): string {
  const fields = [...new Set(rows.flatMap(Object.keys))];
  const lines = [fields, ...rows.map((row) => fields.map((field) => row[field]))];
  return rows.length === 0
    ? ''
    : lines.map((line) => line.map(writeCell).join(',') + LINE_END).join('');
}

function writeCell(value: unknown): string {
  if (value === undefined || value === null) return '';
  const isText = typeof value === 'string';
  const written = (isText ? value : JSON.stringify(value)).replace(LINE_BREAKS, ' ');
  const text = isText && FORMULA.test(written) ? `'${written}` : written;
  return /[",]/.test(text) ? `"${text.replaceAll('"', '""')}"` : text;
}
