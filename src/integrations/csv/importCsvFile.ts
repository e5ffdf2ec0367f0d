import { isHttpFailure } from '#/backend/http/httpFailure';
import { readCreated } from '#/backend/http/partlyCreated';
import { toastActions } from '#/backend/toasts/toastActions';
import type { Command } from '#/core/store/command';
import { formatMessage } from '#/i18n/formatMessage';
import { csvUploadThunks } from './csvUploadCommands';
import { formatCSVResponse, type CsvUploadResultEntry } from './formatCSVResponse';

/** A list may have thousands of bad rows, and a screen is only so high. All of them stand in the report. */
const MOST_TOASTS = 4;

/** Several problems at once take longer to read than the usual notice stays. */
const READING_TIME = 10_000;

/** Uploads a list and tells what came of it. Gives whether the server has taken it. */
export function importCsvFile(file: File, businessObject: number): Command<Promise<boolean>> {
  return async (dispatch) => {
    let entries: readonly CsvUploadResultEntry[];
    try {
      entries = await dispatch(csvUploadThunks.uploadCSVFile(file, businessObject));
    } catch (error) {
      const results = isPerhapsRead(error)
        ? formatMessage({ id: 'console.csv.perhaps_read' })
        : error;
      entries = [{ type: 'error', results }];
    }
    const messages = entries.flatMap(formatCSVResponse);
    for (const { type, header, content } of messages.slice(0, MOST_TOASTS)) {
      const dismissAfter = type === 'error' ? READING_TIME : undefined;
      dispatch(toastActions[type]({ title: header, message: content, dismissAfter }));
    }
    const count = messages.length - MOST_TOASTS;
    if (count > 0) {
      const message = formatMessage({ id: 'console.csv.more_problems', values: { count } });
      const title = formatMessage({ id: 'label.error' });
      dispatch(toastActions.error({ title, message, dismissAfter: READING_TIME }));
    }
    return entries.every(({ type }) => type === 'success');
  };
}

/** The server has the list, but nobody heard what it made of it: a long one takes longer than a proxy waits. */
function isPerhapsRead(error: unknown): boolean {
  return (
    readCreated(error) !== undefined &&
    isHttpFailure(error) &&
    (!error.response || error.status === 502 || error.status === 504)
  );
}
