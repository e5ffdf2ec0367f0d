/** Rows of a table as spreadsheets read them. */
export function writeCsv(rows: readonly (readonly string[])[]): string {
  return rows.map((row) => `${row.map(quote).join(',')}\r\n`).join('');
}

/** Nothing that people have said is a formula there. */
function quote(value: string): string {
  const text = /^\s*([=@]|[+-].*\p{L})/su.test(value) ? `'${value}` : value;
  return /[",\r\n]/.test(text) ? `"${text.replaceAll('"', '""')}"` : text;
}
