import { describeFailure } from '#/backend/http/describeFailure';
import type { HttpResponse } from '#/backend/http/httpTypes';
import { formatMessage } from '#/i18n/formatMessage';

/** How one step of an upload ended: with the server's answer, or with why it failed. */
export type CsvUploadResultEntry =
  | { readonly type: 'success'; readonly results: HttpResponse }
  | { readonly type: 'error'; readonly results: unknown };

export interface CsvMessageEntry {
  readonly type: 'success' | 'error';
  readonly header: string;
  readonly content: string;
}

interface UploadAnswer {
  readonly message?: string;
  readonly result?: string;
  /** Of each row that the server could not read. */
  readonly errors?: readonly { readonly message?: string; readonly reason?: string }[];
}

/** What there is to tell of a step, in words for people. A list that was read in part has one for each row that wasn't. */
export function formatCSVResponse(entry: CsvUploadResultEntry): readonly CsvMessageEntry[] {
  if (entry.type === 'error') {
    const header = formatMessage({ id: 'label.error' });
    return [{ type: 'error', header, content: describeFailure(entry.results) }];
  }
  const { status, body } = entry.results;
  const answer = (body ?? {}) as UploadAnswer;
  if (status === 207) {
    return (answer.errors ?? []).map(({ message = '', reason = '' }) => ({
      type: 'error',
      header: reason,
      content: message,
    }));
  }
  // An answer without a word adds nothing to "File uploaded".
  if (Object.keys(answer).length === 0) return [];
  const header = formatMessage({ id: 'label.success' });
  return [{ type: 'success', header, content: describeAnswer(status, answer) }];
}

function describeAnswer(status: number, answer: UploadAnswer): string {
  if (status === 201) return formatMessage({ id: 'console.csv.uploaded' });
  return (status === 200 && (answer.message || answer.result)) || JSON.stringify(answer);
}
