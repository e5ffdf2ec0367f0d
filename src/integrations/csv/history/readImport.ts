import type { CsvImportRecord } from '../records';

/** Whether all of a list was read. The server may be through with it and have read nothing. */
export function isImportFine({ parse_json_response: answer }: CsvImportRecord): boolean {
  return answer?.status === 200;
}

export function describeImport(record: CsvImportRecord): string {
  const { parse_status: status, reason } = record;
  return isImportFine(record) ? (status ?? '') : ([reason ?? []].flat()[0] ?? status ?? '');
}
