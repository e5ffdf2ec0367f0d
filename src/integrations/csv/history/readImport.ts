import type { MessageId } from '#/i18n/messageIds';
import type { CsvImportRecord } from '../records';

/** What the server says of an import, as far as we know its words. */
export const IMPORT_STATES: Readonly<Partial<Record<string, MessageId>>> = {
  WAITING: 'console.csv.status_waiting',
  IN_PROGRESS: 'console.csv.status_in_progress',
  COMPLETED: 'console.csv.status_completed',
  FAILED: 'console.csv.status_failed',
  CANCELED: 'console.csv.status_canceled',
};

/** Whether all of a list was read. The server may be through with it and have read nothing. */
export function isImportFine({ parse_json_response: answer }: CsvImportRecord): boolean {
  return answer?.status === 200;
}

export function describeImport(record: CsvImportRecord): string {
  const { parse_status: status, reason } = record;
  return isImportFine(record) ? (status ?? '') : ([reason ?? []].flat()[0] ?? status ?? '');
}
