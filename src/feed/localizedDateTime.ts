import { currentLocale } from '#/core/currentLocale';
import type { Dayjs } from '#/core/dates/dateLibrary';
import { readOrNow } from '#/core/dates/dateOperations';

/** A moment that writes itself in the person's language; the current one where there is none to read. */
export function localizedDateTime(value?: unknown): Dayjs {
  return readOrNow(typeof value === 'string' ? value : undefined, null, currentLocale.get());
}
